namespace QProject;

/// <summary>
/// An A/B campaign: the tables whose variants it chooses among, and what has to follow when they were read anew.
/// </summary>
public sealed partial class ABTestCampaignInfo(
    string decisionPoint,
    string campaignName,
    string parameter,
    string defaultValue,
    IEnumerable<string> configFileNames,
    IEnumerable<string> configVarNames,
    Action? resetSetting)
{
    /// <summary>The key of the player's variant in the record.</summary>
    public string CampaignName { get; } = campaignName;

    public string DefaultValue { get; } = defaultValue;

    /// <summary>The tables' names, which are the last part of their paths.</summary>
    public List<string> ConfigFileNames { get; } = [.. configFileNames];

    /// <summary>The private fields in which <see cref="ConfigManager"/> keeps them.</summary>
    public List<string> ConfigVarNames { get; } = [.. configVarNames];

    public Action? ResetSetting { get; } = resetSetting;

    /// <summary>The variant that was applied last in this run.</summary>
    public string BakupValue { get; private set; } = "";

    /// <summary>Called after each load of one of the tables; only a new variant has anything to follow.</summary>
    public void CallResetSetting(string ABTestValue)
    {
        if (ABTestValue == BakupValue)
            return;
        BakupValue = ABTestValue;
        ResetSetting?.Invoke();
    }
}
