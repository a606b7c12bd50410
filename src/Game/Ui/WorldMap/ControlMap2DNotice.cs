using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>The badge of a button on the map. The name of the button determines what it shows.</summary>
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
        Game.ResetEventQuest += DetectNotificationShow;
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
        Game.ResetEventQuest -= DetectNotificationShow;
        Game.AchievementComplete -= DetectNotificationShow;
        Game.InventoryBoostItemChange -= DetectNotificationShow;
        Game.LazyEventTokensChange -= DetectNotificationShow;
    }

    // The sale of a boost may end while the player looks at the map.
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
            case "Weapon": label.Text = GetGunBadge(); break;
            case "Store": label.Text = GetStoreBadge(); break;
            case "Quest": label.Text = GetQuestBadge(); break;
            case "Halloween": label.Text = HasEvent ? Number(LiveEvents.NumOfRewardAvailable()) : ""; break;
            case "6btnAchievement": label.Text = GetAchievementBadge(); break;
            case "InfiniteBullets": ShowPlaysLeft(button.SceneObject, BoostItems.NoLimitBullet); break;
            case "NoReload": ShowPlaysLeft(button.SceneObject, BoostItems.NeverReload); break;
            case "Unbreakable": ShowPlaysLeft(button.SceneObject, BoostItems.NeverRepair); break;
            case "DoubleCash": ShowPlaysLeft(button.SceneObject, BoostItems.DoubleGold); break;
        }
    }

    static bool HasEvent => Game.lazyEventController.OrNull()?.isValidEventTimeAndDownloadDone() == true;

    /// <summary>Returns "sale" if a gun is on sale that the player does not own.</summary>
    internal static string GetGunBadge() => Game.idGunSale != 0 && !Game.CheckHaveGun(Game.idGunSale) ? QUtil.GetString(TextId.Sale) : "";

    internal static string GetAchievementBadge() => Number(QAchievementManager.CountClaimable());

    /// <summary>
    /// Returns "sale" if a boost is on sale and the player has no no-reload boost, or
    /// "!" for an offer not yet seen in the store.
    /// </summary>
    static string GetStoreBadge() =>
        Record.idBoostSale != (int)BoostItems.None && Game.GetRemainBoostItemValue(BoostItems.NeverReload) == 0 ? QUtil.GetString(TextId.Sale)
        : Record is { isShowingPromoPack: true, curPromo: >= 0 } && QSystem.showNotiForPromoPack ? "!"
        : "";

    /// <summary>Shows for how many battles a lent boost is left. Hides the button if there are none.</summary>
    void ShowPlaysLeft(SceneObject button, BoostItems boost)
    {
        int plays = Game.GetTimeOfTrialBoost(boost);
        label.Text = plays > 0 ? plays.ToString(CultureInfo.InvariantCulture) : "";
        button.SetActive(plays > 0);
    }

    /// <summary>Returns the number of quests that can be claimed, or "new" for kinds that the player has not seen yet.</summary>
    internal static string GetQuestBadge()
    {
        bool hasEvent = HasEvent;
        if ((Record.dailyQuestNewFeature && Game.level >= QDefine.MAX_DAILY_MISSION_SHOW)
            || (Record.eventQuestNewFeature && hasEvent && EventStatics.Form == EventForm.FORM1))
            return QUtil.GetString(TextId.New);
        return Number(GuiQuestEvent.NumberOfQuestComplete() + DailyQuestManager.CountFinishedQuestButNotClaimed()
            + (hasEvent ? EventQuestManager.CountFinishedQuestButNotClaimed() : 0));
    }

    static string Number(int count) => count > 0 ? count.ToString(CultureInfo.InvariantCulture) : "";
}
