using System.Globalization;
using Morvane.Engine;

namespace QProject;

public sealed partial class TrackingManager
{
    const string Pack100 = "r.undead.100paymoney", Pack50 = "r.undead.050paymoney";

    public void LogFBChallengeBuyTurn(int playedCounterPerDay, int boughtThisPerDay) =>
        Send(FBEvent.EVENT_CHALLENGE_BUY_TURN, new(PlayerValues.NoGun)
        {
            equipment,
            { "playedCounterPerDay", playedCounterPerDay },
            { "boughtThisPerDay", boughtThisPerDay },
            { "isCheatPlayer", playedCounterPerDay > ChallengesPerDay },
        });

    public void LogFBInviteFBFriends(int numfriendInvited) => Send(FBEvent.RECEIVE_GOLD, new()
    {
        "UserLevel",
        {
            "RewardStatus", Record.IsGetRewards10FriendsFB ? "GoldFor10Friends"
                : Record.IsGetRewards5FriendsFB ? "GoldFor5Friends" : "NotReceiveYet"
        },
        { "FriendListCounter", Record.friendlist?.CountMyFriendList() ?? 0 },
    }, numfriendInvited);

    public void StartSceneLoading() { }

    public void EndSceneLoading() { }

    public void AchievementFeeded(int achievementId, int reward) { }

    /// <summary>Ends a purchase attempt. Only a successful one is reported.</summary>
    /// <param name="config">The pack's row, if the product has one.</param>
    public void EndIAPSession(PurchaseResult result, string itemID, PackConfig? config, PaymentStore store)
    {
        if (Record.skipTracking)
            return;
        if (string.IsNullOrEmpty(iapSessionId))
            iapSessionId = NewId();
        if (result != PurchaseResult.SUCCEEDED)
            return;
        StopAfterUnlikelyPacks(itemID);
        float price = config == null ? PaymentController.GetRealCurrencies(itemID) / 100f : PriceOf(config);
        ReportPayment(itemID, price);
        Record.isFirstIAPSession = false;
    }

    /// <summary>
    /// Excludes a player from the statistics if the purchases of the largest packs look like cheating. The
    /// purchase that shows it is still reported.
    /// </summary>
    void StopAfterUnlikelyPacks(string itemID)
    {
        if (itemID == Pack100)
        {
            Record.numberOf100Pack++;
            if (Record.isFirstIAPSession)
                StopTracking(StopTrackingReason.BUY_100_PACK_FIRST);
            else if (Record.numberOf100Pack >= 2)
                StopTracking(StopTrackingReason.BUY_OVER_TWO_100_PACKS);
        }
        else if (itemID == Pack50)
        {
            Record.numberOf50Pack++;
        }
        if (Record.numberOf100Pack >= 1 && Record.numberOf50Pack >= 1)
            StopTracking(StopTrackingReason.BUY_100_AND_50_PACKS);
    }

    static float PriceOf(PackConfig pack)
    {
        bool isNew = Record.newUserVersion >= 1;
        return Game.paymentStore switch
        {
            ePaymentStore.GoogleStore => isNew ? pack.newPrice : pack.Price,
            ePaymentStore.iOSStore => isNew ? pack.iOSNewPrice : pack.iOSPrice,
            ePaymentStore.Winphone8Store => isNew ? pack.wp8NewPrice : pack.wp8Price,
            ePaymentStore.NaverStore => isNew ? pack.nIANewPrice : pack.nIAPrice,
            _ => 0,
        };
    }

    static void ReportPayment(string itemID, float price)
    {
        ReportValues values = new()
        {
            { "Name", itemID },
            { "Price", price },
            { "Purchased Count", Game.purchasedCount },
            "Playing Minutes",
            { "Playing Days", Game.playingTimeInDay },
            { "Playing Sessions", Game.playingSession },
            { "Purchased Money", Record.purchasedMoney },
            { "Current Level", Record.level },
            { "User Type", PlayerValues.Get("UserType") },
            { "Current Gold", Game.payMoney },
            { "Max Weapon", DearestItem },
            { "Purchased ID", QUtil.makePurchaseSkuSimple(Game.prevPurchased ?? "") },
            { "Current Missions", PlayerValues.BattleIds },
            { "Missions Failed", Game.playingFailed },
        };
        string raw = string.Concat(values.Select(static entry => string.Create(CultureInfo.InvariantCulture, $"{entry.Value}|")));
        values.Add("UserVersion");
        Send(!Record.isFirstIAPSession ? NameOfPayment : FBEvent.FIRST_PAYMENT_EVENT, values, price);
        Send(FBEvent.PAYMENT_RAW_DATA, new() { { "Data", raw } }, price);
    }

