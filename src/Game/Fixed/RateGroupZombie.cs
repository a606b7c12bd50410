namespace QProject;

public sealed class RateGroupZombie
{
    [Unique] public int modeId;
    public string modeName;
    public int weakZombie, normalZombie, strongZombie;
}
