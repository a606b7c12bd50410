using System.Numerics;
using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>
/// One zombie at seven moments, from left to right, while it changes from walking to an attack.
/// No pose may stand out from its neighbours.
/// </summary>
public sealed class ClipTransitions : Exhibit
{
    const int ZombieCount = 7, FrameSpacing = 5, AttackFrame = 60;

    readonly List<(ClipPlayer Player, int DelayFrames)> zombies = [];
    float maxHandMovement;
    readonly Dictionary<ClipPlayer, Vector3> hands = [];

    public override int Frames => AttackFrame + ZombieCount * FrameSpacing;

    protected override void Build()
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0, 1.1f, -4.6f);
        (camera.Atmosphere, camera.BackgroundColor, camera.FieldOfView) = (Atmosphere.Studio, Color.Parse("3A4640"), 50);
        for (int i = 0; i < ZombieCount; i++)
        {
            var position = new Vector3(i * 1.05f - 3.15f, 0, 0);
            var player = Battle.Add(new("common_plaid", "Walk/Move.MoveWalk1", position.X, 0), position + new Vector3(0.7f, 0, -1)).GetComponent<ClipPlayer>()!;
            var hit = player.Add(Resources.Clip("Zombies/Animation/Walk/Attack.RightHandUp")!);
            (hit.Layer, hit.Wrap) = (1, WrapMode.Once);
            zombies.Add((player, (ZombieCount - 1 - i) * FrameSpacing));
        }
    }

    protected override void OnFrame()
    {
        foreach (var (player, delayFrames) in zombies)
        {
            player.Enabled = Clock.Frame > delayFrames;
            if (Clock.Frame == AttackFrame + delayFrames)
                player.CrossFadeQueued("Attack.RightHandUp", 0.25f);
        }
    }

    protected override void OnLateFrame()
    {
        foreach (var (player, _) in zombies)
        {
            var hand = player.GetComponent<Figure>()!.GetBone("Bip001 R Hand")!.Position;
            if (Clock.Frame > 40)
                maxHandMovement = Math.Max(maxHandMovement, Vector3.Distance(hand, hands[player]));
            hands[player] = hand;
        }
    }

    /// <summary>The attack itself moves the hand by up to 19 cm per frame. A jump between two clips would be larger.</summary>
    public override void Check() => Expect(maxHandMovement < 0.2f);
}
