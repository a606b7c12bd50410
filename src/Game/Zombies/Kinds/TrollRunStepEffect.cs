using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Plays the sounds of a giant's steps and fall, called by clip events.</summary>
public sealed class TrollRunStepEffect : Component
{
    /// <summary>
    /// Minimum distance in metres between two steps. The walk clip continues unseen on a lower layer while the giant
    /// acts on the spot, and must not be heard then.
    /// </summary>
    const float MinStepDistance = 0.4f;

    Vector3 lastStepPosition;

    [Message] public void EmitLeftFoot() => PlayStep();

    [Message] public void EmitRightFoot() => PlayStep();

    [Message] public void StepLeft() => PlayStep();

    [Message] public void StepRight() => PlayStep();

    [Message] public void Thud() => SoundManager.instance.PlayBossSound(EffectID.TrollAttackFinish, Transform.Position);

    void PlayStep()
    {
        if (Vector3.Distance(lastStepPosition, Transform.Position) < MinStepDistance)
            return;
        lastStepPosition = Transform.Position;
        SoundManager.instance.PlayBlast(EffectID.TrollStep, lastStepPosition);
    }
}
