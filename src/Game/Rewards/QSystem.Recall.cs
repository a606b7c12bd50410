using Morvane.Engine;

namespace QProject;

/// <summary>Who comes back after days away gets something.</summary>
public sealed partial class QSystem
{
    internal const string RecallGift = "recall";

    /// <summary>The map shows.</summary>
    public void CheckNotificationReward() => CheckNotificatioRecallReward();

    /// <summary>Each absence pays once, and a long one also for the shorter ones in it. The title is that of the last row.</summary>
    void CheckNotificatioRecallReward()
    {
        long last = userData.lastLocalTimePlaying, now = Clock.LocalNow.Ticks;
        if (last == 0 || now < last)
            return;
        double away = (now - last) / (double)TimeSpan.TicksPerDay;
        var reward = new NotificationRecord();
        AddIfDue(14, ref userData.isGet14DayOffReward);
        AddIfDue(7, ref userData.isGet7DayOffReward);
        AddIfDue(3, ref userData.isGet3DayOffReward);
        if (reward.rewardGold > 0 || reward.rewardCash > 0)
            GiveGiftFromNotification(reward);

        void AddIfDue(int days, ref bool isPaid)
        {
            if (away < days || isPaid || Tables.configRecallNotification.GetRecordByOffTime(days) is not { } row)
                return;
            isPaid = true;
            reward.title = row.title;
            reward.rewardGold += row.rewardGold;
            reward.rewardCash += row.rewardCash;
        }
    }

    /// <summary>Gives the gift for coming back, whether or not the dialog gets its turn in this run.</summary>
    void GiveGiftFromNotification(NotificationRecord record)
    {
        Promise(RecallGift, [new Reward(RewardKind.Cash, record.rewardCash), new Reward(RewardKind.Gold, record.rewardGold)]);
        notificationManager.OrNull()?.InitNotificationRecallUser();        // they still promise what is paid now
        PopupController.Instance?.Push(_ =>
        {
            Screens.guiFreeGold.Show(isMesgYesNo: false, isLikeFB: false, QUtil.GetString(record.title), QUtil.GetString(TextId.YouCameBack),
                record.rewardGold, record.rewardCash, GiveGift: true);
            trackingManager.OrNull()?.LogFBReceiveGold(TrackingManager.GoldReceivedSource.RECALL_USER, record.rewardGold);
        }, PopupController.POPUP_NAME.RECALLREWARD, PopupController.POPUP_TYPE.CONTROLLER, PopupController.DISPLAY_TYPE.WORLDMAP, [record], 0);
    }

    /// <summary>Boosts were once lent for a time; they are now lent for some battles.</summary>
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
