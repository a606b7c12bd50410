using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Walks its object over the navigation grid to a destination, round obstacles and other agents. It moves in physics steps.
/// </summary>
public sealed class NavigationAgent : Component
{
    /// <summary>How far from the floor somebody may be put and still stand on it.</summary>
    const float Reach = 1;

    /// <summary>Seconds after which an agent looks whether its way is still free.</summary>
    const float Attention = 0.7f;

    /// <summary>How near it must come to its destination, and to a corner on the way there.</summary>
    const float Arrived = 0.05f, Passed = 0.25f;

    /// <summary>
    /// Agents go where they look, and slow down to turn: this share of the speed is left when the way lies behind them.
    /// They brake so many times harder than they gather speed.
    /// </summary>
    const float Creeping = 0.1f, Braking = 3;

    readonly List<Vector3> corners = [];
    readonly StepMotion motion;
    NavigationGrid? grid;
    Vector3 destination;
    int cell = Floors.None;
    float attentive;

    public static ActiveList<NavigationAgent> Active { get; } = new();

    public NavigationAgent() => motion = new StepMotion(this);

    public float Radius { get; set; } = 0.5f;

    public float Height { get; set; } = 2;

    /// <summary>How much farther than its radius a long body reaches before and behind its middle.</summary>
    public float Length { get; set; }

    /// <summary>Metres a second.</summary>
    public float Speed { get; set; } = 3.5f;

    public float Acceleration { get; set; } = 8;

    /// <summary>Degrees a second.</summary>
    public float AngularSpeed { get; set; } = 120;

    /// <summary>Who has the lower number makes the others step aside; 0 to 99.</summary>
    public int Priority { get; set; } = 50;

    /// <summary>Slows down before the destination.</summary>
    public bool AutoBraking { get; set; } = true;

    /// <summary>Stands still, and keeps its path.</summary>
    [Runtime] public bool IsStopped { get; set; }

    [Runtime] public Vector3 Velocity { get; set; }

    /// <summary>Setting it finds the path, at once. Where nobody can get to, the path leads as near as it can.</summary>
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

    /// <summary>On the way: there are corners ahead.</summary>
    public bool HasPath => corners.Count > 0;

    /// <summary>The corners that are still ahead, the end last.</summary>
    public IReadOnlyList<Vector3> Corners => corners;

    /// <summary>Metres along them.</summary>
    internal float WayLeft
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

    /// <summary>As of the last physics step.</summary>
    public Vector3 Position { get; private set; }

    protected internal override void OnEnabled()
    {
        Active.Join(this);
        motion.Begin();
        (cell, attentive, Velocity) = (Floors.None, Attention, Vector3.Zero);
    }

    protected internal override void OnDisabled()
    {
        Active.Leave(this);
        motion.End();
        corners.Clear();
    }

    /// <summary>Where on the middle line of its body it is nearest to a place.</summary>
    internal Vector3 Nearest(Vector3 place) => Length == 0 ? Position
        : Position + Ahead(motion.Rotation) * Math.Clamp(Vector3.Dot(Ahead(motion.Rotation), place - Position), -Length, Length);

    internal void Step(float seconds)
    {
        if (!FindFloor())
            return;
        var wish = IsStopped ? Vector3.Zero : Wish(seconds);
        if (wish != Vector3.Zero)
            wish = Crowd.Avoid(this, wish);
        var rotation = motion.Rotation;
        float speed = wish.Length();
        if (speed > 0)
        {
            rotation = Turn(rotation, wish, seconds);
            speed *= MathF.Max(Creeping, Vector3.Dot(Ahead(rotation), wish) / speed);
            speed = MathF.Min(speed, SpeedToReach(Ahead(rotation)));
        }
        float present = Velocity.Length(), most = Acceleration * seconds;
        Velocity = Ahead(rotation) * Math.Clamp(speed, present - Braking * most, present + most);
        if (Velocity != Vector3.Zero)
            Go(Velocity * seconds, rotation);
    }

    static Vector3 Ahead(Quaternion rotation) => Vector3.Transform(Vector3.UnitZ, rotation);

    /// <summary>Whether the floor goes on in a direction.</summary>
    internal bool CanGo(Vector3 way) =>
        grid!.Floors.Walk(cell, grid.Floors.Center(cell) + Vector3.Normalize(way) * grid.CellSize) != Floors.None;

