using System.Numerics;
using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>Two hordes cross the court of the hospital, around its cars and cones, and through each other.</summary>
public sealed class AgentCrowd : Exhibit
{
    const int Side = 10;
    const string Idle = "Normal.Idle";

    static readonly string[] models = ["common_plaid", "policeman", "common_office", "common_heavy", "machinist"];

    /// <summary>Clips, with the speed in metres per second at which their feet do not slide.</summary>
    static readonly (string Clip, float Speed)[] gaits = [("Move.MoveWalkFast1", 1.4f), ("Move.MoveRun1", 2.7f), ("Move.MoveWalkFast2", 1.55f)];

    readonly List<NavigationAgent> agents = [];
    float nearest = float.MaxValue;

    public override int Frames => 240;

    protected override void Build()
    {
        var camera = Battle.Open("hospital");
        camera.Transform.Position += new Vector3(0, 2.5f, -1);
        camera.Transform.EulerAngles = new Vector3(16, 0, 0);
        Battle.AddGrid("hospital");
        for (int i = 0; i < 2 * Side; i++)
        {
            int side = i % 2 * 2 - 1;
            var start = new Vector3(side * (5 + i / 2 % 3), 0, 4.5f + i / 2 * 0.65f);
            AddAgent(i, start, start with { X = -start.X });
        }
    }

    public override void Check()
    {
        Expect(nearest > 0.45f);
        Expect(agents.TrueForAll(agent => MathF.Abs(agent.Position.X + agent.Destination.X) > 1.5f));
    }

    protected override void OnFrame()
    {
        for (int i = 0; i < agents.Count; i++)
        {
            agents[i].GetComponent<ClipPlayer>()!.CrossFade(agents[i].Velocity == Vector3.Zero ? Idle : gaits[i % gaits.Length].Clip, 0.2f);
            for (int j = i + 1; j < agents.Count; j++)
                nearest = MathF.Min(nearest, Vector3.Distance(agents[i].Position, agents[j].Position));
        }
    }

    void AddAgent(int number, Vector3 start, Vector3 end)
    {
        var (clip, speed) = gaits[number % gaits.Length];
        var figure = Battle.Add(new Battle.Zombie(models[number % models.Length], "Walk/" + clip, start.X, start.Z, number * 0.17f), end);
        figure.GetComponent<ClipPlayer>()!.Add(Resources.Clip("Zombies/Animation/Walk/" + Idle)!);
        var agent = figure.AddComponent<NavigationAgent>();
        (agent.Speed, agent.Acceleration, agent.Radius) = (speed, speed * 2, 0.3f);
        agent.Destination = end;
        agents.Add(agent);
    }
}
