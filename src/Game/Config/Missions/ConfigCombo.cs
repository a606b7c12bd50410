namespace QProject;

/// <summary>Stages of a combo, sorted by number of kills.</summary>
public sealed partial class ConfigCombo : GConfigDataTable<ConfigComboRecord>
{
    protected override void OnDataLoaded()
    {
        RebuildIndexField<byte>(nameof(ConfigComboRecord.ID));
        ForEachRow(stage => stage.ParseData());
    }

    /// <summary>Returns a copy of the stage for a number of kills; null before the first stage.</summary>
    public ConfigComboRecord? GetGoldAtCombo(int combo) =>
        records.FindLast(stage => stage.from <= combo) is { } stage ? ConfigComboRecord.CreateConfigComboRecord(stage) : null;
}
