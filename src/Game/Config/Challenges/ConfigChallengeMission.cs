namespace QProject;

/// <summary>The goals of battles.</summary>
public sealed class ConfigChallengeMission : GConfigDataTable<ConfigChallengeMissionRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigChallengeMissionRecord.ID));

    public ConfigChallengeMissionRecord? GetConfigByID(int id) => FindRecordByIndex(nameof(ConfigChallengeMissionRecord.ID), id);
}
