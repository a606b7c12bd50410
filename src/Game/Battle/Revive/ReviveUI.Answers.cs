using Morvane.Engine;

namespace QProject;

/// <summary>The player pays, watches or gives up.</summary>
public sealed partial class ReviveUI
{
    [Message]
    public void OkClick() => ReSpawn(Server.isReSpawnUsingGrenades && !Game.IsChinaTownMap(), false);

    /// <summary>A video pays gold, not the revive: its end finds the player with all his time to use it.</summary>
    [Message]
    public void VideoClick()
    {
        currTime = timeAlive;
        AdsManager.instance.AskForVideo(AdsManager.MEDIATION_STATE.RESPAWN);
    }

    /// <param name="isFree">A video has paid for it.</param>
    public void ReSpawn(bool isUseGrenades, bool isFree)
    {
        if (!Game.isGameAskRevive)
            return;                                 // two clicks in one frame pay once
        isCheckAutoDie = isNeedPauseZB = false;
        if (!isFree && Game.payMoney < price)
        {
            SayTooPoor();
            return;
        }
        if (!isFree)
            Pay();
        if (Game.Mode is EndlessMode)
            Game.trackingManager.OrNull()?.LogFBEndlessReborn(
                isFree ? "WatchVideoAds" : "PayGolds", Battle.GetCurrentWave() + 1, Game.endlessRebornPerMatchCounter);
        Battle.remainReviveTimeEndless--;
        Hide();
        Battle.ResumeAllZombie();
        Game.player.OrNull()?.Revive(isUseGrenades);
        Game.endlessRebornPerMatchCounter++;
        Game.trackingManager.OrNull()?.RevivePurchased();
        Trace.Event("revive", $"price={(isFree ? 0 : price)}");
    }

    void SayTooPoor() => QMessageBox.instance.TellTooPoor(() => isCheckAutoDie = isNeedPauseZB = Game.isGameAskRevive);

    void Pay()
    {
        Game.AddPayMoney(-price);
        if (!Game.isSpentGoldSuccess)
            return;
        Game.trackingManager.OrNull()?.SpentGold("Revive", $"UserRank:{Game.level}", price);
        Game.trackingManager.OrNull()?.ReviveIncrease();
        Game.IncreaseTrackingTotalReviveCounter(1);
        Game.deltaDNATrackingManager.OrNull()?.Transaction_BuySomethings(DNATransactionBuy.BATTLE_REBORN, Game.level, "",
            [new DNAPackageReward(DNAPackageType.VIRTUAL_ITEM, "BattleRevive", "GRIND", 1)], [DNAPackageReward.Money(PriceType.PriceTypePay, price)], -1);
        Game.deltaDNATrackingManager.OrNull()?.IncreaseReviveCounter();
    }

    /// <summary>The player gives up. The same happens when the time is up.</summary>
    [Message]
    public void CancleClick()
    {
        isCheckAutoDie = false;
        Hide();
        deadCound++;
        Battle.Lose();
    }
}
