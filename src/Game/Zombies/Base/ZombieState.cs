namespace QProject;

public enum ZombieState
{
    None = 0, Idle = 1, Move = 2, Attack = 3, BeHit = 4, Dead = 5, ChangeState = 6, Appear = 7, ClimbUp = 8,
    ClimbDown = 9, Jump = 10, Throw = 11, Buff = 12, Howl = 13, Run = 14, Increase = 15, PowHit = 16,
    MoveBack = 17, PowFail = 18, HowlBack = 19, WaitingToAttack = 20, Stand = 21, Landing = 22,
    StepUpFenceAndJump = 23, JumpEnd = 24,
}
