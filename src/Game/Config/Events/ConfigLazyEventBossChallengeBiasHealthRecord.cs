namespace QProject;

/// <summary>How much the boss can take from a player with a gun.</summary>
public sealed class ConfigLazyEventBossChallengeBiasHealthRecord
{
    [Unique] public int idItem;
    public string Name;
    public int BiasHealth;
}
