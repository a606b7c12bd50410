using Morvane.Engine;

namespace QProject;

/// <summary>A battle ends once: the first win or loss decides, whatever still dies, explodes or runs out afterwards.</summary>
public sealed partial class Gameplay
{
    [Runtime] public bool showwingame, showlosegame;

    /// <summary>It is decided, or the player has left.</summary>
    bool HasEnded => showwingame || showlosegame || Game.endBattle;

    /// <summary>The battle is won: nobody is left to beat the player. If he has fallen and is being asked whether to go on, he does.</summary>
    internal void DecideWin()
    {
        if (HasEnded)
            return;
        Game.IsWin = true;
        if (!Game.isGameAskRevive)
            return;
        WithdrawQuestion();
        ResumeAllZombie();
        Game.player.OrNull()?.KeepLastBreath();
    }

    static void WithdrawQuestion() => Screens.reviveUIController.OrNull()?.reviveUI.OrNull()?.Withdraw();

    /// <summary>The result shows a win only where <see cref="QSystem.IsWin"/> says so: somebody may have escaped.</summary>
    public void Win()
    {
        if (HasEnded)
            return;
        showwingame = true;
        if (Game.IsWin && !CheckHaveBossMission())
            AdsManager.instance.Fetch(AdsManager.MEDIATION_TYPE.REWARDED_VIDEO, AdsManager.MEDIATION_STATE.WINGAME);
        ShowResult();
        Deeds.FieldCleared(isEachShotHit: IsShoted && IsFullAccuracy);
        ReportWin();
    }

    public void Lose()
    {
        if (HasEnded)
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
