namespace QProject;

/// <summary>Death animations for shots in the head or chest.</summary>
public enum AnimDeadType
{
    None = 0,
    DeadHeadType1 = 1,
    DeadHeadType2 = 2,
    DeadHeadType3 = 3,
    DeadBodyUpperType1 = 4,
    DeadBodyUpperType2 = 5,
    DeadBodyUpperType3 = 6,
}
