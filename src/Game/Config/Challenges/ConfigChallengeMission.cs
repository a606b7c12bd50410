namespace QProject;

/// <summary>The goals of battles.</summary>
public sealed class ConfigChallengeMission : GConfigDataTable<ConfigChallengeMissionRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigChallengeMissionRecord.ID));

    public ConfigChallengeMissionRecord? GetConfigByID(int ID) => FindRecordByIndex(nameof(ConfigChallengeMissionRecord.ID), ID);
}
