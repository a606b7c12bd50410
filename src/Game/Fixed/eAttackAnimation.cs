namespace QProject;

/// <summary>The side from which an attack came.</summary>
public enum eAttackAnimation { LeftHandDown = 0, LeftHandUp = 1, RightHandDown = 2, RightHandUp = 3, Head = 4, Throw = 5 }
