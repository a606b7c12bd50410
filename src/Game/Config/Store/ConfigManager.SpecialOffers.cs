namespace QProject;

// Special offers. Two sets can be on sale at the same time, one of each form. The numbered sets and those for free and paying
// players are all the sets that the first form can use.
public sealed partial class ConfigManager
{
    const string SpecialOffersFolder = "Config/Recommend/EventPack/";

    ConfigRecommend? _configRecommend_SpecialOffers;
    ConfigRecommendPack? _configRecommendPack_SpecialOffers;
    ConfigRecommendPackItem? _configRecommendPackItem_SpecialOffers;
    ConfigRecommend? _configRecommend_SpecialOffersForm2;
    ConfigRecommendPack? _configRecommendPack_SpecialOffersForm2;
    ConfigRecommendPackItem? _configRecommendPackItem_SpecialOffersForm2;

    ConfigRecommend? _configRecommend_SpecialOffers00;
    ConfigRecommendPack? _configRecommendPack_SpecialOffers00;
    ConfigRecommendPackItem? _configRecommendPackItem_SpecialOffers00;

    ConfigRecommend? _configRecommend_SpecialOffers01;
    ConfigRecommendPack? _configRecommendPack_SpecialOffers01;
    ConfigRecommendPackItem? _configRecommendPackItem_SpecialOffers01;

    ConfigRecommend? _configRecommend_SpecialOffers02;
    ConfigRecommendPack? _configRecommendPack_SpecialOffers02;
    ConfigRecommendPackItem? _configRecommendPackItem_SpecialOffers02;

    ConfigRecommend? _configRecommend_SpecialOffers03;
    ConfigRecommendPack? _configRecommendPack_SpecialOffers03;
    ConfigRecommendPackItem? _configRecommendPackItem_SpecialOffers03;

    ConfigRecommend? _configRecommend_SpecialOffers04;
    ConfigRecommendPack? _configRecommendPack_SpecialOffers04;
    ConfigRecommendPackItem? _configRecommendPackItem_SpecialOffers04;

    ConfigRecommend? _configRecommend_SpecialOffers05;
    ConfigRecommendPack? _configRecommendPack_SpecialOffers05;
    ConfigRecommendPackItem? _configRecommendPackItem_SpecialOffers05;

    ConfigRecommend? _configRecommend_SpecialOffersFree;
    ConfigRecommendPack? _configRecommendPack_SpecialOffersFree;
    ConfigRecommendPackItem? _configRecommendPackItem_SpecialOffersFree;

    ConfigRecommend? _configRecommend_SpecialOffersPaid;
    ConfigRecommendPack? _configRecommendPack_SpecialOffersPaid;
    ConfigRecommendPackItem? _configRecommendPackItem_SpecialOffersPaid;

    public ConfigRecommend configRecommend_SpecialOffers =>
        Load(ref _configRecommend_SpecialOffers, SpecialOffersFolder + "ConfigSpecialOffer");

    public ConfigRecommendPack configRecommendPack_SpecialOffers =>
        Load(ref _configRecommendPack_SpecialOffers, SpecialOffersFolder + "ConfigSpecialOfferPacks");

    public ConfigRecommendPackItem configRecommendPackItem_SpecialOffers =>
        Load(ref _configRecommendPackItem_SpecialOffers, SpecialOffersFolder + "ConfigSpecialOfferPacksItems");

    public ConfigRecommend configRecommend_SpecialOffersForm2 =>
        Load(ref _configRecommend_SpecialOffersForm2, SpecialOffersFolder + "Form2ConfigSpecialOffer");

    public ConfigRecommendPack configRecommendPack_SpecialOffersForm2 =>
        Load(ref _configRecommendPack_SpecialOffersForm2, SpecialOffersFolder + "Form2ConfigSpecialOfferPacks");

    public ConfigRecommendPackItem configRecommendPackItem_SpecialOffersForm2 =>
        Load(ref _configRecommendPackItem_SpecialOffersForm2, SpecialOffersFolder + "Form2ConfigSpecialOfferPacksItems");

    /// <summary>
    /// Loads the set that the server has scheduled: one of five, or one that depends on whether the player has paid.
    /// </summary>
    public void ReloadSpecialOfferConfigBySchedule()
    {
        if (Server.specialOfferForm != 1)
            return;
        if (Server.specialOfferPackId is >= 1 and <= 5)
            LoadSpecialOfferSet($"Loop{Server.specialOfferPackId}_");
        else if (Server.specialOfferPackId == 0 && Server.isSplitUserSegment)
            LoadSpecialOfferSet(Record.purchasedmoney > 0 ? "PaidUser_" : "FreeUser_");
    }

    public void ReloadSpecialOfferConfigForm2()
    {
        UnLoadConfigsInList(
        [
            nameof(_configRecommend_SpecialOffersForm2), nameof(_configRecommendPack_SpecialOffersForm2),
            nameof(_configRecommendPackItem_SpecialOffersForm2),
        ]);
        LoadSpecialOffers();
    }

    /// <summary>Loads the missing tables of the two current sets.</summary>
    void LoadSpecialOffers()
    {
        _ = (configRecommendPack_SpecialOffers, configRecommendPackItem_SpecialOffers, configRecommend_SpecialOffers);
        _ = (configRecommendPack_SpecialOffersForm2, configRecommendPackItem_SpecialOffersForm2);
        _ = configRecommend_SpecialOffersForm2;
    }

    void UnloadSpecialOffers() =>
        (_configRecommendPack_SpecialOffers, _configRecommendPackItem_SpecialOffers, _configRecommend_SpecialOffers) =
            (null, null, null);

