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
