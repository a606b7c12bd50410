using System.Numerics;
using System.Runtime.InteropServices;

namespace Morvane.Engine;

/// <summary>Steers agents so that they do not run into each other.</summary>
static class Crowd
{
    /// <summary>Seconds that an agent looks ahead.</summary>
    const float LookAheadSeconds = 3;

    /// <summary>Costs of a velocity: deviating from the wanted one, deviating from the current one, colliding.</summary>
    const float DeviationCost = 1, ChangeCost = 0.3f, CollisionCost = 3;

    /// <summary>Overlap of two agents, as a fraction of the sum of their radii, from which neither may move any closer.</summary>
    const float MaxOverlapFraction = 0.3f;

    /// <summary>An agent stops below this fraction of its speed, because it would only walk on the spot.</summary>
    const float MinSpeedFraction = 0.15f;

    /// <summary>An agent or obstacle nearby, with the values that are the same for every velocity that is tried.</summary>
    /// <param name="SquaredGap">Squared distance between the two, minus the square of the sum of their radii.</param>
    /// <param name="AvoidanceFraction">
    /// Fraction of the avoidance that this agent does: half if it relies on the other one to turn aside, too.
    /// </param>
    /// <param name="CompensatedVelocity">The part of the current velocity that the other one's turn compensates.</param>
    readonly record struct Neighbour(Vector2 Offset, Vector2 Velocity, float SquaredGap, float AvoidanceFraction, Vector2 CompensatedVelocity);

    /// <summary>
    /// Velocities to try: sine and cosine of the turn away from the wanted direction, and a fraction of the speed. Turns to
    /// the right come first, so that two agents that meet pass each other.
    /// </summary>
    static readonly (Vector2 Direction, float SpeedFraction)[] choices =
    [
        (Vector2.UnitY, 0), (Vector2.UnitY, 0.5f),
        .. from degrees in new[] { 20, -20, 40, -40, 65, -65, 95, -95, 130, -130 }
           from fraction in new[] { 1, 0.5f }
           let angle = degrees * Angles.ToRadians
           select (new Vector2(MathF.Sin(angle), MathF.Cos(angle)), fraction),
    ];

    static readonly PerRun<List<Neighbour>> neighbours = new(() => []);

    public static void Step(float seconds)
    {
        var agents = NavigationAgent.Active;
        foreach (var agent in agents)
            agent.Step(seconds);
        for (int i = 0; i < agents.Count; i++)
        {
            var agent = agents[i];
            for (int j = i + 1; j < agents.Count; j++)
                PushApart(agent, agents[j], seconds);
            foreach (var obstacle in NavigationObstacle.Active)
                if (obstacle.BlocksAgents && obstacle.SceneObject != agent.SceneObject
                    && Overlaps(agent, obstacle.Transform.Position, obstacle.Radius, obstacle.Height, out var offset))
                    Yield(agent, offset, seconds);
        }
    }

    /// <summary>Returns the velocity closest to the wanted one that leads to no collision soon.</summary>
    public static Vector3 Avoid(NavigationAgent agent, Vector3 desiredVelocity)
    {
        var nearby = neighbours.Value;
        FindNeighbours(agent, desiredVelocity.Length(), nearby);
        var (desired, current) = (ToHorizontal(desiredVelocity), ToHorizontal(agent.Velocity));
        var best = desired;
        float changeCost = ChangeCost * Vector2.Distance(desired, current);
        float lowestCost = GetCollisionRisk(nearby, desired) * agent.Speed + changeCost;
        bool isPathClear = lowestCost < changeCost + 0.001f;
        if (isPathClear)
            return desiredVelocity;
        foreach (var (direction, speedFraction) in choices)
        {
            // The desired velocity, rotated and slowed down.
            var choice = new Vector2(desired.X * direction.Y + desired.Y * direction.X, desired.Y * direction.Y - desired.X * direction.X) * speedFraction;
            float cost = DeviationCost * Vector2.Distance(choice, desired) + ChangeCost * Vector2.Distance(choice, current);
            if (cost < lowestCost)
                cost += GetCollisionRisk(nearby, choice, (lowestCost - cost) / agent.Speed) * agent.Speed;
            if (cost < lowestCost && (speedFraction == 0 || agent.IsDirectionWalkable(new Vector3(choice.X, 0, choice.Y))))
                (best, lowestCost) = (choice, cost);
        }
        return best.Length() < MinSpeedFraction * agent.Speed ? Vector3.Zero : new Vector3(best.X, 0, best.Y);
    }

    /// <summary>Returns the risk of a collision with this velocity. Stops counting when the limit is exceeded.</summary>
    static float GetCollisionRisk(List<Neighbour> nearby, Vector2 velocity, float limit = float.MaxValue)
    {
        float risk = 0;
        foreach (ref readonly var neighbour in CollectionsMarshal.AsSpan(nearby))
        {
            float time = GetSecondsToCollision(neighbour, velocity);
            if (time < LookAheadSeconds)
                risk += CollisionCost * (1 - time / LookAheadSeconds);
            if (risk > limit)
                break;
        }
        return risk;
    }

