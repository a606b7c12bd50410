namespace QProject;

/// <summary>The stages in rising order.</summary>
public sealed partial class ConfigCombo : GConfigDataTable<ConfigComboRecord>
{
    protected override void OnDataLoaded()
    {
        RebuildIndexField<byte>(nameof(ConfigComboRecord.ID));
        ForEachRow(stage => stage.ParseData());
    }

    /// <summary>A copy of the stage that a number of kills has reached; null before the first.</summary>
    public ConfigComboRecord? GetGoldAtCombo(int combo) =>
        records.FindLast(stage => stage.from <= combo) is { } stage ? ConfigComboRecord.CreateConfigComboRecord(stage) : null;
}
