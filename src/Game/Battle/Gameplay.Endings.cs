using Morvane.Engine;

namespace QProject;

// The end of a battle. The first win or loss decides, whatever still dies, explodes or runs out of time afterwards.
public sealed partial class Gameplay
{
    /// <summary>Whether <see cref="Win"/> or <see cref="Lose"/> has ended the battle.</summary>
    [Runtime] public bool showwingame, showlosegame;

    /// <summary>Whether the battle is decided, or the player has left.</summary>
    bool HasEnded => showwingame || showlosegame || Game.endBattle;

    /// <summary>Whether the player can no longer lose the battle. A dead boss may still have to explode.</summary>
    internal bool IsVictoryCertain => Game.IsWin || (HasBoss && isKilledBoss);

    /// <summary>Called when the battle is won. From then on the player cannot lose it.</summary>
    internal void DecideWin()
    {
        if (HasEnded)
            return;
        Game.IsWin = true;
        ReviveDeadPlayer();
    }

    /// <summary>Keeps a player alive who has died and is being asked whether to revive.</summary>
    static void ReviveDeadPlayer()
    {
        if (!Game.isGameAskRevive)
            return;
        CloseRevivePrompt();
        instance.ResumeAllZombie();
        Game.player.OrNull()?.PreventDeath();
    }

    static void CloseRevivePrompt() => Screens.reviveUIController.OrNull()?.reviveUI.OrNull()?.ClosePrompt();

    /// <summary>
    /// Ends a battle that is already won, with all its rewards. Called when the player leaves,
    /// closes the game, or has seen the last kill.
    /// </summary>
    /// <returns>Whether it was won.</returns>
    internal bool EndIfWon()
    {
        ProcessPendingHits();
        if (!IsVictoryCertain)
            return false;
        DecideWin();
        Win();
        return true;
    }

    /// <summary>Processes queued hits at once, so that zombies with deadly hits count as killed.</summary>
    internal static void ProcessPendingHits()
    {
        foreach (var zombie in (List<ZombieBase>)[.. Game.zombilePool.OrNull()?.zombiesSpawned ?? []])
            zombie.OrNull()?.ProcessPendingHit();
    }

    /// <summary>
    /// Ends the battle, unless a sniper's deciding shot is being shown. In that case
    /// <see cref="SniperBullet"/> ends it afterwards.
    /// </summary>
    void WinUnlessShotIsShown()
    {
        if (!IsLastShotShown || !IsVictoryCertain)
            Win();
    }

    /// <summary>
    /// Ends the battle. The result screen shows a win only if
    /// <see cref="QSystem.IsWin"/> is set, because a zombie may have escaped.
    /// </summary>
    public void Win()
    {
        if (HasEnded)
            return;
        showwingame = true;
        if (Game.IsWin && !CheckHaveBossMission())
            AdsManager.instance.Fetch(AdsManager.MEDIATION_TYPE.REWARDED_VIDEO, AdsManager.MEDIATION_STATE.WINGAME);
        ShowResult();
        if (Game.IsWin)
            PlayerActions.FieldCleared(isEachShotHit: IsShoted && IsFullAccuracy);
        ReportWin();
    }

    public void Lose()
    {
        if (HasEnded || Game.IsWin)
            return;
        showlosegame = true;
        if (Game.player.OrNull() is { } player && player.isDead())
            player.CameraLose();
        if (!CheckHaveBossMission())
            AdsManager.instance.Fetch(AdsManager.MEDIATION_TYPE.REWARDED_VIDEO, AdsManager.MEDIATION_STATE.FAILEDBATTLE);
        ShowResult();
        ReportLoss();
    }

    void ShowResult()
    {
        TraceEnd();
        StopAllSpawnZombieCoroutine();
        if (Game.isGameAskRevive)
            CloseRevivePrompt();
        Screens.Show(Screens.uiResultControl!);
        if (Game.Mode.IsCampaign)
            Game.crtPassedMissionId = currBattle!.battleInfoID;
    }

    /// <summary>Whether one of the missions on the map has a boss.</summary>
    public bool CheckHaveBossMission()
    {
        foreach (var mission in Record.dicMission.Values)
            if (Game.GetMainMissionBattleConfigById(mission.battleInfoID) is { bossID: not 0 })
                return true;
        return false;
    }
}
