namespace QProject;

/// <summary>Campaign missions in which the player is lent a gun for a trial.</summary>
public sealed class ConfigGunTrainMission : GConfigDataTable<GunTrainMissionConfig>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(GunTrainMissionConfig.id));
}
