using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Moves its object over the navigation grid to a destination, around obstacles and other agents. It moves in physics steps.
/// </summary>
public sealed class NavigationAgent : Component
{
    /// <summary>Maximum distance in metres from the floor at which an agent can be placed.</summary>
    const float MaxFloorDistance = 1;

    /// <summary>Maximum distance in metres from the floor of a destination. Destinations farther away have no path.</summary>
    const float MaxDestinationFloorDistance = 10;

    /// <summary>Seconds between two checks whether the path is still free.</summary>
    const float PathCheckInterval = 0.7f;

    /// <summary>Distance in metres at which it has reached its destination.</summary>
    const float ArrivalDistance = 0.05f;

    /// <summary>Distance in metres at which it has passed a corner.</summary>
    const float CornerDistance = 0.25f;

    /// <summary>
    /// Agents move in the direction that they face, and slow down to turn. This fraction of the speed is left if the path
    /// leads backwards.
    /// </summary>
    const float MinTurnSpeedFraction = 0.1f;

    /// <summary>Agents brake this many times faster than they accelerate.</summary>
    const float BrakingFactor = 3;

    readonly List<Vector3> corners = [];
    readonly StepMotion motion;
    NavigationGrid? grid;
    Vector3 destination;
    int cell = Floors.None;
    float secondsToPathCheck;

    public static ActiveList<NavigationAgent> Active { get; } = new();

    public NavigationAgent() => motion = new StepMotion(this);

    public float Radius { get; set; } = 0.5f;

    public float Height { get; set; } = 2;

    /// <summary>Distance by which a long body extends beyond its radius, to the front and to the back.</summary>
    public float Length { get; set; }

    /// <summary>Metres per second.</summary>
    public float Speed { get; set; } = 3.5f;

    /// <summary>Metres per second squared.</summary>
    public float Acceleration { get; set; } = 8;

    /// <summary>Degrees per second.</summary>
    public float AngularSpeed { get; set; } = 120;

    /// <summary>0 to 99. Agents with a lower number make the others step aside.</summary>
    public int Priority { get; set; } = 50;

    /// <summary>Whether it slows down before the destination.</summary>
    public bool AutoBraking { get; set; } = true;

    /// <summary>Whether it stands still. It keeps its path.</summary>
    [Runtime] public bool IsStopped { get; set; }

    /// <summary>Metres per second in world space.</summary>
    [Runtime] public Vector3 Velocity { get; set; }

    /// <summary>Setting it finds the path immediately. If it cannot be reached, the path leads as close as possible.</summary>
    [Runtime]
    public Vector3 Destination
    {
        get => destination;
        set
        {
            destination = value;
            FindPath();
        }
    }

    /// <summary>Whether there are corners ahead.</summary>
    public bool HasPath => corners.Count > 0;

    /// <summary>The corners that are still ahead, ending with the end of the path.</summary>
    public IReadOnlyList<Vector3> Corners => corners;

    /// <summary>Remaining length of the path in metres.</summary>
    internal float RemainingDistance
    {
        get
        {
            var (sum, from) = (0f, Position);
            foreach (var corner in corners)
            {
                sum += Vector3.Distance(from, corner);
                from = corner;
            }
            return sum;
        }
    }

    /// <summary>Position as of the last physics step.</summary>
    public Vector3 Position { get; private set; }

    protected internal override void OnEnabled()
    {
        Active.Add(this);
        motion.Begin();
        (cell, secondsToPathCheck, Velocity) = (Floors.None, PathCheckInterval, Vector3.Zero);
    }

    protected internal override void OnDisabled()
    {
        Active.Remove(this);
        motion.End();
        corners.Clear();
    }

    /// <summary>Returns the point on the centre line of its body that is nearest to another point.</summary>
    internal Vector3 GetNearestPoint(Vector3 point) => Length == 0 ? Position
        : Position + GetForward(motion.Rotation) * Math.Clamp(Vector3.Dot(GetForward(motion.Rotation), point - Position), -Length, Length);

    internal void Step(float seconds)
    {
        if (!UpdateFloor())
            return;
        var desiredVelocity = IsStopped ? Vector3.Zero : GetDesiredVelocity(seconds);
        if (desiredVelocity != Vector3.Zero)
            desiredVelocity = Crowd.Avoid(this, desiredVelocity);
        var rotation = motion.Rotation;
        float speed = desiredVelocity.Length();
        if (speed > 0)
        {
            rotation = RotateTowards(rotation, desiredVelocity, seconds);
            speed *= MathF.Max(MinTurnSpeedFraction, Vector3.Dot(GetForward(rotation), desiredVelocity) / speed);
            speed = MathF.Min(speed, GetTurnSpeedLimit(GetForward(rotation)));
        }
        float currentSpeed = Velocity.Length(), maxChange = Acceleration * seconds;
        Velocity = GetForward(rotation) * Math.Clamp(speed, currentSpeed - BrakingFactor * maxChange, currentSpeed + maxChange);
        if (Velocity != Vector3.Zero)
            Move(Velocity * seconds, rotation);
    }

    static Vector3 GetForward(Quaternion rotation) => Vector3.Transform(Vector3.UnitZ, rotation);

    /// <summary>Whether the floor continues in this direction.</summary>
    internal bool IsDirectionWalkable(Vector3 direction) =>
        grid!.Floors.Walk(cell, grid.Floors.GetCenter(cell) + Vector3.Normalize(direction) * grid.CellSize) != Floors.None;

