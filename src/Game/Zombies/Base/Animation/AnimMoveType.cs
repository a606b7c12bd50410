namespace QProject;

/// <summary>Movement animations.</summary>
public enum AnimMoveType
{
    None = 0,
    MoveWalk1 = 1,
    MoveWalk2 = 2,
    MoveWalk3 = 3,
    MoveWalkFast1 = 4,
    MoveWalkFast2 = 5,
    MoveWalkFast3 = 6,
    MoveRun1 = 7,
    MoveRun2 = 8,
    MoveRun3 = 9,
    MoveRunAttack = 10,
}
