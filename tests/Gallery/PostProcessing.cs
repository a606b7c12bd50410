using System.Numerics;
using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>All screen effects, one after the other. <c>--shots DIR --every 20</c> captures each.</summary>
public sealed class PostProcessing : Exhibit
{
    const int FramesEach = 20;

    static readonly Action[] changes =
    [
        () => ScreenEffects.Grey = 1,
        () => (ScreenEffects.RadialBlur, ScreenEffects.RadialBlurLength) = (2.2f, 1),
        () => ScreenEffects.FishEye = new Vector2(0.3f),
    ];

    public override int Frames => changes.Length * FramesEach;

    protected override void Build()
    {
        var camera = Battle.Open("bridge");
        Battle.Add(new Battle.Zombie("rocky", "Move", -0.6f, 7.2f, 0.5f), camera.Transform.Position);
        Battle.Add(new Battle.Zombie("common_plaid", "Walk/Move.MoveRun2", 2.8f, 9, 0.2f), camera.Transform.Position);
    }

    protected override void OnFrame()
    {
        if ((Clock.Frame - 1) % FramesEach != 0)
            return;
        (ScreenEffects.Grey, ScreenEffects.RadialBlur, ScreenEffects.FishEye) = (0, 0, Vector2.Zero);
        changes[(Clock.Frame - 1) / FramesEach % changes.Length]();
    }

    public override void Check() => Expect(ScreenEffects.FishEye.X > 0 && ScreenEffects.Grey == 0);
}
