namespace QProject;

/// <summary>
/// An A/B campaign: the tables that have variants, and an action to run when they are loaded with another variant.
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
    /// <summary>Key of the player's variant in the record.</summary>
    public string CampaignName { get; } = campaignName;

    public string DefaultValue { get; } = defaultValue;

    /// <summary>Names of the tables: the last part of their paths.</summary>
    public List<string> ConfigFileNames { get; } = [.. configFileNames];

    /// <summary>The private fields of <see cref="ConfigManager"/> that contain the tables.</summary>
    public List<string> ConfigVarNames { get; } = [.. configVarNames];

    public Action? ResetSetting { get; } = resetSetting;

    /// <summary>The variant that was applied last in this run.</summary>
    public string BakupValue { get; private set; } = "";

    /// <summary>Called after each load of one of the tables. Runs the action only if the variant is new.</summary>
    public void CallResetSetting(string ABTestValue)
    {
        if (ABTestValue == BakupValue)
            return;
        BakupValue = ABTestValue;
        ResetSetting?.Invoke();
    }
}
