using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>The battle has been decided, but the result screen is not open yet.</summary>
public class WonBattleTests : PlayTest
{
    const int Mission = 3, Boss = 10, PauseFrames = 25;

    [Theory]
    [InlineData(Mission, false)]
    [InlineData(Mission, true)]
    [InlineData(Boss, false)]
    [InlineData(Boss, true)]
    public void Leaving_after_the_winning_kill_counts_as_a_win(int mission, bool leavesByMenu)
    {
        int winFrame = int.MaxValue;
        Play(20_000, frame =>
        {
            SkipBattlePrompts();
            if (!Game.isGameStarted || CutSceneManager.isPlayingCutScene)
                return;
            if (frame < winFrame && Win(mission))
                winFrame = frame;
            if (frame - PauseFrames == winFrame)
                ExitBattle(leavesByMenu);
            else if (Game.isGameEnded)
                Host.Current!.Quit();
        }, options: new GameOptions { Mission = mission });
        Assert.Equal((true, false), (Game.IsWin, Record.dicMission.Values.Any(entry => entry.battleInfoID == mission)));
        Assert.StartsWith("battle|", Preferences.GetText("promises"));
        AssertNoFaults(Log.Errors);
    }

    /// <summary>Returns whether the battle could already be won.</summary>
    static bool Win(int mission)
    {
        if (mission != Boss)
            return Do(Gameplay.instance.DecideWin);
        if (Game.zombilePool!.zombiesSpawned.Find(static zombie => zombie is ZombieBoss1 { livingState: ZombieLivingState.ZOMBIE_LIVING }) is not { } boss)
            return false;
        boss.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
        Game.player!.BeHit(1_000_000, ZombieModel.None, null);
        Assert.Equal((false, false), (Game.player.AlreadyDead(), Game.isGameAskRevive));
        return true;
    }

    static void ExitBattle(bool byMenu)
    {
        Assert.False(Game.isGameEnded);
        if (!byMenu)
        {
            Host.Current!.Quit();
            return;
        }
        Screens.Show(Screens.pauseGameUIController!);
        Screens.pauseGameUIController!.pauseGameUI!.OnExitClick();
    }
}
