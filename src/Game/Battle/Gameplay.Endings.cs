using Morvane.Engine;

namespace QProject;

/// <summary>A battle ends once: the first win or loss decides, whatever still dies, explodes or runs out afterwards.</summary>
public sealed partial class Gameplay
{
    [Runtime] public bool showwingame, showlosegame;

    /// <summary>It is decided, or the player has left.</summary>
    bool HasEnded => showwingame || showlosegame || Game.endBattle;

    /// <summary>Nothing can take the battle from the player any more, though a boss may still have to burst.</summary>
    internal bool IsSafe => Game.IsWin || (HasBoss && isKilledBoss);

    /// <summary>The battle is won: nobody can beat the player any more.</summary>
    internal void DecideWin()
    {
        if (HasEnded)
            return;
        Game.IsWin = true;
        SpareFallen();
    }

    /// <summary>A player who has fallen and is being asked whether to go on does so.</summary>
    static void SpareFallen()
    {
        if (!Game.isGameAskRevive)
            return;
        WithdrawQuestion();
        instance.ResumeAllZombie();
        Game.player.OrNull()?.KeepLastBreath();
    }

    static void WithdrawQuestion() => Screens.reviveUIController.OrNull()?.reviveUI.OrNull()?.Withdraw();

    /// <summary>The player leaves, closes the game, or has seen the last one fall: a battle that is won ends now, with all that it has brought.</summary>
    /// <returns>Whether it was won.</returns>
    internal bool EndIfWon()
    {
        SettleLastHits();
        if (!IsSafe)
            return false;
        DecideWin();
        Win();
        return true;
    }

    /// <summary>Whoever has been hit to death in this moment counts as killed.</summary>
    internal static void SettleLastHits()
    {
        foreach (var zombie in (List<ZombieBase>)[.. Game.zombilePool.OrNull()?.zombiesSpawned ?? []])
            zombie.OrNull()?.SettleLastHit();
    }

    /// <summary>A sniper sees first who falls to his last shot: then <see cref="SniperBullet"/> ends the battle.</summary>
    void WinOnceSeen()
    {
        if (!IsLastShotShown || !IsSafe)
            Win();
    }

    /// <summary>The result shows a win only where <see cref="QSystem.IsWin"/> says so: somebody may have escaped.</summary>
    public void Win()
    {
        if (HasEnded)
            return;
        showwingame = true;
        if (Game.IsWin && !CheckHaveBossMission())
            AdsManager.instance.Fetch(AdsManager.MEDIATION_TYPE.REWARDED_VIDEO, AdsManager.MEDIATION_STATE.WINGAME);
        ShowResult();
        if (Game.IsWin)
            Deeds.FieldCleared(isEachShotHit: IsShoted && IsFullAccuracy);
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
            WithdrawQuestion();
        Screens.Show(Screens.uiResultControl!);
        if (Game.Mode.IsCampaign)
            Game.crtPassedMissionId = currBattle!.battleInfoID;
    }

    /// <summary>The player has come as far as a boss.</summary>
    public bool CheckHaveBossMission()
    {
        foreach (var mission in Record.dicMission.Values)
            if (Game.GetMainMissionBattleConfigById(mission.battleInfoID) is { bossID: not 0 })
                return true;
        return false;
    }
}
