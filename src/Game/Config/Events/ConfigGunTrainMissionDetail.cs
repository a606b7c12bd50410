using Morvane.Engine;

namespace QProject;

/// <summary>The trial battles of each gun.</summary>
public sealed class ConfigGunTrainMissionDetail : GConfigDataTable<GunTrainMissionDetailConfig>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(GunTrainMissionDetailConfig.gunId));

    /// <summary>Returns the number of a random trial battle; 0 if the gun has none.</summary>
    public int GetTrainMissionByGun(int gunId) => FindRecordByIndex(nameof(GunTrainMissionDetailConfig.gunId), gunId) is { } gun
        ? RandomSource.Engine.Next(gun.battleMin, gun.battleMax + 1)
        : 0;
}
