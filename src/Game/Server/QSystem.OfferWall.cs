namespace QProject;

// Offer walls: external services that pay gold to players who use their offers. None is connected. A service would pass its
// payments to ApplyResponseGoldFromOfferWall.
public sealed partial class QSystem
{
    const string OfferWall = "offer wall";

    /// <summary>Pays the gold. On the map, a message announces it first.</summary>
    /// <param name="provider">Name of the service that pays.</param>
    /// <param name="balance">Amount of gold.</param>
    public void ApplyResponseGoldFromOfferWall(string provider, int balance)
    {
        if (balance <= 0)
            return;
        // Pay an earlier pending reward first. Otherwise this one would replace it while its message is still open.
        string source = $"{OfferWall} {provider}";
        PayPendingReward(source);
        SavePendingReward(source, [new Reward(RewardKind.Gold, balance)]);
        if (gameCurState == GameState.GAME_STATE_MAP)
            QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.OfferPaid), QUtil.ParseString(TextId.OfferGoldEarned, balance), PayGold);
        else
            PayGold();

        void PayGold()
        {
            if (PayPendingReward(source))
                ReportOfferWall(provider, balance);
        }
    }

    void ReportOfferWall(string provider, int balance)
    {
        if (trackingManager is { } tracking)
        {
            tracking.LogGA_SourceGold(balance, TrackingManager.GAGameLocation.FREEGOLD);
            tracking.TrackingAds("OfferWall", "FreeGold", "Worldmap", $"{SavedText.Format(balance)} payMoney", balance, divValue: 100,
                provider, forceConvertedValue: -1);
            tracking.LogFBReceiveGold(TrackingManager.GoldReceivedSource.FREE_GOLDS, balance);
        }
        PlayerActions.FreeGoldEarned(isOfferWall: true);
    }
}