    static string NameOfPayment => Game.purchasedCount switch
    {
        2 => FBEvent.SECOND_PAYMENT,
        3 => FBEvent.THIRD_PAYMENT,
        _ => FBEvent.PAYMENT_EVENT,
    };

    /// <summary>
    /// Returns the English name of the most expensive item that the player owns; the first one if several cost the same.
    /// </summary>
    static string DearestItem => Record.inventory.Keys.Select(Tables.configItem.GetConfigByID).OfType<ItemConfig>()
        .MaxBy(static item => item.price) is { } dearest
        ? QUtil.GetLogString(dearest.idName)
        : "";

    /// <summary>Reports a purchase to the network, and whether more was granted in this run than a player can buy.</summary>
    public void LogPurchase(float purchaseValue, ReportValues? parameters)
    {
        if (parameters != null)
        {
            int grants = PaymentController.instance.GetAddResourceCounterForThisSession();
            parameters.Add("UserValue");
            parameters.Add("PaidTimes");
            parameters.Add("IsCheatUser", grants >= 2 ? grants : 0);
        }
        ReportLog.Add(ReportChannel.Social, "Purchase", purchaseValue, parameters ?? []);
        Game.facebookEventManager.OrNull()?.LogPurchase(purchaseValue, parameters);
    }

    public enum GACartType { SHOP = 0 }

    /// <param name="amount">In the currency's smallest unit.</param>
    public void LogGA_Purchase(string currency, int amount, GAItemType itemType, string iapSku, GACartType cartType, string receipt) =>
        ReportLog.Add(ReportChannel.Resources, "business", null, new()
        {
            { "currency", currency },
            { "amount", amount },
            { "itemType", itemType.ToString() },
            { "itemId", iapSku },
            { "cartType", cartType.ToString() },
            { "receipt", receipt },
            { "signature", QUtil.GetSignatureFromReceipt(receipt) is { } signature ? QUtil.GetBase64Encode(signature) : null },
        });

    public enum FBFeedResult { NA = -1, SUCCEEDED = 0, FAILED = 1, CANCELLED = 2 }

    public void LogFBGetSocialInviteFriends(int numOfInvited) =>
        Send(FBEvent.EVENT_GETSOCIAL_INVITEFRIENDS, new() { progress, { "NumOfInvited", numOfInvited } });

    public void LogFBGetSocialOpenGameWithInvited(string provider) =>
        Send(FBEvent.EVENT_GETSOCIAL_OPENGAMEWITHINVITED, new() { progress, { "FromProvider", provider } });

    public void LogFBGetSocialManualCaptureClick() => SendCapture(FBEvent.EVENT_GETSOCIAL_MANUAL_CAPTURE_CLICK);

    public void LogFBGetSocialManualCaptureSave() => SendCapture(FBEvent.EVENT_GETSOCIAL_MANUAL_CAPTURE_SAVE);

    static void SendCapture(string name)
    {
        bool isNamed = Game.Mode is EndlessMode or LentGunMode or ChallengeMode;
        ReportValues values = new() { progress, { "MissionType", isNamed ? Game.Mode.ReportName : "Normal" } };
        AddBattle(values);
        Send(name, values);
    }

    public void LogFBGetSocialAutoCaptureAtTheEnd(string curTriggerName) =>
        Send(FBEvent.EVENT_GETSOCIAL_AUTO_CAPTURE_AT_THE_END, new() { progress, { "Trigger", curTriggerName } });

    public void LogFBGetSocialAutoCaptureSave(string curTriggerName) =>
        Send(FBEvent.EVENT_GETSOCIAL_AUTO_CAPTURE_SAVE, new() { progress, { "Trigger", curTriggerName } });
}
