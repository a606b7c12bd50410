using Morvane.Engine;

namespace QProject;

// Rewards for players who return after several days.
public sealed partial class QSystem
{
    internal const string RecallSource = "recall";

    /// <summary>Called when the map is shown.</summary>
    public void CheckNotificationReward() => CheckNotificatioRecallReward();

    /// <summary>
    /// Pays once for each length of absence. A long absence also pays for the shorter
    /// ones. The title is that of the shortest one.
    /// </summary>
    void CheckNotificatioRecallReward()
    {
        long last = userData.lastLocalTimePlaying, now = Clock.LocalNow.Ticks;
        if (last == 0 || now < last)
            return;
        double daysAway = (now - last) / (double)TimeSpan.TicksPerDay;
        var reward = new NotificationRecord();
        AddIfDue(14, ref userData.isGet14DayOffReward);
        AddIfDue(7, ref userData.isGet7DayOffReward);
        AddIfDue(3, ref userData.isGet3DayOffReward);
        if (reward.rewardGold > 0 || reward.rewardCash > 0)
            GiveGiftFromNotification(reward);

        void AddIfDue(int days, ref bool isPaid)
        {
            if (daysAway < days || isPaid || Tables.configRecallNotification.GetRecordByOffTime(days) is not { } row)
                return;
            isPaid = true;
            reward.title = row.title;
            reward.rewardGold += row.rewardGold;
            reward.rewardCash += row.rewardCash;
        }
    }

    /// <summary>
    /// Saves the gift for returning as pending, so that it is paid even if its dialog is not shown before the game ends.
    /// </summary>
    void GiveGiftFromNotification(NotificationRecord record)
    {
        SavePendingReward(RecallSource, [new Reward(RewardKind.Cash, record.rewardCash), new Reward(RewardKind.Gold, record.rewardGold)]);
        notificationManager.OrNull()?.InitNotificationRecallUser();        // the scheduled reminders still offer what is paid now
        PopupController.Instance?.Push(_ =>
        {
            Screens.guiFreeGold.Show(isMesgYesNo: false, isLikeFB: false, QUtil.GetString(record.title), QUtil.GetString(TextId.WelcomeBackGift),
                record.rewardGold, record.rewardCash, GiveGift: true);
            trackingManager.OrNull()?.LogFBReceiveGold(TrackingManager.GoldReceivedSource.RECALL_USER, record.rewardGold);
        }, PopupController.POPUP_NAME.RECALLREWARD, PopupController.POPUP_TYPE.CONTROLLER, PopupController.DISPLAY_TYPE.WORLDMAP, [record], 0);
    }

    /// <summary>Converts timed loans of boosts to loans for three battles.</summary>
    public void CheckChangeToNewTrialRule()
    {
        const int Battles = 3;
        foreach (int boost in userData.inventoryBoostItemTrialTime.Keys)
        {
            userData.inventoryBoostItemTimeOfPlay[boost] = Battles;
            userData.inventoryBoostItem[boost] = 0;
        }
        userData.inventoryBoostItemTrialTime.Clear();
        userData.inventoryBoostItemTrialReason.Clear();
    }
}
