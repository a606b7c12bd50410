namespace QProject;

/// <summary>The clips with which a zombie enters.</summary>
public enum AnimAppearType
{
    None = 0, ClimbUp = 1, CreepOut = 2, FallDown = 3, JumpLeft = 4, JumpRight = 5, Jump_Window1 = 6,
    Jump_Window2 = 7, Jump_Window3 = 8, Jump_Window4 = 9, Jump = 10, Angry = 11, Jump_Tube = 12,
    Jump_Container = 13, Jump_Lancan = 14,
}
