namespace QProject;

/// <summary>A reward for a total number of spins.</summary>
public sealed class ConfigTGBonusRuleData
{
    [Unique] public int numSpin;

    /// <summary>0 cash, 1 gold.</summary>
    public int rewardtype;
    public int rewardvalue;
    public string icon;
}
