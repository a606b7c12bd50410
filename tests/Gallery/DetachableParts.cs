using System.Numerics;
using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>Parts that figures can lose while they move: limbs that fly off in their current pose, and armour plates.</summary>
public sealed class DetachableParts : Exhibit
{
    readonly record struct Loss(string Part, string Limb, Vector3 Push);

    static readonly Loss[] losses =
    [
        new("Head", "Head", new(0.3f, 1, 0)),
        new("RightArm", "HandR", new(-0.9f, 0.8f, 0)),
        new("LeftArm", "HandL", new(0.9f, 0.8f, 0)),
        new("LeftLeg", "LegL", new(1, 0.4f, -1)),
    ];

    const int CutFrame = 20;

    readonly List<(Figure Limb, Vector3 Push)> severedLimbs = [];
    readonly List<Figure> zombies = [];
    Figure rocky = null!;

    public override int Frames => 44;

    protected override void Build()
    {
        var camera = Battle.Open("slum");
        camera.Transform.SetPose(new Vector3(0, 1.5f, 0), Quaternion.Identity);
        for (int i = 0; i < losses.Length; i++)
        {
            float x = i * 1.15f - 2.6f;
            zombies.Add(Battle.Add(new(i % 2 == 0 ? "common_plaid" : "policeman", "Walk/Move.MoveWalk1", x, 4, i * 0.25f), new Vector3(x, 0, 0)));
        }
        rocky = Battle.Add(new("rocky", "Idle", 2.6f, 5.5f), Vector3.Zero);
    }

    protected override void OnFrame()
    {
        if (Clock.Frame == CutFrame)
        {
            for (int i = 0; i < losses.Length; i++)
                Sever(zombies[i], losses[i]);
            rocky.HiddenParts = ["Plate_Chest_L", "Plate_Shoulder_R", "Plate_Brow"];
        }
        foreach (var (limb, push) in severedLimbs)
            limb.Transform.Position += push * Clock.Delta;
    }

    void Sever(Figure zombie, Loss loss)
    {
        zombie.Hide(loss.Part);
        var limb = new SceneObject(loss.Limb).AddComponent<Figure>();
        limb.Model = $"{zombie.Model}_{loss.Limb}";
        limb.Transform.SetPose(zombie.Transform.Position, zombie.Transform.Rotation);
        limb.CopyPose(zombie);
        severedLimbs.Add((limb, loss.Push));
    }

    public override void Check()
    {
        foreach (var zombie in zombies)
            Expect(zombie.VisibleRanges.Length is 1 or 2);
        Expect(rocky.VisibleRanges.Length == rocky.File.Surfaces.Count - 3);
    }
}
