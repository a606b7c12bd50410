using Morvane.Engine;

namespace QProject;

/// <summary>
/// The daily payment of a daily pack. It cannot be missed, because closing the window claims it. The record contains either
/// the number of payments left, or the day on which they started.
/// </summary>
public sealed class DialogDailyPack : Component
{
    /// <summary>Maximum number of payments. Larger numbers in the record are file times of the purchase instead.</summary>
    const long MaxPayments = 99;

    public Label lbReceived, lbDayItem, lbAmount;
    public Sprite icon;

    PackConfig pack;

    static DateTime Today => Clock.LocalNow.Date;

    /// <summary>Returns the daily packs with a payment due today. Removes packs that have made all of their payments.</summary>
    public static List<PackConfig> FindDuePacks()
    {
        var due = new List<PackConfig>();
        foreach (int product in Record.localTimeLastDailyPacks.Keys.ToArray())
        {
            if (Today <= DateTime.FromFileTime(Record.localTimeLastDailyPacks[product]).Date
                || Tables.configBasicGamePack.GetConfigByPaymentIdx((short)product) is not { } pack)
                continue;
            if (GetDuePayment(pack) > 0)
                due.Add(pack);
            else if (HasEnded(pack))
                RemovePack(product);
        }
        return due;
    }

    /// <summary>Returns the number of the payment that is due, from 1; 0 if there is none.</summary>
    static int GetDuePayment(PackConfig pack)
    {
        if (!Record.localTimeStartDailyPacks.TryGetValue(pack.paymentIdx, out long startOrCount))
            return 0;
        int payment = startOrCount > MaxPayments ? (Today - DateTime.FromFileTime(startOrCount).Date).Days + 1
            : startOrCount > 0 ? pack.paymentParam - (int)startOrCount + 1
            : 0;
        return payment <= pack.paymentParam ? payment : 0;
    }

    /// <summary>
    /// Whether a pack has made all of its payments. If they are counted by days, the server's time must confirm this,
    /// because the local clock may have been set forward.
    /// </summary>
    static bool HasEnded(PackConfig pack) => Record.localTimeStartDailyPacks.GetValueOrDefault(pack.paymentIdx) <= MaxPayments
        || Server.lServerTime - Record.serverTimeStartDailyPacks.GetValueOrDefault(pack.paymentIdx)
            >= pack.paymentParam * TimeSpan.TicksPerDay;

    /// <summary>
    /// Returns for how many days a pack still pays, including days that the player has missed; 0 if it can be bought.
    /// </summary>
    public static int GetDaysLeft(PackConfig pack)
    {
        if (!Record.serverTimeStartDailyPacks.TryGetValue(pack.paymentIdx, out long start))
            return 0;
        int scheduled = pack.paymentParam - (int)((Server.lServerTime - start) / TimeSpan.TicksPerDay);
        long unpaid = Record.localTimeStartDailyPacks.GetValueOrDefault(pack.paymentIdx) is <= MaxPayments and var count ? count : 0;
        return Math.Max(0, Math.Max(scheduled, (int)unpaid));
    }

    static void RemovePack(int product)
    {
        Record.localTimeStartDailyPacks.Remove(product);
        Record.localTimeLastDailyPacks.Remove(product);
        Record.serverTimeStartDailyPacks.Remove(product);
        Game.isGameResourceChanged = true;
    }

    public void ShowMe(PackConfig due)
    {
        pack = due;
        int payment = GetDuePayment(pack);
        if (payment == 0)
        {
            HideMe();
            return;
        }
        SceneObject.SetActive(true);
        lbReceived.Text = QUtil.ParseString(TextId.DailyGoldReceived, $"{payment}/{pack.paymentParam}");
        lbDayItem.Text = QUtil.ParseString(TextId.DailyGoldDay, payment);
        lbAmount.Text = QUtil.GetStringFormatNum(pack.value);
        icon.SpriteName = pack.icon;
        icon.ResetToNaturalSize();
    }

    [Message]
    public void BtnAcceptClick()
    {
        int product = pack.paymentIdx;
        if (Record.localTimeStartDailyPacks[product] <= MaxPayments)
            Record.localTimeStartDailyPacks[product]--;
        Record.localTimeLastDailyPacks[product] = Today.ToFileTime();
        bool isGold = pack.typeA == (int)PriceType.PriceTypePay;
        Game.Grant(new Reward(isGold ? RewardKind.Gold : RewardKind.Cash, pack.GetValue(Game.paymentStore)), "DailyPack");
        if (isGold)
        {
            Game.trackingManager.OrNull()?.LogGA_SourceGold(pack.value, TrackingManager.GAGameLocation.DAILYGIFT);
            Game.trackingManager.OrNull()?.LogFBReceiveGold(TrackingManager.GoldReceivedSource.DAILY_IAP_PACK, pack.value);
        }
        else
        {
            Game.trackingManager.OrNull()?.LogGA_SourceCash(pack.value, TrackingManager.GAGameLocation.DAILYGIFT);
        }
        HideMe();
    }

    void HideMe()
    {
        SceneObject.SetActive(false);
        PopupController.Instance?.Pop();
    }
}