    /// <summary>Seconds until the two touch if both keep their velocity.</summary>
    static float GetSecondsToCollision(in Neighbour neighbour, Vector2 velocity)
    {
        var relativeVelocity = velocity / neighbour.AvoidanceFraction - neighbour.CompensatedVelocity - neighbour.Velocity;
        float approach = Vector2.Dot(neighbour.Offset, relativeVelocity);
        if (approach <= 0)
            return float.PositiveInfinity;
        if (neighbour.SquaredGap <= 0)
            return 0;
        float squaredSpeed = relativeVelocity.LengthSquared(), discriminant = approach * approach - squaredSpeed * neighbour.SquaredGap;
        return discriminant < 0 ? float.PositiveInfinity : (approach - MathF.Sqrt(discriminant)) / squaredSpeed;
    }

    static void FindNeighbours(NavigationAgent agent, float speed, List<Neighbour> nearby)
    {
        nearby.Clear();
        float remainingDistance = agent.RemainingDistance;
        foreach (var other in NavigationAgent.Active)
            if (other != agent && other.Priority <= agent.Priority
                && IsInReach(other.Position, other.Radius, other.Velocity) && !IsWaitingBehind(other, remainingDistance))
                Add(other.GetNearestPoint(agent.Position), other.Radius, other.Height, other.Velocity,
                    other.Priority == agent.Priority && other.Velocity != Vector3.Zero ? 0.5f : 1);
        foreach (var obstacle in NavigationObstacle.Active)
            if (obstacle.BlocksAgents && obstacle.SceneObject != agent.SceneObject && IsInReach(obstacle.Transform.Position, obstacle.Radius, Vector3.Zero))
                Add(obstacle.Transform.Position, obstacle.Radius, obstacle.Height, Vector3.Zero, 1);

        bool IsInReach(Vector3 position, float radius, Vector3 velocity)
        {
            float reach = agent.Radius + radius + (speed + velocity.Length()) * LookAheadSeconds;
            return ToHorizontal(position - agent.Position).LengthSquared() < reach * reach;
        }

        void Add(Vector3 position, float radius, float height, Vector3 velocity, float avoidanceFraction)
        {
            if (!IsOnSameLevel(agent, position, height))
                return;
            var offset = ToHorizontal(position - agent.GetNearestPoint(position));
            float minDistance = agent.Radius + radius;
            nearby.Add(new Neighbour(offset, ToHorizontal(velocity), offset.LengthSquared() - minDistance * minDistance,
                avoidanceFraction, ToHorizontal(agent.Velocity) * (1 / avoidanceFraction - 1)));
        }
    }

    /// <summary>
    /// Whether the other agent is blocked and has a longer remaining path. Such agents are ignored: the one with the shortest
    /// path goes first, which prevents deadlocks.
    /// </summary>
    static bool IsWaitingBehind(NavigationAgent other, float remainingDistance) =>
        other is { IsStopped: false, HasPath: true } && other.Velocity == Vector3.Zero && other.RemainingDistance > remainingDistance;

    /// <summary>Moves two overlapping agents apart. The less important one yields.</summary>
    static void PushApart(NavigationAgent one, NavigationAgent other, float seconds)
    {
        if (!Overlaps(one, other.GetNearestPoint(one.Position), other.Radius, other.Height, out var offset))
            return;
        if (offset.Length() > MaxOverlapFraction * (one.Radius + other.Radius))
        {
            BlockDirection(one, Vector2.Normalize(offset));
            BlockDirection(other, -Vector2.Normalize(offset));
        }
        bool isShared = one.Priority == other.Priority && !one.IsStopped && !other.IsStopped;
        if (one.Priority >= other.Priority || other.IsStopped)
            Yield(one, isShared ? offset / 2 : offset, seconds);
        if (other.Priority >= one.Priority || one.IsStopped)
            Yield(other, isShared ? -offset / 2 : -offset, seconds);
    }

    /// <summary>Removes the part of the velocity that points the wrong way, except for agents with top priority (0).</summary>
    static void BlockDirection(NavigationAgent agent, Vector2 away)
    {
        float wrongSpeed = Vector2.Dot(ToHorizontal(agent.Velocity), away);
        if (wrongSpeed < 0 && agent.Priority > 0)
            agent.Velocity -= new Vector3(away.X, 0, away.Y) * wrongSpeed;
    }

    /// <summary>
    /// Moves an agent by an offset, at a limited speed, to make space for another one. Agents that are
    /// stopped or have no path stay where they are.
    /// </summary>
    static void Yield(NavigationAgent agent, Vector2 offset, float seconds)
    {
        if (agent.IsStopped || !agent.HasPath)
            return;
        float maxDistance = agent.Speed * 0.5f * seconds;
        if (offset.LengthSquared() > maxDistance * maxDistance)
            offset = Vector2.Normalize(offset) * maxDistance;
        agent.Move(new Vector3(offset.X, 0, offset.Y));
    }

    /// <summary>Whether an agent overlaps something, and the shortest offset that separates them.</summary>
    static bool Overlaps(NavigationAgent agent, Vector3 position, float radius, float height, out Vector2 offset)
    {
        offset = ToHorizontal(agent.GetNearestPoint(position) - position);
        float minDistance = agent.Radius + radius, distance = offset.Length();
        if (distance >= minDistance || !IsOnSameLevel(agent, position, height))
            return false;
        offset = distance > 0.001f ? offset * (minDistance / distance - 1) : new Vector2(minDistance, 0);
        return true;
    }

    static bool IsOnSameLevel(NavigationAgent agent, Vector3 position, float height) =>
        position.Y < agent.Position.Y + agent.Height && agent.Position.Y < position.Y + height;

    static Vector2 ToHorizontal(Vector3 vector) => new(vector.X, vector.Z);
}
