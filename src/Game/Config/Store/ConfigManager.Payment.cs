namespace QProject;

// The tabs of the store: offers, their packs, and the contents of the packs.
public sealed partial class ConfigManager
{
    ConfigProduct? _configProduct;
    ConfigBasicGamePack? _configBasicGamePack;

    ConfigRecommend? _configGold;
    ConfigRecommendPack? _configGoldPack;
    ConfigRecommendPackItem? _configGoldPackItem;

    ConfigRecommend? _configGameMoney;
    ConfigRecommendPack? _configGameMoneyPack;
    ConfigRecommendPackItem? _configGameMoneyPackItem;

    ConfigRecommend? _configSupportItem;
    ConfigRecommendPack? _configSupportItemPack;
    ConfigRecommendPackItem? _configSupportItemPackItem;

    ConfigRecommend? _configSupportBoost;
    ConfigRecommendPack? _configSupportBoostPack;
    ConfigRecommendPackItem? _configSupportBoostPackItem;

    ConfigRecommend? _configSuggestionCash;
    ConfigRecommendPack? _configSuggestionCashPack;
    ConfigRecommendPackItem? _configSuggestionCashPackItem;

    public ConfigProduct configProduct => Load(ref _configProduct, "Config/Recommend/Payment/ConfigProduct");

    public ConfigBasicGamePack configBasicGamePack =>
        Load(ref _configBasicGamePack, "Config/Recommend/Payment/ConfigBasicGamePack");

    public ConfigRecommend configGold => Load(ref _configGold, "Config/Recommend/Payment/ConfigGold");

    public ConfigRecommendPack configGoldPack => Load(ref _configGoldPack, "Config/Recommend/Payment/ConfigGoldPacks");

    public ConfigRecommendPackItem configGoldPackItem =>
        Load(ref _configGoldPackItem, "Config/Recommend/Payment/ConfigGoldPacksItems");

    public ConfigRecommend configGameMoney => Load(ref _configGameMoney, "Config/Recommend/Payment/ConfigGameMoney");

    public ConfigRecommendPack configGameMoneyPack =>
        Load(ref _configGameMoneyPack, "Config/Recommend/Payment/ConfigGameMoneyPacks");

    public ConfigRecommendPackItem configGameMoneyPackItem =>
        Load(ref _configGameMoneyPackItem, "Config/Recommend/Payment/ConfigGameMoneyPacksItems");

    /// <summary>Grenades and aid kits.</summary>
    public ConfigRecommend configSupportItem => Load(ref _configSupportItem, "Config/Recommend/Payment/ConfigItem");

    public ConfigRecommendPack configSupportItemPack =>
        Load(ref _configSupportItemPack, "Config/Recommend/Payment/ConfigItemPacks");

    public ConfigRecommendPackItem configSupportItemPackItem =>
        Load(ref _configSupportItemPackItem, "Config/Recommend/Payment/ConfigItemPacksItems");

    public ConfigRecommend configSupportBoost => Load(ref _configSupportBoost, "Config/Recommend/Payment/ConfigBoost");

    public ConfigRecommendPack configSupportBoostPack =>
        Load(ref _configSupportBoostPack, "Config/Recommend/Payment/ConfigBoostPacks");

    public ConfigRecommendPackItem configSupportBoostPackItem =>
        Load(ref _configSupportBoostPackItem, "Config/Recommend/Payment/ConfigBoostPacksItems");

    /// <summary>Cash packs that depend on the player's strongest gun.</summary>
    public ConfigRecommend configSuggestionCash =>
        Load(ref _configSuggestionCash, "Config/Recommend/Payment/ConfigSuggestionCash");

    public ConfigRecommendPack configSuggestionCashPack =>
        Load(ref _configSuggestionCashPack, "Config/Recommend/Payment/ConfigSuggestionCashPacks");

    public ConfigRecommendPackItem configSuggestionCashPackItem =>
        Load(ref _configSuggestionCashPackItem, "Config/Recommend/Payment/ConfigSuggestionCashPacksItems");
}
