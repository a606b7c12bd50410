namespace QProject;

/// <summary>What a state means to the game.</summary>
public enum AnimationStateType
{
    None = 0, Move = 1, Attack = 2, Throw = 3, BeHit = 4, Dead = 5, AppearClimbUp = 6, AppearCreepOut = 7,
    AppearFallDown = 8, AppearJumpLeft = 9, AppearJumpRight = 10, ChangeState = 11, PowHit = 12,
    AppearJumpWindow1 = 13, AppearJumpWindow2 = 14, AppearJumpWindow3 = 15, AppearJumpWindow4 = 16, Jump = 17,
    Angry = 18, AppearJumpTube = 19, AppearJumpContainer = 20, AppearJumpLancan = 21, Idle = 22,
}
