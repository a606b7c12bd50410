using System.Diagnostics.CodeAnalysis;

namespace QProject;

public sealed partial class ConfigManager
{
    ConfigMission? _configMission;
    ConfigMission? _configMissionV2;
    ConfigMission? _configMissionSniper;
    ConfigMission? _configEndlessMission;
    ConfigMission? _configARMission;
    ConfigMission? _configMissionCrossbowTrialZombie;
    ConfigMissionEndlessBiasHealth? _configEndlessMissionBiasHealth;
    ConfigMissionARBiasHealth? _configARMissionBiasHealth;
    ConfigEndlessReward? _configEndlessReward;
    ConfigEndlessRewardRandom? _configEndlessRewardRandom;
    ConfigEndlessRewardRandom? _configEndlessRewardRandomOpt2;
    ConfigCombo? _configCombo;
    ConfigBossOnMapByLevel? _configBossOnMapByLevel;

    public ConfigMission configMission => Load(ref _configMission, "Config/Map/ConfigMission");

    /// <summary>Missions whose zombies spawn on a schedule.</summary>
    public ConfigMission configMissionV2 => Load(ref _configMissionV2, "Config/Map/ConfigMission2");

    public ConfigMission configMissionSniper => Load(ref _configMissionSniper, "Config/Map/ConfigMissionSniper");

    public ConfigMission configEndlessMission => Load(ref _configEndlessMission, "Config/Map/ConfigMissionEndless");

    public ConfigMission configARMission => Load(ref _configARMission, "Config/Map/ConfigMissionAR");

    [AllowNull]
    public ConfigMission configMissionCrossbowTrialZombie
    {
        get => Load(ref _configMissionCrossbowTrialZombie, "Config/CroosbowMission/ConfigMissionCrossbowTrialZombie");
        set => _configMissionCrossbowTrialZombie = value;
    }

    public ConfigMissionEndlessBiasHealth configEndlessMissionBiasHealth =>
        Load(ref _configEndlessMissionBiasHealth, "Config/Map/ConfigMissionEndlessBiasHealth");

    public ConfigMissionARBiasHealth configARMissionBiasHealth =>
        Load(ref _configARMissionBiasHealth, "Config/Map/ConfigMissionARBiasHealth");

    public ConfigEndlessReward configEndlessReward => Load(ref _configEndlessReward, "Config/Map/ConfigMissionEndlessReward");

    public ConfigEndlessRewardRandom configEndlessRewardRandom =>
        Load(ref _configEndlessRewardRandom, "Config/Map/ConfigMissionEndlessRewardRandom");

    public ConfigEndlessRewardRandom configEndlessRewardRandomOpt2 =>
        Load(ref _configEndlessRewardRandomOpt2, "Config/Map/ConfigMissionEndlessRewardRandomOpt2");

    public ConfigCombo configCombo => Load(ref _configCombo, "Config/ConfigCombo");
}
