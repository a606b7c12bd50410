using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests;

public class AgentTests : EngineTest
{
    static BoxCollider AddBox(Vector3 center, Vector3 size)
    {
        var box = new SceneObject("box").AddComponent<BoxCollider>();
        (box.Transform.Position, box.Size) = (center, size);
        return box;
    }

    /// <summary>Creates a square floor of 20 m with its top at y = 0, and any additional floors.</summary>
    static void AddFloors(params Collider[] more) =>
        new SceneObject("grid").AddComponent<NavigationGrid>().Ground = [AddBox(new(0, -0.5f, 0), new(20, 1, 20)), .. more];

    static NavigationAgent AddAgent(Vector3 at, float radius = 0.3f)
    {
        var agent = new SceneObject("agent").AddComponent<NavigationAgent>();
        agent.Transform.Position = at;
        (agent.Speed, agent.Acceleration, agent.Radius) = (2, 4, radius);
        return agent;
    }

    [Fact]
    public void An_agent_accelerates_walks_around_a_wall_and_stops_at_its_destination()
    {
        AddBox(new(0, 1, 0), new(8, 2, 0.5f));
        AddFloors();
        var agent = AddAgent(new(0.5f, 0, -4));
        agent.Destination = new(0.5f, 0, 4);
        Assert.True(agent.HasPath);
        AdvanceFrames(10);
        Assert.Equal(0.8f, agent.Velocity.Length(), 0.01f);
        float fastest = 0, widest = 0;
        for (int frame = 0; frame < 500; frame++)
        {
            AdvanceFrames();
            fastest = MathF.Max(fastest, agent.Velocity.Length());
            widest = MathF.Max(widest, agent.Position.X);
            Assert.False(MathF.Abs(agent.Position.X) < 4.2f && MathF.Abs(agent.Position.Z) < 0.5f, "the agent is inside the wall");
        }
        Assert.Equal(2, fastest, 0.01f);
        Assert.InRange(widest, 4.3f, 5.5f);
        Assert.True(Vector3.Distance(agent.Position, new(0.5f, 0, 4)) < 0.1f, $"{agent.Position}");
        Assert.False(agent.HasPath);
        Assert.Equal(Vector3.Zero, agent.Velocity);
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.6f)]
    [InlineData(1.5f)]
    public void A_fast_agent_does_not_circle_a_destination_beside_it(float beside)
    {
        AddFloors();
        var agent = AddAgent(new(0, 0, -4));
        (agent.Speed, agent.Acceleration, agent.AngularSpeed) = (4.5f, 9, 120);
        agent.Destination = new(0, 0, 8);
        AdvanceFrames(45);
        agent.Destination = agent.Position + new Vector3(beside, 0, 0);
        AdvanceFrames(100);
        Assert.False(agent.HasPath);
        Assert.Equal(agent.Destination.X, agent.Position.X, 0.06f);
    }

    /// <summary>On slow machines, an agent moves farther per physics step.</summary>
    [Fact]
    public void An_agent_that_crosses_more_than_a_cell_per_step_arrives()
    {
        AddFloors();
        var agent = AddAgent(new(-6, 0, -4));
        (agent.Speed, agent.Acceleration, agent.Destination) = (18, 200, new(6, 0, 3));
        AdvanceFrames(120);
        Assert.True(Vector3.Distance(agent.Position, agent.Destination) < 0.1f, $"{agent.Position}");
    }

    [Fact]
    public void An_agent_respects_its_turn_rate_and_keeps_its_path_while_stopped()
    {
        AddFloors();
        var agent = AddAgent(Vector3.Zero);
        agent.AngularSpeed = 90;
        agent.Destination = new(8, 0, 0);
        AdvanceFrames(26);
        Assert.Equal(45, agent.Transform.EulerAngles.Y, 3f);
        agent.IsStopped = true;
        agent.Velocity = Vector3.Zero;
        var position = agent.Position;
        AdvanceFrames(20);
        Assert.Equal(position, agent.Position);
        Assert.True(agent.HasPath);
        agent.IsStopped = false;
        AdvanceFrames(300);
        Assert.Equal(8, agent.Position.X, 0.1f);
    }

    [Fact]
    public void A_teleported_agent_continues_from_its_new_position()
    {
        AddFloors();
        var agent = AddAgent(Vector3.Zero);
        agent.Destination = new(5, 0, 0);
        AdvanceFrames(20);
        agent.Transform.Position = new(0, 0, 5);
        AdvanceFrames(2);
        Assert.True(Vector3.Distance(agent.Position, new(0, 0, 5)) < 0.2f);
        AdvanceFrames(400);
        Assert.True(Vector3.Distance(agent.Position, new(5, 0, 0)) < 0.1f, $"{agent.Position}");
    }

    [Fact]
    public void Agents_avoid_obstacles_or_walk_up_to_them_if_there_is_no_way_around()
    {
        AddBox(new(-6, 1, 0), new(8, 2, 0.5f));
        AddBox(new(6, 1, 0), new(8, 2, 0.5f));
        AddFloors();
        var door = new SceneObject("door").AddComponent<NavigationObstacle>();
        (door.Transform.Position, door.Radius) = (new(1, 0, 0), 0.5f);
        var agent = AddAgent(new(1, 0, -5));
        agent.Destination = new(1, 0, 5);
        AdvanceFrames(500);
        Assert.Equal(5, agent.Position.Z, 0.1f);

        door.Transform.Position = Vector3.Zero;
        door.Radius = 1.8f;
        agent.Destination = new(1, 0, -5);
        AdvanceFrames(500);
        Assert.InRange(agent.Position.Length(), 2.05f, 3);
        Assert.True(agent.Position.Z > 0);
        Assert.Equal(Vector3.Zero, agent.Velocity);

        door.Enabled = false;
        AdvanceFrames(500);
        Assert.Equal(-5, agent.Position.Z, 0.1f);

        (door.Enabled, door.BlocksAgents) = (true, false);
        agent.Destination = new(1, 0, 5);
        AdvanceFrames(500);
        Assert.Equal(5, agent.Position.Z, 0.1f);
    }

    [Fact]
    public void Floors_above_each_other_are_connected_by_ramps()
    {
        var bridge = AddBox(new(0, 2.9f, 0), new(4, 0.2f, 20));
        var ramp = AddBox(new(6, 1.45f, -8), new(8.6f, 0.2f, 3));
        ramp.Transform.EulerAngles = new Vector3(0, 0, -20);
        AddFloors(bridge, ramp);

        Assert.True(NavigationGrid.FindNearest(new(0, 2.6f, 5), 1, out var above));
        Assert.Equal(3, above.Y, 0.01f);
        Assert.True(NavigationGrid.FindNearest(new(0, 0.6f, 5), 1, out var below));
        Assert.Equal(0, below.Y, 0.01f);
        Assert.False(NavigationGrid.FindNearest(new(0, 1.5f, 5), 1, out _));

        var agent = AddAgent(below);
        agent.Destination = above;
        AdvanceFrames(1500);
        Assert.True(Vector3.Distance(agent.Position, above) < 0.1f, $"{agent.Position}");
    }

    [Fact]
    public void A_long_agent_does_not_run_into_a_slow_one_ahead()
    {
        AddBox(new(-5.6f, 1, 0), new(10, 2, 20));
        AddBox(new(5.6f, 1, 0), new(10, 2, 20));
        AddFloors();
        var (slow, dog) = (AddAgent(new(0, 0, -6)), AddAgent(new(0, 0, -9), 0.4f));
        (slow.Speed, dog.Speed, dog.Length, dog.Priority) = (0.5f, 3, 0.4f, 40);
        slow.Destination = dog.Destination = new(0, 0, 9);
        for (int frame = 0; frame < 400; frame++)
        {
            AdvanceFrames();
            var nose = dog.Position + dog.Transform.Forward * dog.Length;
            Assert.True(Vector3.Distance(nose, slow.Position) > 0.4f, $"the dog at {nose} runs into the agent at {slow.Position}");
        }
        Assert.True(dog.Position.Z > -5, "the dog does not move");
    }

    [Fact]
    public void Crossing_agents_do_not_block_each_other_and_yield_to_higher_priorities()
    {
        AddFloors();
        var agents = new List<NavigationAgent>();
        for (int i = 0; i < 12; i++)
        {
            agents.Add(AddAgent(new(MathF.Cos(i * MathF.Tau / 12) * 6, 0, MathF.Sin(i * MathF.Tau / 12) * 6)));
            agents[i].Destination = -agents[i].Transform.Position;
        }
        var boss = AddAgent(new(-9, 0, 0.5f), 1);
        boss.Priority = 0;
        boss.Transform.Forward = Vector3.UnitX;
        boss.Destination = new(9, 0, 0.5f);
        for (int frame = 0; frame < 900; frame++)
        {
            AdvanceFrames();
            Assert.Equal(0.5f, boss.Position.Z, 0.15f);
            foreach (var agent in agents)
                foreach (var other in agents)
                    Assert.True(agent == other || Vector3.Distance(agent.Position, other.Position) > 0.5f);
        }
        Assert.All([.. agents, boss], agent => Assert.False(agent.HasPath, $"{agent.Position}"));
    }

    /// <summary>
    /// Three agents come out of an alley and turn off. Two that stand on both sides of
    /// its corner must not wait for each other.
    /// </summary>
    [Theory]
    [InlineData(0.2f, -2.25f, 3.5f, 0.1f, -2.3f, 4f, 0.15f, -2.8f, 3f)]
    [InlineData(0.15f, -3.3f, 3.5f, -0.1f, -3.4f, 3f, -0.05f, -3.7f, 2f)]
    public void Agents_do_not_block_each_other_at_a_corner(params float[] startsAndEnds)
    {
        AddBox(new(-5.5f, 1, -4), new(10, 2, 8));
        AddBox(new(5.5f, 1, -4), new(10, 2, 8));
        AddFloors();
        var agents = startsAndEnds.Chunk(3).Select(values =>
        {
            var agent = AddAgent(new(values[0], 0, values[1]));
            (agent.Speed, agent.Acceleration, agent.Destination) = (1.2f, 2.4f, new(-6, 0, values[2]));
            return agent;
        }).ToList();
        AdvanceFrames(600);
        Assert.All(agents, agent => Assert.True(agent.Position.X < -3, $"{agent.Position}"));
    }
}