    /// <summary>Moves it over the floor, along walls that are in the way.</summary>
    internal void Go(Vector3 way, Quaternion? rotation = null)
    {
        int pieces = Math.Max(1, (int)MathF.Ceiling(way.Length() / grid!.CellSize));
        for (int piece = 0; piece < pieces; piece++)
            GoOn(way / pieces);
        motion.Move(Position, rotation ?? motion.Rotation);
        motion.Settle();
    }

    /// <summary>No farther than a cell is wide: <see cref="Floors.Walk"/> knows only neighbours.</summary>
    void GoOn(Vector3 way)
    {
        var floors = grid!.Floors;
        var from = floors.Clamp(cell, Position);
        var to = from + way;
        int next = floors.Walk(cell, to);
        if (next == Floors.None && (next = floors.Walk(cell, to = from + way with { Z = 0 })) == Floors.None
            && (next = floors.Walk(cell, to = from + way with { X = 0 })) == Floors.None)
            (next, to) = (cell, from);
        cell = next;
        Position = floors.Ground(cell, to);
    }

    /// <summary>The speed at which the next corner still lies on a circle that it can turn. Faster, it would run round it for ever.</summary>
    float SpeedToReach(Vector3 ahead)
    {
        if (corners.Count == 0)
            return float.MaxValue;
        var way = (corners[0] - Position) with { Y = 0 };
        float distance = way.Length(), forwards = Vector3.Dot(ahead, way) / distance;
        float sideways = forwards > 0 ? MathF.Sqrt(MathF.Max(0, 1 - forwards * forwards)) : 1;
        return AngularSpeed * Angles.ToRadians * distance / (2 * sideways);
    }

    /// <summary>As far towards a way as it can turn.</summary>
    Quaternion Turn(Quaternion rotation, Vector3 way, float seconds)
    {
        var ahead = Ahead(rotation);
        float yaw = MathF.Atan2(ahead.X, ahead.Z) * Angles.ToDegrees;
        float wanted = MathF.Atan2(way.X, way.Z) * Angles.ToDegrees;
        float turn = Math.Clamp(Angles.Difference(yaw, wanted), -AngularSpeed * seconds, AngularSpeed * seconds);
        return Angles.ToRotation(new Vector3(0, yaw + turn, 0));
    }

    /// <summary>The velocity that leads along the path.</summary>
    Vector3 Wish(float seconds)
    {
        if ((attentive -= seconds) < 0 && HasPath)
        {
            attentive = Attention;
            // Two who stand on both sides of a corner would wait for each other.
            if (corners.Count > 1 && Velocity.Length() < Creeping * Speed && IsFree(corners[1]))
                corners.RemoveAt(0);
            else if (!IsFree(corners[0]))
                FindPath();
        }
        var way = Vector3.Zero;
        while (corners.Count > 0)
        {
            way = (corners[0] - Position) with { Y = 0 };
            float near = corners.Count > 1 ? Passed : AutoBraking ? Arrived : MathF.Max(Arrived, Speed * seconds);
            if (way.LengthSquared() > near * near || (way.LengthSquared() > Arrived * Arrived && IsCornerNeeded()))
                break;
            corners.RemoveAt(0);
        }
        if (corners.Count == 0)
            return Vector3.Zero;
        float distance = way.Length(), speed = Speed;
        if (AutoBraking && corners.Count == 1)
            speed = MathF.Min(speed, MathF.Sqrt(2 * Acceleration * distance));
        return way * (MathF.Min(speed, distance / seconds) / distance);
    }

    /// <summary>Whether a wall is still between it and the corner after the next: who cut this one would stand before it for ever.</summary>
    bool IsCornerNeeded() => corners.Count > 1 && !grid!.Finder.IsOpen(cell, grid.Floors.Nearest(corners[1], Reach));

    /// <summary>Whether nothing stands between it and a corner.</summary>
    bool IsFree(Vector3 corner) => grid!.Finder.IsFree(cell, grid.Floors.Nearest(corner, Reach));

    void FindPath()
    {
        corners.Clear();
        if (!IsActive || !FindFloor() || grid!.Floors.Nearest(destination, 10 * Reach) is not (>= 0 and var end))
            return;
        if (grid.Finder.Find(cell, end, Radius, corners) && corners.Count > 0)
            corners[^1] = grid.Floors.Clamp(end, destination);
    }

    /// <summary>Takes over where it was put; false when there is no floor.</summary>
    bool FindFloor()
    {
        if (grid == NavigationGrid.Current && cell != Floors.None && !motion.WasPut)
            return true;
        grid = NavigationGrid.Current;
        Position = Transform.Position;
        cell = grid?.Floors.Nearest(Position, Reach) ?? Floors.None;
        motion.Settle();
        return cell != Floors.None;
    }
}