    void LoadSpecialOfferSet(string prefix)
    {
        UnloadSpecialOffers();
        Load(ref _configRecommendPack_SpecialOffers, $"{SpecialOffersFolder}{prefix}ConfigSpecialOfferPacks");
        Load(ref _configRecommendPackItem_SpecialOffers, $"{SpecialOffersFolder}{prefix}ConfigSpecialOfferPacksItems");
        Load(ref _configRecommend_SpecialOffers, $"{SpecialOffersFolder}{prefix}ConfigSpecialOffer");
    }

    public ConfigRecommend configRecommend_SpecialOffers00 =>
        Load(ref _configRecommend_SpecialOffers00, SpecialOffersFolder + "ConfigSpecialOffer");

    public ConfigRecommendPack configRecommendPack_SpecialOffers00 =>
        Load(ref _configRecommendPack_SpecialOffers00, SpecialOffersFolder + "ConfigSpecialOfferPacks");

    public ConfigRecommendPackItem configRecommendPackItem_SpecialOffers00 =>
        Load(ref _configRecommendPackItem_SpecialOffers00, SpecialOffersFolder + "ConfigSpecialOfferPacksItems");

    public ConfigRecommend configRecommend_SpecialOffers01 =>
        Load(ref _configRecommend_SpecialOffers01, SpecialOffersFolder + "Loop1_ConfigSpecialOffer");

    public ConfigRecommendPack configRecommendPack_SpecialOffers01 =>
        Load(ref _configRecommendPack_SpecialOffers01, SpecialOffersFolder + "Loop1_ConfigSpecialOfferPacks");

    public ConfigRecommendPackItem configRecommendPackItem_SpecialOffers01 =>
        Load(ref _configRecommendPackItem_SpecialOffers01, SpecialOffersFolder + "Loop1_ConfigSpecialOfferPacksItems");

    public ConfigRecommend configRecommend_SpecialOffers02 =>
        Load(ref _configRecommend_SpecialOffers02, SpecialOffersFolder + "Loop2_ConfigSpecialOffer");

    public ConfigRecommendPack configRecommendPack_SpecialOffers02 =>
        Load(ref _configRecommendPack_SpecialOffers02, SpecialOffersFolder + "Loop2_ConfigSpecialOfferPacks");

    public ConfigRecommendPackItem configRecommendPackItem_SpecialOffers02 =>
        Load(ref _configRecommendPackItem_SpecialOffers02, SpecialOffersFolder + "Loop2_ConfigSpecialOfferPacksItems");

    public ConfigRecommend configRecommend_SpecialOffers03 =>
        Load(ref _configRecommend_SpecialOffers03, SpecialOffersFolder + "Loop3_ConfigSpecialOffer");

    public ConfigRecommendPack configRecommendPack_SpecialOffers03 =>
        Load(ref _configRecommendPack_SpecialOffers03, SpecialOffersFolder + "Loop3_ConfigSpecialOfferPacks");

    public ConfigRecommendPackItem configRecommendPackItem_SpecialOffers03 =>
        Load(ref _configRecommendPackItem_SpecialOffers03, SpecialOffersFolder + "Loop3_ConfigSpecialOfferPacksItems");

    public ConfigRecommend configRecommend_SpecialOffers04 =>
        Load(ref _configRecommend_SpecialOffers04, SpecialOffersFolder + "Loop4_ConfigSpecialOffer");

    public ConfigRecommendPack configRecommendPack_SpecialOffers04 =>
        Load(ref _configRecommendPack_SpecialOffers04, SpecialOffersFolder + "Loop4_ConfigSpecialOfferPacks");

    public ConfigRecommendPackItem configRecommendPackItem_SpecialOffers04 =>
        Load(ref _configRecommendPackItem_SpecialOffers04, SpecialOffersFolder + "Loop4_ConfigSpecialOfferPacksItems");

    public ConfigRecommend configRecommend_SpecialOffers05 =>
        Load(ref _configRecommend_SpecialOffers05, SpecialOffersFolder + "Loop5_ConfigSpecialOffer");

    public ConfigRecommendPack configRecommendPack_SpecialOffers05 =>
        Load(ref _configRecommendPack_SpecialOffers05, SpecialOffersFolder + "Loop5_ConfigSpecialOfferPacks");

    public ConfigRecommendPackItem configRecommendPackItem_SpecialOffers05 =>
        Load(ref _configRecommendPackItem_SpecialOffers05, SpecialOffersFolder + "Loop5_ConfigSpecialOfferPacksItems");

    public ConfigRecommend configRecommend_SpecialOffersFree =>
        Load(ref _configRecommend_SpecialOffersFree, SpecialOffersFolder + "FreeUser_ConfigSpecialOffer");

    public ConfigRecommendPack configRecommendPack_SpecialOffersFree =>
        Load(ref _configRecommendPack_SpecialOffersFree, SpecialOffersFolder + "FreeUser_ConfigSpecialOfferPacks");

    public ConfigRecommendPackItem configRecommendPackItem_SpecialOffersFree =>
        Load(ref _configRecommendPackItem_SpecialOffersFree, SpecialOffersFolder + "FreeUser_ConfigSpecialOfferPacksItems");

    public ConfigRecommend configRecommend_SpecialOffersPaid =>
        Load(ref _configRecommend_SpecialOffersPaid, SpecialOffersFolder + "PaidUser_ConfigSpecialOffer");

    public ConfigRecommendPack configRecommendPack_SpecialOffersPaid =>
        Load(ref _configRecommendPack_SpecialOffersPaid, SpecialOffersFolder + "PaidUser_ConfigSpecialOfferPacks");

    public ConfigRecommendPackItem configRecommendPackItem_SpecialOffersPaid =>
        Load(ref _configRecommendPackItem_SpecialOffersPaid, SpecialOffersFolder + "PaidUser_ConfigSpecialOfferPacksItems");
}
