namespace QProject;

/// <summary>The wait for a free spin.</summary>
public sealed class ConfigTGFreeTimeData
{
    [Unique] public int id;
    public int timeToSpin;
}
