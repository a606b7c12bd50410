namespace QProject;

/// <summary>Ways to fall from a shot in the head or chest.</summary>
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
