using System.Numerics;
using System.Runtime.InteropServices;

namespace Morvane.Engine;

/// <summary>Steers agents so that they do not run into each other.</summary>
static class Crowd
{
    /// <summary>Seconds that an agent looks ahead.</summary>
    const float Foresight = 3;

    /// <summary>Costs of a velocity: deviating from the wanted one, deviating from the current one, colliding.</summary>
    const float Detour = 1, Change = 0.3f, Danger = 3;

    /// <summary>Overlap of two agents, as a fraction of the sum of their radii, from which neither may move any closer.</summary>
    const float MaxOverlapFraction = 0.3f;

    /// <summary>An agent stops below this fraction of its speed, because it would only walk on the spot.</summary>
    const float Slowest = 0.15f;

    /// <summary>An agent or obstacle nearby, with the values that are the same for every velocity that is tried.</summary>
    /// <param name="Gap">Squared distance between the two, minus the square of the sum of their radii.</param>
    /// <param name="Share">
    /// Fraction of the avoidance that this agent does: half if it relies on the other one to turn aside, too.
    /// </param>
    /// <param name="Rest">The part of the current velocity that the other one's turn compensates.</param>
    readonly record struct Neighbour(Vector2 Way, Vector2 Velocity, float Gap, float Share, Vector2 Rest);

