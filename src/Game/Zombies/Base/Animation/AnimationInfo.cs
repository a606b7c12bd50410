namespace QProject;

/// <summary>A state that is entered or left, with the speed of its clip at that moment.</summary>
public readonly partial record struct AnimationInfo(string stateName, float speed)
{
    public bool IsName(string name) => stateName == name;
}
