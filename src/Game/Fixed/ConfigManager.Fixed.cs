namespace QProject;

public sealed partial class ConfigManager
{
    public ConfigBattle configBattleCaseB => Load(ref _configBattleCaseB, "Config/Map/ConfigBattleUpBurningTownB");

    public ConfigNotification configDailyNotification =>
        Load(ref _configDailyNotification, "Config/Notification/DailyNotification");

    public ConfigBossOnMapByLevel configBossOnMapByLevel =>
        Load(ref _configBossOnMapByLevel, "Config/Map/ConfigBossOnMapByLevel");

    public ConfigParam? configZombieBuff => null;

    public ConfigParam? configZombieBoss1 => null;

    public ConfigParam? configVelocity => null;

    public ConfigRateGroupZombie? configRateGroupZombie => null;

    public ConfigRateCompetency? configRateCompetency => null;

    public ConfigGiftRoute? configGiftRoute => null;

    public ConfigSceneRotate configSceneRotate => Load(ref _configSceneRotate, "Config/Map/ConfigSceneRotate");

    public ConfigSwitchDirection configSwitchDirection => Load(ref _configSwitchDirection, "Config/Map/ConfigSwitchDirection");

    public ConfigDailyQuest configDailyQuest_NRU => Load(ref _configDailyQuest_NRU, "Config/Quest/ConfigDailyQuest_NRU");

    public ConfigTimingGiftFreeTime configTGFreeTime => Load(ref _configTGFreeTime, "Config/TimingGift/TimingGiftFreeTime");

    public ConfigTriggerRank configTriggerRank =>
        Load(ref _configTriggerRank, "Config/Recommend/TriggerPack/ConfigTriggerRank");

    public ConfigTriggerMission configTriggerMission =>
        Load(ref _configTriggerMission, "Config/Recommend/TriggerPack/ConfigTriggerMission");

    public ConfigWeaponSniper configItemSniper => Load(ref _configItemSniper, "Config/AllItem/ConfigWeaponSniper");
}
