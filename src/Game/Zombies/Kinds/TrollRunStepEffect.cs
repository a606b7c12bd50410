using Morvane.Engine;

namespace QProject;

/// <summary>Lets the troll's steps be heard; the clips call.</summary>
public sealed class TrollRunStepEffect : Component
{
    [Message] public void EmitLeftFoot() => Step();

    [Message] public void EmitRightFoot() => Step();

    static void Step() => SoundManager.instance.PlayAudio2D(EffectID.TrollStep);
}
