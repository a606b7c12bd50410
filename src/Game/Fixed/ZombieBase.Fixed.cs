using System.Numerics;
using Morvane.Engine;

namespace QProject;

public abstract partial class ZombieBase
{
    public void Jump() => stateManager?.Jump();

    public void Buff() => stateManager?.Buff(AnimAttackType.LeftHandDown);

    /// <summary>Turns slightly towards a direction, by the amount for one physics step.</summary>
    public void RotateTowards(Vector3 dir)
    {
        var turned = Quaternion.Slerp(Transform.Rotation, Angles.LookRotation(dir), Clock.FixedStep * 0.2f);
        Transform.EulerAngles = new Vector3(0, Angles.ToEuler(turned).Y, 0);
    }

    /// <summary>Whether this condition can end the current behaviour.</summary>
    public bool HaveBehaviorTrigger(TriggerBehavior condition) => FindTrigger(condition) != null;

    public float GetConditionParam(TriggerBehavior condition) => FindTrigger(condition)?.Param ?? 0;

    public void SetHasPumpkin(bool has) => hasPumpkin = has;

    public bool GetHasPumpkin() => hasPumpkin;

    public ZombieLivingState GetLivingState() => livingState;
}
