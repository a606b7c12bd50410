namespace QProject;

public readonly partial record struct AnimationInfo
{
    /// <summary>Returns the side from which the attack comes.</summary>
    public eAttackAnimation GetAttackAnimation()
    {
        string name = stateName ?? "";
        bool isUp = name.Contains("Up");
        return name.Contains("Left") ? isUp ? eAttackAnimation.LeftHandUp : eAttackAnimation.LeftHandDown
            : name.Contains("Right") ? isUp ? eAttackAnimation.RightHandUp : eAttackAnimation.RightHandDown
            : name.Contains("Head") ? eAttackAnimation.Head
            : eAttackAnimation.Throw;
    }
}
