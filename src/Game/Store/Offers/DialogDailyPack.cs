using Morvane.Engine;

namespace QProject;

/// <summary>
/// The day's payment of a daily pack. It is never lost: whoever leaves the window claims it. How many payments are left stands in the record
/// as their number, or as the day on which they began.
/// </summary>
public sealed class DialogDailyPack : Component
{
    /// <summary>Larger numbers are days.</summary>
    const long MostPayments = 99;

    public Label lbReceived, lbDayItem, lbAmount;
    public Sprite icon;

    PackConfig pack;

    static DateTime Today => Clock.LocalNow.Date;

    /// <summary>The daily packs of which a payment is due today. Those that have paid all are forgotten.</summary>
    public static List<PackConfig> FindDue()
    {
        var due = new List<PackConfig>();
        foreach (int product in Record.localTimeLastDailyPacks.Keys.ToArray())
        {
            if (Today <= DateTime.FromFileTime(Record.localTimeLastDailyPacks[product]).Date
                || Tables.configBasicGamePack.GetConfigByPaymentIdx((short)product) is not { } pack)
                continue;
            if (PaymentOf(pack) > 0)
                due.Add(pack);
            else if (IsOver(pack))
                Forget(product);
        }
        return due;
    }

    /// <summary>Which payment is due, from 1; 0 for none.</summary>
    static int PaymentOf(PackConfig pack)
    {
        if (!Record.localTimeStartDailyPacks.TryGetValue(pack.paymentIdx, out long left))
            return 0;
        int payment = left > MostPayments ? (Today - DateTime.FromFileTime(left).Date).Days + 1 : left > 0 ? pack.paymentParam - (int)left + 1 : 0;
        return payment <= pack.paymentParam ? payment : 0;
    }

    /// <summary>A clock that was set forward ends no pack before the server agrees.</summary>
    static bool IsOver(PackConfig pack) => Record.localTimeStartDailyPacks.GetValueOrDefault(pack.paymentIdx) <= MostPayments
        || Server.lServerTime - Record.serverTimeStartDailyPacks.GetValueOrDefault(pack.paymentIdx)
            >= pack.paymentParam * TimeSpan.TicksPerDay;

    /// <summary>For how many days a pack that was bought still pays, those on which nobody came included; 0 for one that can be bought.</summary>
    public static int GetDaysLeft(PackConfig pack)
    {
        if (!Record.serverTimeStartDailyPacks.TryGetValue(pack.paymentIdx, out long start))
            return 0;
        int ahead = pack.paymentParam - (int)((Server.lServerTime - start) / TimeSpan.TicksPerDay);
        long owed = Record.localTimeStartDailyPacks.GetValueOrDefault(pack.paymentIdx) is <= MostPayments and var left ? left : 0;
        return Math.Max(0, Math.Max(ahead, (int)owed));
    }

    static void Forget(int product)
    {
        Record.localTimeStartDailyPacks.Remove(product);
        Record.localTimeLastDailyPacks.Remove(product);
        Record.serverTimeStartDailyPacks.Remove(product);
        Game.isGameResourceChanged = true;
    }

    public void ShowMe(PackConfig due)
    {
        pack = due;
        int payment = PaymentOf(pack);
        if (payment == 0)
        {
            HideMe();
            return;
        }
        SceneObject.SetActive(true);
        lbReceived.Text = QUtil.ParseString(TextId.Received, $"{payment}/{pack.paymentParam}");
        lbDayItem.Text = QUtil.ParseString(TextId.Day, payment);
        lbAmount.Text = QUtil.GetStringFormatNum(pack.value);
        icon.SpriteName = pack.icon;
        icon.TakeNaturalSize();
    }

    [Message]
    public void BtnAcceptClick()
    {
        int product = pack.paymentIdx;
        if (Record.localTimeStartDailyPacks[product] <= MostPayments)
            Record.localTimeStartDailyPacks[product]--;
        Record.localTimeLastDailyPacks[product] = Today.ToFileTime();
        bool isGold = pack.typeA == (int)PriceType.PriceTypePay;
        Game.Give(new Reward(isGold ? RewardKind.Gold : RewardKind.Cash, pack.ValueIn(Game.paymentStore)), "DailyPack");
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
