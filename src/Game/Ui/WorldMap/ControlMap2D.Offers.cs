using Morvane.Engine;
using static QProject.RecommendPackMng;

namespace QProject;

// Offers on the map besides the starter offer: the server's special offers, the payments of daily packs, and guns on sale.
public sealed partial class ControlMap2D
{
    /// <summary>Number of lost battles after which the next gun is on sale.</summary>
    const int LossesBeforeGunSale = 5;

    /// <summary>
    /// Number of special offers that have a flag for being bought. Others would be offered again after the purchase.
    /// </summary>
    const int OffersWithFlag = 2;

    /// <summary>The weakest gun that is ever on sale.</summary>
    const int FirstGunOnSale = (int)GunInfos.GUNID.M3S90;

    /// <summary>The button for the packs, visible while an offer is running out, with the time left.</summary>
    public SceneObject recommendPackBtn;
    public Label recommendPackTime;
    public Sprite recommendPackIcon;
    public Grid rightButtons;

    /// <summary>The button for the sale with an end date, while there is one.</summary>
    public SceneObject saleofPackButton;
    public Label saleoffPackTime;

    /// <summary>Seconds from showing this button until the sale opens by itself. Longer after the tutorial.</summary>
    [Runtime] public float delayToTryOpenEventPackSaleoff = 5;

    public ShowAdAtLose loseOffer;

    bool checkedDailyPack;
    RecommendPackID? nextToEnd;
    long shownOfferSecond;

    /// <summary>Called when the map is shown.</summary>
    void CheckOffers()
    {
        CheckDailyPack();
        // Offers only start after the first battles.
        if (Record.curIndexMission > (QTutorialManager.isTutorialPlay ? 2 : 1))
            CheckPromo();
        OfferTriedSkin();
        CheckRecommendPackBtn();
        loseOffer.ShowItemByLoseCount();
    }

    /// <summary>Queues the payments of daily packs, once per run.</summary>
    void CheckDailyPack()
    {
        if (!checkedDailyPack)
            foreach (var pack in DialogDailyPack.FindDuePacks())
                Queue(PopupController.POPUP_NAME.DAILYPACK, () => Screens.dialogDailyPackController.ShowMe(pack));
        checkedDailyPack = true;
    }

    /// <summary>Offers the starter pack again to a player who has just tried its skin.</summary>
    void OfferTriedSkin()
    {
        if (Game.ShowStarterPackOffer && Record.curPromo == 0 && GunTrainManager.LacksStarterSkin())
            TryOpenPromoPackDialog(TYPE.STARTER, Record.curPromo, 0);
    }

    static void Queue(PopupController.POPUP_NAME name, Action open) => PopupController.Instance?.Push(_ => open(), name,
        PopupController.POPUP_TYPE.CONTROLLER, PopupController.DISPLAY_TYPE.WORLDMAP, [], 0);

    /// <summary>Queues the server's special offers, once per run.</summary>
    void QueueSpecialOffers()
    {
        foreach (var offer in Game.recommendPackManager.GetStarterAndSpeicalOffer())
            if (offer.type != TYPE.STARTER && offer.packID < OffersWithFlag && !IsOwned(offer))
                TryOpenPromoPackDialog(offer.type, offer.packID);
    }

    /// <summary>Updates the offers while the map is visible: they end, and others follow.</summary>
    void UpdateOffers()
    {
        CheckNewPromoDelay();
        long second = Clock.LocalNow.Ticks / TimeSpan.TicksPerSecond;
        if (second == shownOfferSecond)
            return;
        shownOfferSecond = second;
        if (saleofPackButton.ActiveSelf)
            saleoffPackTime.Text = QUtil.TimeToString(SaleoffEventController.Left);
        if (nextToEnd == null)
            return;
        long remaining = GetRemainTicks(nextToEnd);
        recommendPackTime.Text = QUtil.TimeToString(remaining);
        if (remaining > 0)
            return;
        if (nextToEnd.type == TYPE.STARTER)
            EndStarterOffer();
        CheckRecommendPackBtn();
    }

    /// <summary>
    /// Called when something was bought, or when an offer has started or ended. The button shows the offer that ends
    /// first, unless the player owns all of it.
    /// </summary>
    public void CheckRecommendPackBtn()
    {
        nextToEnd = Game.recommendPackManager.GetStarterAndSpeicalOffer().Where(static offer => !IsOwned(offer)).MinBy(GetRemainTicks);
        recommendPackBtn.SetActive(nextToEnd != null);
        saleofPackButton.SetActive(SaleoffEventController.IsValidEventTime() && SaleoffEventController.isValidCountries()
            && !Record.boughtPromoPack.Contains(PaymentController.SaleOffEvent));
        rightButtons.Reposition();
        shownOfferSecond = 0;
        if (nextToEnd != null && GetShownPacks(nextToEnd) is [var first, ..] && GetConfigRecommendSet(nextToEnd.type)!.GetItems(first) is [var item, ..])
            recommendPackIcon.SpriteName = item.icon;
    }

    /// <summary>Puts the next better gun on sale for a player who loses often. The player may try it first.</summary>
    void CheckGunSale()
    {
        if (Game.countLoseToSale >= LossesBeforeGunSale)
        {
            Game.countLoseToSale = 0;
            if (Game.idGunSale == 0 || !Game.IsGunSale(Game.idGunSale))
                ShowSaleGun(FindRankForSale());
        }
        if (Game.SaleOffTrialGunId == 0 || Game.SaleOffTrialGunId == Game.idGunSale)
            return;
        if (CanBeOnSale(Game.SaleOffTrialGunId))
            QueueGunSale(Game.SaleOffTrialGunId, canTry: false);
        Game.SaleOffTrialGunId = 0;
    }

    /// <summary>Returns the strength rank of the gun that the player may want next.</summary>
    static int FindRankForSale()
    {
        var trials = GunTrainManager.instance;
        if (!trials.ShouldTrialSkinOnStarterPack())
            return trials.GetListGunCanTrial() is [var next, ..] ? GunInfos.GetStrengthRank(next) : GunInfos.mapGunIds.Count;
        trials.GetGunTrialInStarterPack();
        return GunInfos.GetStrengthRank(GunTrainManager.TrialGunIDOnStarterPack);
    }

    /// <summary>
    /// Whether a gun can be on sale. A sale costs gold; once the player can buy the gun for
    /// cash, that is less than half as expensive.
    /// </summary>
    static bool CanBeOnSale(int gun) => !Game.CheckHaveGun(gun) && !Game.IsItemUnlockWithCash(Tables.configItem.GetConfigByID(gun));

    /// <summary>
    /// Offers the weakest gun that can be on sale, from this strength rank on. If there is none, offers any gun of the shop.
    /// </summary>
    public static void ShowSaleGun(int gunindex)
    {
        foreach (int gun in GunInfos.mapGunIds.Skip(gunindex).Concat(Tables.configItem.records.Select(static gun => gun.idItem)))
            if (CanBeOnSale(gun) && GunInfos.GetStrengthRank(gun) >= GunInfos.GetStrengthRank(FirstGunOnSale)
                && gun is not ((int)GunInfos.GUNID.Sniper_AWM or (int)GunInfos.GUNID.Crossbow_001))
            {
                QueueGunSale(gun, canTry: true);
                return;
            }
    }

    static void QueueGunSale(int gun, bool canTry) => Queue(PopupController.POPUP_NAME.SALEOFFGUN, () =>
    {
        if (canTry)
            GunTrainManager.instance.CheckCreateMissionByGunSaleOff(gun);
        Screens.saleUIController.ShowSale(gun, canTry);
    });
}
