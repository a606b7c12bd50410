using System.Numerics;
using System.Runtime.InteropServices;

namespace Morvane.Engine;

/// <summary>Keeps agents out of each other's way.</summary>
static class Crowd
{
    /// <summary>Seconds that an agent looks ahead.</summary>
    const float Foresight = 3;

    /// <summary>What it would rather not do: other than it wished, other than it does, run into somebody.</summary>
    const float Detour = 1, Change = 0.3f, Danger = 3;

    /// <summary>Share of their room that two may stand in each other before neither goes any deeper.</summary>
    const float Squeeze = 0.3f;

    /// <summary>Slower than this share of its speed it would only tread on the spot.</summary>
    const float Slowest = 0.15f;

    /// <summary>Somebody in reach, with what stays the same whatever is tried.</summary>
    /// <param name="Gap">Between the two, as the difference of squares.</param>
    /// <param name="Share">Of the trouble: who shares it does only a part of the turning, and counts on the other for the rest.</param>
    /// <param name="Rest">The part of the present velocity that the other's turning does away with.</param>
    readonly record struct Neighbour(Vector2 Way, Vector2 Velocity, float Gap, float Share, Vector2 Rest);

    /// <summary>
    /// What is tried: sine and cosine of a turn off the wish, and a share of its speed. The right side comes first, so that
    /// two who meet pass each other.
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
                Part(agent, agents[j], seconds);
            foreach (var obstacle in NavigationObstacle.Active)
                if (obstacle.HoldsUp && obstacle.SceneObject != agent.SceneObject
                    && Overlap(agent, obstacle.Transform.Position, obstacle.Radius, obstacle.Height, out var way))
                    Yield(agent, way, seconds);
        }
    }

    /// <summary>The velocity nearest to a wish that runs into nobody soon.</summary>
    public static Vector3 Avoid(NavigationAgent agent, Vector3 wish)
    {
        var near = neighbours.Value;
        Look(agent, wish.Length(), near);
        var (wanted, present) = (Flat(wish), Flat(agent.Velocity));
        var best = wanted;
        float least = Risk(near, wanted) * agent.Speed + Change * Vector2.Distance(wanted, present);
        if (least < Change * Vector2.Distance(wanted, present) + 0.001f)
            return wish;
        foreach (var (way, pace) in choices)
        {
            var choice = new Vector2(wanted.X * way.Y + wanted.Y * way.X, wanted.Y * way.Y - wanted.X * way.X) * pace;
            float regret = Detour * Vector2.Distance(choice, wanted) + Change * Vector2.Distance(choice, present);
            if (regret < least)
                regret += Risk(near, choice, (least - regret) / agent.Speed) * agent.Speed;
            if (regret < least && (pace == 0 || agent.CanGo(new Vector3(choice.X, 0, choice.Y))))
                (best, least) = (choice, regret);
        }
        return best.Length() < Slowest * agent.Speed ? Vector3.Zero : new Vector3(best.X, 0, best.Y);
    }

    /// <summary>How much it runs into others that way. Once that is more than enough, the rest is not counted.</summary>
    static float Risk(List<Neighbour> near, Vector2 way, float enough = float.MaxValue)
    {
        float risk = 0;
        foreach (ref readonly var neighbour in CollectionsMarshal.AsSpan(near))
        {
            float time = TimeToMeet(neighbour, way);
            if (time < Foresight && (risk += Danger * (1 - time / Foresight)) > enough)
                break;
        }
        return risk;
    }

    /// <summary>Seconds until one touches the other if both go on.</summary>
    static float TimeToMeet(in Neighbour neighbour, Vector2 way)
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

        void Add(Vector3 position, float radius, float height, Vector3 velocity, float share)
        {
            if (!IsLevel(agent, position, height))
                return;
            var way = Flat(position - agent.Nearest(position));
            float room = agent.Radius + radius;
            near.Add(new Neighbour(way, Flat(velocity), way.LengthSquared() - room * room, share, Flat(agent.Velocity) * (1 / share - 1)));
        }
    }

    /// <summary>
    /// Where several block each other, who has the shortest way left goes first, and does not mind the others. So there is always
    /// one who can.
    /// </summary>
    static bool Waits(NavigationAgent other, float wayLeft) =>
        other is { IsStopped: false, HasPath: true } && other.Velocity == Vector3.Zero && other.WayLeft > wayLeft;

    /// <summary>Moves two apart that stand in each other; the less important one yields.</summary>
    static void Part(NavigationAgent one, NavigationAgent other, float seconds)
    {
        if (!Overlap(one, other.Nearest(one.Position), other.Radius, other.Height, out var way))
            return;
        if (way.Length() > Squeeze * (one.Radius + other.Radius))
        {
            Hold(one, Vector2.Normalize(way));
            Hold(other, -Vector2.Normalize(way));
        }
        bool both = one.Priority == other.Priority && !one.IsStopped && !other.IsStopped;
        if (one.Priority >= other.Priority || other.IsStopped)
            Yield(one, both ? way / 2 : way, seconds);
        if (other.Priority >= one.Priority || one.IsStopped)
            Yield(other, both ? -way / 2 : -way, seconds);
    }

    /// <summary>Takes from its speed what leads the wrong way. Nothing holds up who comes before all others.</summary>
    static void Hold(NavigationAgent agent, Vector2 away)
    {
        float wrong = Vector2.Dot(Flat(agent.Velocity), away);
        if (wrong < 0 && agent.Priority > 0)
            agent.Velocity -= new Vector3(away.X, 0, away.Y) * wrong;
    }

    /// <summary>Lets an agent that is on its way give way to another, though not in a leap.</summary>
    static void Yield(NavigationAgent agent, Vector2 way, float seconds)
    {
        if (agent.IsStopped || !agent.HasPath)
            return;
        float most = agent.Speed * 0.5f * seconds;
        if (way.LengthSquared() > most * most)
            way = Vector2.Normalize(way) * most;
        agent.Go(new Vector3(way.X, 0, way.Y));
    }

    /// <summary>Whether an agent stands in something, and its shortest way out.</summary>
    static bool Overlap(NavigationAgent agent, Vector3 position, float radius, float height, out Vector2 way)
    {
        way = Flat(agent.Nearest(position) - position);
        float room = agent.Radius + radius, distance = way.Length();
        if (distance >= room || !IsLevel(agent, position, height))
            return false;
        way = distance > 0.001f ? way * (room / distance - 1) : new Vector2(room, 0);
        return true;
    }

    static bool IsLevel(NavigationAgent agent, Vector3 position, float height) =>
        position.Y < agent.Position.Y + agent.Height && agent.Position.Y < position.Y + height;

    static Vector2 Flat(Vector3 vector) => new(vector.X, vector.Z);
}
