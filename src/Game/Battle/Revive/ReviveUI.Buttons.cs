using Morvane.Engine;

namespace QProject;

// What the player can do: pay, watch a video, or give up.
public sealed partial class ReviveUI
{
    [Message]
    public void OkClick() => ReSpawn(Server.isReSpawnUsingGrenades && !Game.IsChinaTownMap(), isFree: false);

    /// <summary>
    /// Shows a video, which pays gold but does not revive. Restarts the countdown, so that the
    /// player has the full time to use the gold.
    /// </summary>
    [Message]
    public void VideoClick()
    {
        currTime = timeAlive;
        AdsManager.instance.RequestVideo(AdsManager.MEDIATION_STATE.RESPAWN);
    }

    /// <param name="isUseGrenades">Whether a free grenade explodes in front of the player.</param>
    /// <param name="isFree">Whether the player watched a video of the ad mediation instead of paying gold.</param>
    public void ReSpawn(bool isUseGrenades, bool isFree)
    {
        if (!Game.isGameAskRevive)
            return;                                 // two clicks in one frame must pay only once
        isCheckAutoDie = isNeedPauseZB = false;
        if (!isFree && Game.payMoney < price)
        {
            ShowNotEnoughMoney();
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

    void ShowNotEnoughMoney() => QMessageBox.instance.ShowNotEnoughMoney(() => isCheckAutoDie = isNeedPauseZB = Game.isGameAskRevive);

    void Pay()
    {
        Game.AddPayMoney(-price);
        if (!Game.isSpentGoldSuccess)
            return;
        Game.trackingManager.OrNull()?.SpentGold("Revive", $"UserRank:{Game.level}", price);
        Game.trackingManager.OrNull()?.ReviveIncrease();
        Game.IncreaseTrackingTotalReviveCounter(1);
        Game.deltaDNATrackingManager.OrNull()?.Transaction_BuySomethings(DNATransactionBuy.BATTLE_REBORN, Game.level, "",
            [new DNAPackageReward(DNAPackageType.VIRTUAL_ITEM, "BattleRevive", "GRIND", 1)], [DNAPackageReward.FromPrice(PriceType.PriceTypePay, price)], -1);
        Game.deltaDNATrackingManager.OrNull()?.IncreaseReviveCounter();
    }

    /// <summary>Called when the player gives up, or when the time is up.</summary>
    [Message]
    public void CancleClick()
    {
        isCheckAutoDie = false;
        Hide();
        deadCound++;
        Battle.Lose();
    }
}
