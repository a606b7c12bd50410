namespace QProject;

/// <summary>
/// Other companies pay gold for what players do with their offers. None is connected; whoever connects one hands in here what it pays.
/// </summary>
public sealed partial class QSystem
{
    const string OfferWall = "offer wall";

    /// <summary>On the map the player is told first, anywhere else the gold just comes.</summary>
    /// <param name="provider">Who pays.</param>
    /// <param name="balance">How much gold.</param>
    public void ApplyResponseGoldFromOfferWall(string provider, int balance)
    {
        if (balance <= 0)
            return;
        // A second payment that comes while the first is told of must not take its place.
        string source = $"{OfferWall} {provider}";
        KeepPromise(source);
        Promise(source, [new Reward(RewardKind.Gold, balance)]);
        if (gameCurState == GameState.GAME_STATE_MAP)
            QMessageBox.instance.Tell(QUtil.GetString(TextId.OfferPaid), QUtil.ParseString(TextId.OfferGoldEarned, balance), Credit);
        else
            Credit();

        void Credit()
        {
            if (KeepPromise(source))
                ReportOfferWall(provider, balance);
        }
    }

    void ReportOfferWall(string provider, int balance)
    {
        if (trackingManager is { } tracking)
        {
            tracking.LogGA_SourceGold(balance, TrackingManager.GAGameLocation.FREEGOLD);
            tracking.TrackingAds("OfferWall", "FreeGold", "Worldmap", $"{SavedText.Of(balance)} payMoney", balance, 100, provider, -1);
            tracking.LogFBReceiveGold(TrackingManager.GoldReceivedSource.FREE_GOLDS, balance);
        }
        Deeds.FreeGoldEarned(isOfferWall: true);
    }
}
