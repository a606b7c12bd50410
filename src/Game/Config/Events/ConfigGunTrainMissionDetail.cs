using Morvane.Engine;

namespace QProject;

public sealed class ConfigGunTrainMissionDetail : GConfigDataTable<GunTrainMissionDetailConfig>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(GunTrainMissionDetailConfig.gunId));

    /// <summary>The number of a random trial battle, 0 for a gun without any.</summary>
    public int GetTrainMissionByGun(int gunid) => FindRecordByIndex(nameof(GunTrainMissionDetailConfig.gunId), gunid) is { } gun
        ? RandomSource.Engine.Next(gun.battleMin, gun.battleMax + 1)
        : 0;
}
