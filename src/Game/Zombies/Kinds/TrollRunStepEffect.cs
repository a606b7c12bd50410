using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Lets the steps of a giant be heard, and his fall; the clips call.</summary>
public sealed class TrollRunStepEffect : Component
{
    /// <summary>Metres. His walk plays on, unseen, below what he does where he stands.</summary>
    const float ShortestStep = 0.4f;

    Vector3 lastStep;

    [Message] public void EmitLeftFoot() => Step();

    [Message] public void EmitRightFoot() => Step();

    [Message] public void StepLeft() => Step();

    [Message] public void StepRight() => Step();

    [Message] public void Thud() => SoundManager.instance.PlayGiant(EffectID.TrollAttackFinish, Transform.Position);

    void Step()
    {
        if (Vector3.Distance(lastStep, Transform.Position) < ShortestStep)
            return;
        lastStep = Transform.Position;
        SoundManager.instance.PlayBlast(EffectID.TrollStep, lastStep);
    }
}
