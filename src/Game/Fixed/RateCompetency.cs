namespace QProject;

public sealed class RateCompetency
{
    [Unique] public int modeId;
    public string modeName;
    public float X, Y, Z, T;
}
