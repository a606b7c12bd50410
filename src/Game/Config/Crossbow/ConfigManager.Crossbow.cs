using System.Diagnostics.CodeAnalysis;

namespace QProject;

// The crossbow event. A table that is set to null is loaded again at the next access.
public sealed partial class ConfigManager
{
    ConfigCrossbowMission? _configMissionCrossbowTrialTarget;
    ConfigCrossbowMission? _configMissionCrossbowTrialBullseye;
    ConfigCrossbowObject? _configCrossbowObject;
    ConfigCrossbowZombieScore? _configCrossbowZombieScore;
    CrossbowBullseyeRewardInfo? _configCrossbowBullseyeRewardInfo;

    [AllowNull]
    public ConfigCrossbowMission configMissionCrossbowTrialTarget
    {
        get => Load(ref _configMissionCrossbowTrialTarget, "Config/CroosbowMission/ConfigMissionCrossbowTrialTarget");
        set => _configMissionCrossbowTrialTarget = value;
    }

    [AllowNull]
    public ConfigCrossbowMission configMissionCrossbowTrialBullseye
    {
        get => Load(ref _configMissionCrossbowTrialBullseye, "Config/CroosbowMission/ConfigMissionCrossbowTrialBullseye");
        set => _configMissionCrossbowTrialBullseye = value;
    }

    [AllowNull]
    public ConfigCrossbowObject configCrossbowObject
    {
        get => Load(ref _configCrossbowObject, "Config/CroosbowMission/CrossbowObject");
        set => _configCrossbowObject = value;
    }

    [AllowNull]
    public ConfigCrossbowZombieScore configCrossbowZombieScore
    {
        get => Load(ref _configCrossbowZombieScore, "Config/CroosbowMission/CrossbowZombieScore");
        set => _configCrossbowZombieScore = value;
    }

    [AllowNull]
    public CrossbowBullseyeRewardInfo configCrossbowBullseyeRewardInfo
    {
        get => Load(ref _configCrossbowBullseyeRewardInfo, "Config/CroosbowMission/CrossbowBullseyeRewardInfo");
        set => _configCrossbowBullseyeRewardInfo = value;
    }
}
