namespace QProject;

// The starter offers, for players who have not paid yet (FUser) and for those who have (PUser).
public sealed partial class ConfigManager
{
    ConfigRecommend? _configRecommend_Starter_FUser;
    ConfigRecommendPack? _configRecommendPack_Starter_FUser;
    ConfigRecommendPackItem? _configRecommendPackItem_Starter_FUser;
    ConfigPromoRule? _configPromoRule_FUser;

    ConfigRecommend? _configRecommend_Starter_PUser;
    ConfigRecommendPack? _configRecommendPack_Starter_PUser;
    ConfigRecommendPackItem? _configRecommendPackItem_Starter_PUser;
    ConfigPromoRule? _configPromoRule_PUser;

    public ConfigRecommend configRecommend_Starter_FUser =>
        Load(ref _configRecommend_Starter_FUser, "Config/Recommend/StarterPack_v2/ConfigPromoV2FUser");

    public ConfigRecommendPack configRecommendPack_Starter_FUser =>
        Load(ref _configRecommendPack_Starter_FUser, "Config/Recommend/StarterPack_v2/ConfigPromoV2FUserPacks");

    public ConfigRecommendPackItem configRecommendPackItem_Starter_FUser =>
        Load(ref _configRecommendPackItem_Starter_FUser, "Config/Recommend/StarterPack_v2/ConfigPromoV2FUserPacksItems");

    public ConfigPromoRule configPromoRule_FUser =>
        Load(ref _configPromoRule_FUser, "Config/Recommend/StarterPack_v2/ConfigRomoRuleFUser");

    public ConfigRecommend configRecommend_Starter_PUser =>
        Load(ref _configRecommend_Starter_PUser, "Config/Recommend/StarterPack_v2/ConfigPromoV2PUser");

    public ConfigRecommendPack configRecommendPack_Starter_PUser =>
        Load(ref _configRecommendPack_Starter_PUser, "Config/Recommend/StarterPack_v2/ConfigPromoV2PUserPacks");

    public ConfigRecommendPackItem configRecommendPackItem_Starter_PUser =>
        Load(ref _configRecommendPackItem_Starter_PUser, "Config/Recommend/StarterPack_v2/ConfigPromoV2PUserPacksItems");

    public ConfigPromoRule configPromoRule_PUser =>
        Load(ref _configPromoRule_PUser, "Config/Recommend/StarterPack_v2/ConfigRomoRulePUser");

    /// <summary>
    /// Whether the player has paid before, and therefore gets other offers. Test accounts get the offers of new players.
    /// </summary>
    static bool IsPayingUser =>
        Game is { isAccountAllowCheat: false } system && system.userData.userType != 0;

    public ConfigRecommend configRecommend_Starter =>
        IsPayingUser ? configRecommend_Starter_PUser : configRecommend_Starter_FUser;

    public ConfigRecommendPack configRecommendPack_Starter =>
        IsPayingUser ? configRecommendPack_Starter_PUser : configRecommendPack_Starter_FUser;

    public ConfigRecommendPackItem configRecommendPackItem_Starter =>
        IsPayingUser ? configRecommendPackItem_Starter_PUser : configRecommendPackItem_Starter_FUser;

    public ConfigPromoRule configPromoRule => IsPayingUser ? configPromoRule_PUser : configPromoRule_FUser;
}
