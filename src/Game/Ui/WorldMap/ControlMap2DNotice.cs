using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>News on a button of the map. What they are about, the name of the button says.</summary>
public sealed class ControlMap2DNotice : Component
{
    public Badge label;

    protected override void OnCreated()
    {
        Game.DoneToLoadGameData += DetectNotificationShow;
        Game.idGunSaleChange += DetectNotificationShow;
        Game.QuestComplete += DetectNotificationShow;
        Game.CheckPromoNotification += DetectNotificationShow;
        Game.idBoostSaleChange += DetectNotificationShow;
        Game.UnlockDailyQuest += DetectNotificationShow;
        Game.ResetDailyQuest += DetectNotificationShow;
        Game.AchievementComplete += DetectNotificationShow;
        Game.InventoryBoostItemChange += DetectNotificationShow;
        Game.LazyEventTokensChange += DetectNotificationShow;
        DetectNotificationShow();
    }

    protected override void OnRemoved()
    {
        if (!QSystem.IsInstanceValid())
            return;
        Game.DoneToLoadGameData -= DetectNotificationShow;
        Game.idGunSaleChange -= DetectNotificationShow;
        Game.QuestComplete -= DetectNotificationShow;
        Game.CheckPromoNotification -= DetectNotificationShow;
        Game.idBoostSaleChange -= DetectNotificationShow;
        Game.UnlockDailyQuest -= DetectNotificationShow;
        Game.ResetDailyQuest -= DetectNotificationShow;
        Game.AchievementComplete -= DetectNotificationShow;
        Game.InventoryBoostItemChange -= DetectNotificationShow;
        Game.LazyEventTokensChange -= DetectNotificationShow;
    }

    // A boost may stop being cheaper while the player looks at the map.
    protected override void OnFrame()
    {
        if (Record.idBoostSale != (int)BoostItems.None && BoostSaleUI.SecondsLeft <= 0)
            Game.idBoostSale = (int)BoostItems.None;
    }

    void DetectNotificationShow()
    {
        if (Transform.Parent is not { } button)
            return;
        switch (button.Name)
        {
            case "Weapon": label.Text = GunNews(); break;
            case "Store": label.Text = StoreNews(); break;
            case "Quest": label.Text = QuestNews(); break;
            case "Halloween": label.Text = HasEvent ? Number(LiveEvents.NumOfRewardAvailable()) : ""; break;
            case "6btnAchievement": label.Text = AchievementNews(); break;
            case "InfiniteBullets": ShowPlaysLeft(button.SceneObject, BoostItems.NoLimitBullet); break;
            case "NoReload": ShowPlaysLeft(button.SceneObject, BoostItems.NeverReload); break;
            case "Unbreakable": ShowPlaysLeft(button.SceneObject, BoostItems.NeverRepair); break;
            case "DoubleCash": ShowPlaysLeft(button.SceneObject, BoostItems.DoubleGold); break;
        }
    }

    static bool HasEvent => Game.lazyEventController.OrNull()?.isValidEventTimeAndDownloadDone() == true;

    /// <summary>A gun is cheaper that the player has not got.</summary>
    internal static string GunNews() => Game.idGunSale != 0 && !Game.CheckHaveGun(Game.idGunSale) ? QUtil.GetString(TextId.Sale) : "";

    internal static string AchievementNews() => Number(QAchievementManager.CountReady());

    /// <summary>A boost is cheaper of which the player has none, or there is an offer that he has not seen in the store.</summary>
    static string StoreNews() => Record.idBoostSale != (int)BoostItems.None && Game.GetRemainBoostItemValue(BoostItems.NeverReload) == 0 ? QUtil.GetString(TextId.Sale)
        : Record is { isShowingPromoPack: true, curPromo: >= 0 } && QSystem.showNotiForPromoPack ? "!" : "";

    /// <summary>For how many battles the player still has a lent boost. Without any its button is gone.</summary>
    void ShowPlaysLeft(SceneObject button, BoostItems boost)
    {
        int plays = Game.GetTimeOfTrialBoost(boost);
        label.Text = plays > 0 ? plays.ToString(CultureInfo.InvariantCulture) : "";
        button.SetActive(plays > 0);
    }

    /// <summary>How many quests can be claimed, unless there are kinds that the player has not seen yet.</summary>
    internal static string QuestNews()
    {
        bool hasEvent = HasEvent;
        if ((Record.dailyQuestNewFeature && Game.level >= QDefine.MAX_DAILY_MISSION_SHOW) || (Record.eventQuestNewFeature && hasEvent && EventStatics.Form == EventForm.FORM1))
            return QUtil.GetString(TextId.New);
        return Number(GuiQuestEvent.NumberOfQuestComplete() + DailyQuestManager.CountFinishedQuestButNotClaimed()
            + (hasEvent ? EventQuestManager.CountFinishedQuestButNotClaimed() : 0));
    }

    static string Number(int ready) => ready > 0 ? ready.ToString(CultureInfo.InvariantCulture) : "";
}
