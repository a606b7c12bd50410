namespace QProject;

/// <summary>A state as it is entered or left, with the speed of its clip at that moment.</summary>
public readonly record struct AnimationInfo(string stateName, float speed)
{
    public bool IsName(string name) => stateName == name;

    /// <summary>From which side the blow of such a state comes.</summary>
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
