namespace QProject;

/// <summary>From which side a blow came.</summary>
public enum eAttackAnimation { LeftHandDown = 0, LeftHandUp = 1, RightHandDown = 2, RightHandUp = 3, Head = 4, Throw = 5 }