    /// <summary>Moves it over the floor. It slides along walls that are in the way.</summary>
    internal void Move(Vector3 offset, Quaternion? rotation = null)
    {
        int steps = Math.Max(1, (int)MathF.Ceiling(offset.Length() / grid!.CellSize));
        for (int step = 0; step < steps; step++)
            MoveWithinCell(offset / steps);
        motion.Move(Position, rotation ?? motion.Rotation);
        motion.Settle();
    }

    /// <summary>
    /// Moves it by at most the width of a cell, because <see cref="Floors.Walk"/> only checks neighbouring cells.
    /// </summary>
    void MoveWithinCell(Vector3 offset)
    {
        var floors = grid!.Floors;
        var from = floors.Clamp(cell, Position);
        var to = from + offset;
        int next = floors.Walk(cell, to);
        if (next == Floors.None)                    // a wall: slides along it, in the direction of x or z
        {
            to = from + offset with { Z = 0 };
            next = floors.Walk(cell, to);
        }
        if (next == Floors.None)
        {
            to = from + offset with { X = 0 };
            next = floors.Walk(cell, to);
        }
        if (next == Floors.None)
            (next, to) = (cell, from);
        cell = next;
        Position = floors.GetGroundPoint(cell, to);
    }

    /// <summary>Maximum speed at which it can turn towards the next corner. Any faster, it would circle it for ever.</summary>
    float GetTurnSpeedLimit(Vector3 forward)
    {
        if (corners.Count == 0)
            return float.MaxValue;
        var offset = (corners[0] - Position) with { Y = 0 };
        float distance = offset.Length(), forwards = Vector3.Dot(forward, offset) / distance;
        float sideways = forwards > 0 ? MathF.Sqrt(MathF.Max(0, 1 - forwards * forwards)) : 1;
        // The circle that starts in its direction and passes through the corner has the radius distance / (2 * sideways).
        return AngularSpeed * Angles.ToRadians * distance / (2 * sideways);
    }

    /// <summary>Turns towards a direction, as far as its angular speed allows.</summary>
    Quaternion RotateTowards(Quaternion rotation, Vector3 direction, float seconds)
    {
        var forward = GetForward(rotation);
        float yaw = MathF.Atan2(forward.X, forward.Z) * Angles.ToDegrees;
        float targetYaw = MathF.Atan2(direction.X, direction.Z) * Angles.ToDegrees;
        float yawChange = Math.Clamp(Angles.Difference(yaw, targetYaw), -AngularSpeed * seconds, AngularSpeed * seconds);
        return Angles.ToRotation(new Vector3(0, yaw + yawChange, 0));
    }

    /// <summary>Returns the velocity that follows the path, and removes the corners that have been reached.</summary>
    Vector3 GetDesiredVelocity(float seconds)
    {
        secondsToPathCheck -= seconds;
        if (secondsToPathCheck < 0 && HasPath)
        {
            secondsToPathCheck = PathCheckInterval;
            // Skips a corner at which the agent is stuck. Otherwise two agents on both sides of it would wait for each other.
            if (corners.Count > 1 && Velocity.Length() < MinTurnSpeedFraction * Speed && IsPathFree(corners[1]))
                corners.RemoveAt(0);
            else if (!IsPathFree(corners[0]))
                FindPath();
        }
        var offset = Vector3.Zero;
        while (corners.Count > 0)
        {
            offset = (corners[0] - Position) with { Y = 0 };
            // Without braking, the agent could pass the destination within one step.
            float reachedDistance = corners.Count > 1 ? CornerDistance
                : AutoBraking ? ArrivalDistance
                : MathF.Max(ArrivalDistance, Speed * seconds);
            if (offset.LengthSquared() > reachedDistance * reachedDistance
                || (offset.LengthSquared() > ArrivalDistance * ArrivalDistance && IsCornerNeeded()))
                break;
            corners.RemoveAt(0);
        }
        if (corners.Count == 0)
            return Vector3.Zero;
        float distance = offset.Length(), speed = Speed;
        if (AutoBraking && corners.Count == 1)
            speed = MathF.Min(speed, MathF.Sqrt(2 * Acceleration * distance));
        return offset * (MathF.Min(speed, distance / seconds) / distance);
    }

    /// <summary>Whether a wall blocks the direct path to the second corner. Without the first, the agent would be stuck.</summary>
    bool IsCornerNeeded() => corners.Count > 1 && !grid!.Finder.HasStraightPath(cell, grid.Floors.FindNearest(corners[1], MaxFloorDistance));

    /// <summary>Whether no wall or obstacle is between it and a corner.</summary>
    bool IsPathFree(Vector3 corner) => grid!.Finder.HasFreePath(cell, grid.Floors.FindNearest(corner, MaxFloorDistance));

    void FindPath()
    {
        corners.Clear();
        if (!IsActive || !UpdateFloor() || grid!.Floors.FindNearest(destination, MaxDestinationFloorDistance) is not (>= 0 and var end))
            return;
        if (grid.Finder.Find(cell, end, Radius, corners) && corners.Count > 0)
            corners[^1] = grid.Floors.Clamp(end, destination);
    }

    /// <summary>Updates the position if other code has moved it. Returns false if there is no floor.</summary>
    bool UpdateFloor()
    {
        if (grid == NavigationGrid.Current && cell != Floors.None && !motion.WasMovedExternally)
            return true;
        grid = NavigationGrid.Current;
        Position = Transform.Position;
        cell = grid?.Floors.FindNearest(Position, MaxFloorDistance) ?? Floors.None;
        motion.Settle();
        return cell != Floors.None;
    }
}
