using System.Diagnostics.CodeAnalysis;

namespace QProject;

public sealed partial class ConfigManager
{
    ConfigRecommend? _configRecommend_Trigger;
    ConfigRecommendPack? _configRecommendPack_Trigger;
    ConfigRecommendPackItem? _configRecommendPackItem_Trigger;

    ConfigTriggerRank? _configTriggerRank;
    ConfigTriggerMission? _configTriggerMission;

    ConfigRecommend? _configRecommend_Permanent;
    ConfigRecommendPack? _configRecommendPack_Permanent;
    ConfigRecommendPackItem? _configRecommendPackItem_Permanent;

    ConfigRecommend? _configRecommend_Challenge;
    ConfigRecommendPack? _configRecommendPack_Challenge;
    ConfigRecommendPackItem? _configRecommendPackItem_Challenge;

    ConfigRecommend? _configSelling;
    ConfigRecommendPack? _configSellingPack;
    ConfigRecommendPackItem? _configSellingPackItem;

    ConfigRecommend? _configPiggyBank;
    ConfigRecommendPack? _configPiggyBankPack;
    ConfigRecommendPackItem? _configPiggyBankPackItem;

    ConfigPiggyBankInfo? _configPiggyBankInfo;
    ConfigFirstPurchaseItem? _configFirstPurchaseItem;

    public ConfigRecommend configRecommend_Trigger =>
        Load(ref _configRecommend_Trigger, "Config/Recommend/TriggerPack/ConfigTrigger");

    public ConfigRecommendPack configRecommendPack_Trigger =>
        Load(ref _configRecommendPack_Trigger, "Config/Recommend/TriggerPack/ConfigTriggerPacks");

    public ConfigRecommendPackItem configRecommendPackItem_Trigger =>
        Load(ref _configRecommendPackItem_Trigger, "Config/Recommend/TriggerPack/ConfigTriggerPacksItems");

    public ConfigRecommend configRecommend_Permanent =>
        Load(ref _configRecommend_Permanent, "Config/Recommend/PermanentPack/ConfigPermanent4_15");

    public ConfigRecommendPack configRecommendPack_Permanent =>
        Load(ref _configRecommendPack_Permanent, "Config/Recommend/PermanentPack/ConfigPermanentPacks4_15");

    public ConfigRecommendPackItem configRecommendPackItem_Permanent =>
        Load(ref _configRecommendPackItem_Permanent, "Config/Recommend/PermanentPack/ConfigPermanentPacksItems4_15");

    public ConfigRecommend configRecommend_Challenge =>
        Load(ref _configRecommend_Challenge, "Config/Recommend/ChallengePack/ConfigChallenge");

    public ConfigRecommendPack configRecommendPack_Challenge =>
        Load(ref _configRecommendPack_Challenge, "Config/Recommend/ChallengePack/ConfigChallengePacks");

    public ConfigRecommendPackItem configRecommendPackItem_Challenge =>
        Load(ref _configRecommendPackItem_Challenge, "Config/Recommend/ChallengePack/ConfigChallengePacksItems");

    [AllowNull]
    public ConfigRecommend configSelling
    {
        get => Load(ref _configSelling, "Config/Recommend/StaticSelling/ConfigSelling");
        set => _configSelling = value;
    }

    [AllowNull]
    public ConfigRecommendPack configSellingPack
    {
        get => Load(ref _configSellingPack, "Config/Recommend/StaticSelling/ConfigSellingPacks");
        set => _configSellingPack = value;
    }

    [AllowNull]
    public ConfigRecommendPackItem configSellingPackItem
    {
        get => Load(ref _configSellingPackItem, "Config/Recommend/StaticSelling/ConfigSellingPacksItems");
        set => _configSellingPackItem = value;
    }

    public ConfigRecommend configPiggyBank => Load(ref _configPiggyBank, "Config/Recommend/PiggyBank/ConfigPiggyBank");

    public ConfigRecommendPack configPiggyBankPack =>
        Load(ref _configPiggyBankPack, "Config/Recommend/PiggyBank/ConfigPiggyBankPacks");

    public ConfigRecommendPackItem configPiggyBankPackItem =>
        Load(ref _configPiggyBankPackItem, "Config/Recommend/PiggyBank/ConfigPiggyBankPacksItems");

    public ConfigPiggyBankInfo configPiggyBankInfo =>
        Load(ref _configPiggyBankInfo, "Config/PiggyBank/ConfigPiggyBankInfo");

    public ConfigFirstPurchaseItem configFirstPurchaseItem =>
        Load(ref _configFirstPurchaseItem, "Config/PromoPack/ConfigFirstPurchaseItems");
}
