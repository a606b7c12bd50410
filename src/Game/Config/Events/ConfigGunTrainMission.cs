namespace QProject;

public sealed class ConfigGunTrainMission : GConfigDataTable<GunTrainMissionConfig>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(GunTrainMissionConfig.id));
}
