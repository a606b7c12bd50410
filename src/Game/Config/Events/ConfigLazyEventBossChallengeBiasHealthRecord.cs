namespace QProject;

/// <summary>Factor on zombie health in the boss challenge, by the better of the player's guns.</summary>
public sealed class ConfigLazyEventBossChallengeBiasHealthRecord
{
    [Unique] public int idItem;
    public string Name;
    public int BiasHealth;
}
