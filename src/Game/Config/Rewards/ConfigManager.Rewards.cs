namespace QProject;

public sealed partial class ConfigManager
{
    ConfigGiftReward? _configGiftReward;
    ConfigGiftReward? _configGiftRewardHome;
    ConfigLuckyMissionGift? _configLuckyMissionGift;
    ConfigTimingGiftItem? _configTGItem;
    ConfigTimingGiftBonusRule? _configTGBonusRule;
    ConfigTimingGiftFreeTime? _configTGFreeTime;
    ConfigDailyBonus? _configDailyBonus;
    ConfigLootBox? _configLootBox;

    public ConfigGiftReward configGiftReward => Load(ref _configGiftReward, "Config/Map/ConfigGiftReward");

    public ConfigGiftReward configGiftRewardHome => Load(ref _configGiftRewardHome, "Config/Map/ConfigGiftRewardHome");

    public ConfigLuckyMissionGift configLuckyMissionGift =>
        Load(ref _configLuckyMissionGift, "Config/Map/ConfigLuckyMissionGift");

    // The gift machine

    public ConfigTimingGiftItem configTGItem => Load(ref _configTGItem, "Config/TimingGift/TimingGiftItems");

    public ConfigTimingGiftBonusRule configTGBonusRule => Load(ref _configTGBonusRule, "Config/TimingGift/TimingGiftBonusRulev2");

    public ConfigDailyBonus configDailyBonus => Load(ref _configDailyBonus, "Config/DailyBonus/ConfigDailyBonus");

    public ConfigLootBox configLootBox => Load(ref _configLootBox, "Config/LootBox/LootBox");
}
