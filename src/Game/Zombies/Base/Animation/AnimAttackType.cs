namespace QProject;

/// <summary>Attack animations.</summary>
public enum AnimAttackType
{
    None = 0,
    LeftHandDown = 1,
    LeftHandUp = 2,
    RightHandDown = 3,
    RightHandUp = 4,
    Head = 5,
    Knife1 = 6,
    Knife2 = 7,
    Gun1 = 8,
    Gun2 = 9,
    Throw_Poison = 10,
    RightHandStick = 11,
}
