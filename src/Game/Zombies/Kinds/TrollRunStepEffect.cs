using Morvane.Engine;

namespace QProject;

/// <summary>Lets the steps of a giant be heard, and his fall; the clips call.</summary>
public sealed class TrollRunStepEffect : Component
{
    [Message] public void EmitLeftFoot() => Step();

    [Message] public void EmitRightFoot() => Step();

    [Message] public void StepLeft() => Step();

    [Message] public void StepRight() => Step();

    [Message] public void Thud() => SoundManager.instance.PlayGiant(EffectID.TrollAttackFinish, Transform.Position);

    void Step() => SoundManager.instance.PlayBlast(EffectID.TrollStep, Transform.Position);
}
