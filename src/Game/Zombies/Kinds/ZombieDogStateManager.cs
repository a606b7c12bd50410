namespace QProject;

public sealed class ZombieDogStateManager : ZombieBeastStateManager
{
    protected override AnimGlobalState AnimationSet => AnimGlobalState.Dog;

    protected override StateManagerID ManagerId => StateManagerID.Dog;

    protected override (string Layer, string Hits, string Deaths) StatePrefixes => ("Dog", "BeHitDog", "DeadDog");

    public override bool IsThrownByAnySkill => true;

    public override AnimAttackType ChooseAttackType() => AnimAttackType.Head;
}
