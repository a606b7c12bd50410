using Morvane.Engine;
using static QProject.RecommendPackMng;

namespace QProject;

/// <summary>What the map offers besides the starter offer: the server's special offers, the day's payments, guns that are on sale.</summary>
public sealed partial class ControlMap2D
{
    /// <summary>After so many lost battles the gun that comes next is cheaper.</summary>
    const int LossesBeforeGunSale = 5;

    /// <summary>So many packs of a special offer are marked when they are bought. Others would come for ever.</summary>
    const int MarkedOffers = 2;

    /// <summary>The weakest gun that is ever on sale.</summary>
    const int FirstGunOnSale = (int)GunInfos.GUNID.M3S90;

    /// <summary>Leads to the packs as long as some of them run out, and says when.</summary>
    public SceneObject recommendPackBtn;
    public Label recommendPackTime;
    public Sprite recommendPackIcon;
    public Grid rightButtons;

    /// <summary>Leads to the sale with an end date, while there is one.</summary>
    public SceneObject saleofPackButton;
    public Label saleoffPackTime;

    public ShowAdAtLose loseOffer;

    bool checkedDailyPack;
    RecommendPackID? nextToEnd;
    long shownOfferSecond;

    /// <summary>The map shows.</summary>
    void CheckOffers()
    {
        CheckDailyPack();
        // The first battles belong to the player.
        if (Record.curIndexMission > (QTutorialManager.isTutorialPlay ? 2 : 1))
            CheckPromo();
        OfferTriedSkin();
        CheckRecommendPackBtn();
        loseOffer.ShowItemByLoseCount();
    }

    /// <summary>Once a run the packs that pay something each day do so.</summary>
    void CheckDailyPack()
    {
        if (!checkedDailyPack)
            foreach (var pack in DialogDailyPack.FindDue())
                Queue(PopupController.POPUP_NAME.DAILYPACK, () => Screens.dialogDailyPackController.ShowMe(pack));
        checkedDailyPack = true;
    }

    /// <summary>Whoever has just tried the skin of the starter pack sees the pack again.</summary>
    void OfferTriedSkin()
    {
        if (Game.ShowStarterPackOffer && Record.curPromo == 0 && GunTrainManager.LacksStarterSkin())
            TryOpenPromoPackDialog(TYPE.STARTER, Record.curPromo, 0);
    }

    static void Queue(PopupController.POPUP_NAME name, Action open) => PopupController.Instance?.Push(_ => open(), name,
        PopupController.POPUP_TYPE.CONTROLLER, PopupController.DISPLAY_TYPE.WORLDMAP, [], 0);

    /// <summary>Once a run: the server's special offers, each with its small and its normal pack.</summary>
    void QueueSpecialOffers()
    {
        foreach (var offer in Game.recommendPackManager.GetStarterAndSpeicalOffer())
            if (offer.type != TYPE.STARTER && offer.packID < MarkedOffers && !IsOwned(offer))
                TryOpenPromoPackDialog(offer.type, offer.packID);
    }

    /// <summary>While the map shows, offers run out and follow each other.</summary>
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
        long left = GetRemainTicks(nextToEnd);
        recommendPackTime.Text = QUtil.TimeToString(left);
        if (left > 0)
            return;
        if (nextToEnd.type == TYPE.STARTER)
            EndStarterOffer();
        CheckRecommendPackBtn();
    }

    /// <summary>Something was bought, has begun or is over: the button shows the offer that ends first, unless the player has all of it.</summary>
    public void CheckRecommendPackBtn()
    {
        nextToEnd = Game.recommendPackManager.GetStarterAndSpeicalOffer().Where(static offer => !IsOwned(offer)).MinBy(GetRemainTicks);
        recommendPackBtn.SetActive(nextToEnd != null);
        saleofPackButton.SetActive(SaleoffEventController.IsValidEventTime() && SaleoffEventController.isValidCountries()
            && !Record.boughtPromoPack.Contains(PaymentController.SaleOffEvent));
        rightButtons.Reposition();
        shownOfferSecond = 0;
        if (nextToEnd != null && GetShownPacks(nextToEnd) is [var first, ..] && GetConfigRecommendSet(nextToEnd.type)!.ItemsOf(first) is [var thing, ..])
            recommendPackIcon.SpriteName = thing.icon;
    }

    /// <summary>Whoever loses often gets the next better gun for less, and may try it first.</summary>
    void CheckGunSale()
    {
        if (Game.countLoseToSale >= LossesBeforeGunSale)
        {
            Game.countLoseToSale = 0;
            if (Game.idGunSale == 0 || !Game.IsGunSale(Game.idGunSale))
                ShowSaleGun(FindPlaceForSale());
        }
        if (Game.SaleOffTrialGunId == 0 || Game.SaleOffTrialGunId == Game.idGunSale)
            return;
        if (CanBeOnSale(Game.SaleOffTrialGunId))
            QueueGunSale(Game.SaleOffTrialGunId, canTry: false);
        Game.SaleOffTrialGunId = 0;
    }

    /// <summary>Where the gun stands in their order that the player could want next.</summary>
    static int FindPlaceForSale()
    {
        var trials = GunTrainManager.instance;
        if (!trials.ShouldTrialSkinOnStarterPack())
            return trials.GetListGunCanTrial() is [var next, ..] ? GunInfos.PlaceOf(next) : GunInfos.mapGunIds.Count;
        trials.GetGunTrialInStarterPack();
        return GunInfos.PlaceOf(GunTrainManager.TrialGunIDOnStarterPack);
    }

    /// <summary>A sale is for gold. From the rank on at which the gun can be had for cash, that is less than half as dear.</summary>
    static bool CanBeOnSale(int gun) => !Game.CheckHaveGun(gun) && !Game.IsItemUnlockWithCash(Tables.configItem.GetConfigByID(gun));

    /// <summary>Offers the first gun from this place of their order on that can be on sale; behind the last one any of the shop.</summary>
    public static void ShowSaleGun(int gunindex)
    {
        foreach (int gun in GunInfos.mapGunIds.Skip(gunindex).Concat(Tables.configItem.records.Select(static gun => gun.idItem)))
            if (CanBeOnSale(gun) && GunInfos.PlaceOf(gun) >= GunInfos.PlaceOf(FirstGunOnSale)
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