    /// <summary>
    /// Velocities to try: sine and cosine of the turn away from the wanted direction, and a fraction of the speed. Turns to
    /// the right come first, so that two agents that meet pass each other.
    /// </summary>
    static readonly (Vector2 Way, float Pace)[] choices =
    [
        (Vector2.UnitY, 0), (Vector2.UnitY, 0.5f),
        .. from turn in new[] { 20, -20, 40, -40, 65, -65, 95, -95, 130, -130 }
           from pace in new[] { 1, 0.5f }
           let way = turn * Angles.ToRadians
           select (new Vector2(MathF.Sin(way), MathF.Cos(way)), pace),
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
                if (obstacle.HoldsUp && obstacle.SceneObject != agent.SceneObject
                    && Overlap(agent, obstacle.Transform.Position, obstacle.Radius, obstacle.Height, out var way))
                    Yield(agent, way, seconds);
        }
    }

    /// <summary>Returns the velocity closest to the wanted one that leads to no collision soon.</summary>
    public static Vector3 Avoid(NavigationAgent agent, Vector3 wish)
    {
        var near = neighbours.Value;
        Look(agent, wish.Length(), near);
        var (wanted, present) = (Flat(wish), Flat(agent.Velocity));
        var best = wanted;
        float least = GetCollisionRisk(near, wanted) * agent.Speed + Change * Vector2.Distance(wanted, present);
        if (least < Change * Vector2.Distance(wanted, present) + 0.001f)
            return wish;
        foreach (var (way, pace) in choices)
        {
            var choice = new Vector2(wanted.X * way.Y + wanted.Y * way.X, wanted.Y * way.Y - wanted.X * way.X) * pace;
            float regret = Detour * Vector2.Distance(choice, wanted) + Change * Vector2.Distance(choice, present);
            if (regret < least)
                regret += GetCollisionRisk(near, choice, (least - regret) / agent.Speed) * agent.Speed;
            if (regret < least && (pace == 0 || agent.IsDirectionWalkable(new Vector3(choice.X, 0, choice.Y))))
                (best, least) = (choice, regret);
        }
        return best.Length() < Slowest * agent.Speed ? Vector3.Zero : new Vector3(best.X, 0, best.Y);
    }

    /// <summary>Returns the risk of a collision with this velocity. Stops counting when the limit is exceeded.</summary>
    static float GetCollisionRisk(List<Neighbour> near, Vector2 way, float enough = float.MaxValue)
    {
        float risk = 0;
        foreach (ref readonly var neighbour in CollectionsMarshal.AsSpan(near))
        {
            float time = SecondsToCollision(neighbour, way);
            if (time < Foresight && (risk += Danger * (1 - time / Foresight)) > enough)
                break;
        }
        return risk;
    }

    /// <summary>Seconds until the two touch if both keep their velocity.</summary>
    static float SecondsToCollision(in Neighbour neighbour, Vector2 way)
    {
        var speed = way / neighbour.Share - neighbour.Rest - neighbour.Velocity;
        float approach = Vector2.Dot(neighbour.Way, speed);
        if (approach <= 0)
            return float.PositiveInfinity;
        if (neighbour.Gap <= 0)
            return 0;
        float square = speed.LengthSquared(), inside = approach * approach - square * neighbour.Gap;
        return inside < 0 ? float.PositiveInfinity : (approach - MathF.Sqrt(inside)) / square;
    }

    static void Look(NavigationAgent agent, float speed, List<Neighbour> near)
    {
        near.Clear();
        float wayLeft = agent.WayLeft;
        foreach (var other in NavigationAgent.Active)
            if (other != agent && other.Priority <= agent.Priority && IsInReach(other.Position, other.Radius, other.Velocity) && !Waits(other, wayLeft))
                Add(other.Nearest(agent.Position), other.Radius, other.Height, other.Velocity,
                    other.Priority == agent.Priority && other.Velocity != Vector3.Zero ? 0.5f : 1);
        foreach (var obstacle in NavigationObstacle.Active)
            if (obstacle.HoldsUp && obstacle.SceneObject != agent.SceneObject && IsInReach(obstacle.Transform.Position, obstacle.Radius, Vector3.Zero))
                Add(obstacle.Transform.Position, obstacle.Radius, obstacle.Height, Vector3.Zero, 1);

        bool IsInReach(Vector3 position, float radius, Vector3 velocity)
        {
            float reach = agent.Radius + radius + (speed + velocity.Length()) * Foresight;
            return Flat(position - agent.Position).LengthSquared() < reach * reach;
        }

        void Add(Vector3 position, float radius, float height, Vector3 velocity, float fraction)
        {
            if (!IsOnSameLevel(agent, position, height))
                return;
            var way = Flat(position - agent.Nearest(position));
            float room = agent.Radius + radius;
            near.Add(new Neighbour(way, Flat(velocity), way.LengthSquared() - room * room, fraction, Flat(agent.Velocity) * (1 / fraction - 1)));
        }
    }

    /// <summary>
    /// Whether to ignore a blocked agent. The one with the shortest remaining path goes first, which prevents deadlocks.
    /// </summary>
    static bool Waits(NavigationAgent other, float wayLeft) =>
        other is { IsStopped: false, HasPath: true } && other.Velocity == Vector3.Zero && other.WayLeft > wayLeft;

    /// <summary>Moves two overlapping agents apart. The less important one yields.</summary>
    static void PushApart(NavigationAgent one, NavigationAgent other, float seconds)
    {
        if (!Overlap(one, other.Nearest(one.Position), other.Radius, other.Height, out var way))
            return;
        if (way.Length() > MaxOverlapFraction * (one.Radius + other.Radius))
        {
            BlockDirection(one, Vector2.Normalize(way));
            BlockDirection(other, -Vector2.Normalize(way));
        }
        bool both = one.Priority == other.Priority && !one.IsStopped && !other.IsStopped;
        if (one.Priority >= other.Priority || other.IsStopped)
            Yield(one, both ? way / 2 : way, seconds);
        if (other.Priority >= one.Priority || one.IsStopped)
            Yield(other, both ? -way / 2 : -way, seconds);
    }

    /// <summary>Removes the part of the velocity that points the wrong way, except for agents with top priority (0).</summary>
    static void BlockDirection(NavigationAgent agent, Vector2 away)
    {
        float wrong = Vector2.Dot(Flat(agent.Velocity), away);
        if (wrong < 0 && agent.Priority > 0)
            agent.Velocity -= new Vector3(away.X, 0, away.Y) * wrong;
    }

    /// <summary>
    /// Moves an agent by an offset, at a limited speed, to make space for another one. Agents that are
    /// stopped or have no path stay where they are.
    /// </summary>
    static void Yield(NavigationAgent agent, Vector2 way, float seconds)
    {
        if (agent.IsStopped || !agent.HasPath)
            return;
        float most = agent.Speed * 0.5f * seconds;
        if (way.LengthSquared() > most * most)
            way = Vector2.Normalize(way) * most;
        agent.Go(new Vector3(way.X, 0, way.Y));
    }

    /// <summary>Whether an agent overlaps something, and the shortest way out.</summary>
    static bool Overlap(NavigationAgent agent, Vector3 position, float radius, float height, out Vector2 way)
    {
        way = Flat(agent.Nearest(position) - position);
        float room = agent.Radius + radius, distance = way.Length();
        if (distance >= room || !IsOnSameLevel(agent, position, height))
            return false;
        way = distance > 0.001f ? way * (room / distance - 1) : new Vector2(room, 0);
        return true;
    }

    static bool IsOnSameLevel(NavigationAgent agent, Vector3 position, float height) =>
        position.Y < agent.Position.Y + agent.Height && agent.Position.Y < position.Y + height;

    static Vector2 Flat(Vector3 vector) => new(vector.X, vector.Z);
}
