using System.Globalization;
using Morvane.Engine;

namespace QProject;

// The buttons of the developers' panel, which change the record and the game.
public sealed partial class FastPlay
{
    const int NewCustomer = 0, RankOfNewCustomer = 4;

    static readonly BoostItems[] resettableBoosts = [BoostItems.NeverRepair, BoostItems.DoubleGold, BoostItems.NeverReload, BoostItems.NoLimitBullet];

    bool isAutoShowInterstitialAds;

    /// <summary>
    /// Resets the record to a player of rank 4 who has never bought anything, and quits the game, which saves it.
    /// </summary>
    [Message]
    public void SetUserType()
    {
        lbUserType.Text = $"{NewCustomer}";
        Record.level = Record.levelQuestMission = RankOfNewCustomer;
        Game.ChangeUserType(Record.userType, NewCustomer);
        ResetOffers();
        ResetGuns();
        foreach (var boost in resettableBoosts)
        {
            Record.inventoryBoostItem[(int)boost] = 0;
            Game.SetValueBoostItemToTracker(boost, "D4", 0);
        }
        foreach (var boost in resettableBoosts)
            Game.BoostMonitor_Remove(boost, "FastPlay");
        Tables.UnloadStarterPackConfig();
        Tables.Init();
        Game.isGameResourceChanged = true;
        Game.DoPreApplicationQuit();
    }

    static void ResetOffers()
    {
        Record.curPromo = Tables.configRecommend_Starter.GetFirstPromoIDByUserType(NewCustomer);
        Record.curPromoRepeat = 0;
        Record.boughtPromoPack.Clear();
        Record.boughtRecommendPack.Clear();
        Record.ignoredRecommendPack.Clear();
        Record.lastTimeOpenPromoPack = Record.lastTimeWaitPromoPack = Clock.LocalNow.Ticks;
        Record.isShowingPromoPack = false;
        Record.purchasedmoney = 0;
        Record.boughtMoneyCount.Clear();
    }

    static void ResetGuns()
    {
        const int FirstGun = (int)GunInfos.GUNID.M1911, SecondGun = (int)GunInfos.GUNID.MP5;
        Record.inventory.Clear();
        Record.unlockinventory.Clear();
        Record.ammoInventory.Clear();
        foreach (var gun in Tables.configItem.Take(2))
        {
            Record.inventory[gun.idItem] = DataPlayerDefault.Default_LevelGun;
            Record.unlockinventory[gun.idItem] = Record.level;
            Record.ammoInventory[gun.idItem] = DataPlayerDefault.Default_Ammo;
        }
        Record.equipedItems.Clear();
        Record.equipedItems[DataPlayerDefault.Default_SlotEqui1] = FirstGun;
        Record.equipedItems[DataPlayerDefault.Default_SlotEqui2] = SecondGun;
        Record.gunSkinData = Game.InitDefaultGunSkin();
    }

    /// <summary>Resets the daily limits for videos.</summary>
    [Message] public void ResetRecommendDays() => AdsManager.ReSetNewDay();

    /// <summary>Shows or hides how many times the player has paid each price, in dollars.</summary>
    [Message]
    public void ShowPaymentHistory()
    {
        var page = lbPaymentHistory.Transform.Parent!.SceneObject;
        page.SetActive(!page.ActiveSelf);
        lbPaymentHistory.Text = string.Concat(Record.boughtMoneyCount.GroupBy(static cents => cents)
            .Select(static price => string.Create(CultureInfo.InvariantCulture, $"{price.Key / 100m}$ X {price.Count()}\n")));
    }

    [Message]
    public void ChangeLanguage()
    {
        var next = (Country_Use_Lang)(Record.langUse + 1);
        Game.ChangeLang(next > Country_Use_Lang.TUR ? Country_Use_Lang.US : next);
        Game.RefreshAllLabelInGuiManager();
        lbLanguage.Text = QUtil.GetNameCountryByCode(Record.countryCode ?? "");
    }

    [Message]
    public void ResetCasinoGoldCost()
    {
        Record.playGoldSpinTime = 0;
        Game.isGameResourceChanged = true;
    }

    [Message]
    public void ResetFriendInvite()
    {
        Game.SetInvitedFriends("");
        Game.isGameResourceChanged = true;
    }

    [Message]
    public void ResetAchievement()
    {
        Game.gamecenterMng.OrNull()?.ResetAchievements();
        Game.ShowNotify("The game service takes no achievement back");
    }

    [Message] public void NextCountryDirectBilling() => Game.ShowNotify("No country has a way of paying of its own");

    /// <summary>Shows an ad at every other press, starting with the first.</summary>
    [Message]
    public void RequestInterstitialAds()
    {
        isAutoShowInterstitialAds = !isAutoShowInterstitialAds;
        if (isAutoShowInterstitialAds)
            AdsManager.instance.ShowStaticInterstitialAd("");
    }

    [Message] public void TestAskingTime() => Game.TestAskingTime();

    [Message] public void ShowAllAdsNetWork() => Game.ShowNotify("No ad network is connected");

    /// <summary>Despite its name, resets the daily limits and tickets of the crossbow trial.</summary>
    [Message]
    public void ShowRatingGame() => QMessageBox.instance.ShowNotice("Cheat reset new-day crossbow event", EventGunTrial.MonkeyEventResetDaily);

    [Message]
    public void AutoPlayClick()
    {
        var autoPlay = Game.autoPlay;
        autoPlay.isAutoPlayBattle = autoPlay.isAutoProcessMission = !autoPlay.isAutoProcessMission;
        lbAutoPlayStatus.Text = autoPlay.isAutoProcessMission ? "ON" : "OFF";
        if (!autoPlay.isAutoProcessMission)
            return;
        autoPlay.CheckNewAction();
        ShowHide();
    }

    /// <summary>
    /// Deletes all saved data, and disables saving until the game ends. The next start is that of a new player.
    /// </summary>
    [Message]
    public void ClearAllData()
    {
        Game.isDataLoadOK = false;
        Preferences.DeleteAll();
        Preferences.Save();
    }

    [Message] public void SniperMap() => StartSniperMission(6);

    [Message] public void SniperMap2() => StartSniperMission(7);

    void StartSniperMission(int mission)
    {
        lbInput.Text = $"{mission}";
        Record.CurMissionSniper = mission;
        GuiManager.FindMap()?.OpenSniper();
    }
}
