using Morvane.Engine;

namespace QProject;

// Effects of the end of a mission on the map, on streaks, and on quests and achievements.
public sealed partial class Settlement
{
    public static void SettleMission()
    {
        if (Battle.currBattle is not { } battle)
            return;
        if (IsWon)
            SettleWin(battle);
        else
            SettleDefeat();
        CountActions();
        ReportAchievements(battle);
    }

    /// <summary>Stores the result of an open-ended run, and whether it is a record.</summary>
    public static void SettleRun()
    {
        if (Battle.GetCurrentWave() > Record.CurrentEndlessWave || Record.FirstTimeEndlessMission)
            ControlResult.SaveEndlessHighScore();
        if (Game.Mode is EndlessMode)
            EndEndlessRun();
        if (Game.Mode.HasScore)
            ControlResult.SaveBestScore();
        CountActions();
    }

    /// <summary>The fight at home does not pay the first-time bonuses, and leaves them for the endless mode.</summary>
    static void EndEndlessRun()
    {
        ControlResult.SaveEndlessBonusWave();
        if (!Record.FirstTimeEndlessMission)
            return;
        Record.FirstTimeEndlessMission = false;
        Game.CallFirstEndlessMissionComplete();
    }

    static void CountBattle()
    {
        if (Record.playBatleTime < int.MaxValue)
            Record.playBatleTime++;
        // The kills of all battles open crates of the crossbow trial.
        if (Server.isMonkeyEventValid && !QTutorialManager.isTutorialPlay)
            Game.AddMonkeyEventZombieKillFromBattle(ControlResult.zombieKilled);
    }

    static void SettleWin(BattleConfig battle)
    {
        // Developers can skip missions by winning a later one.
        if (Game.Mode.IsCampaign)
            Record.curIndexMission = Math.Max(Record.curIndexMission, FastPlay.missionID);
        Game.Mode.AdvanceProgress(battle);
        Game.consWin++;
        bool isUnhurt = Game.player.OrNull() is { } player && player.curHP == player.maxHP;
        Game.consWinFullHP = isUnhurt ? Game.consWinFullHP + 1 : 0;
        PlayerActions.BattleWon(battle);
    }

    static void SettleDefeat()
    {
        Game.Mode.OnFailed(TrackingManager.BattleResult.LOST);
        Game.countLoseToSale++;
        Game.countLoseToAd++;
        PlayerActions.BattleLost();
        Game.consWin = Game.consWinFullHP = 0;
    }

    /// <summary>Counts the actions for quests that do not depend on the result.</summary>
    static void CountActions()
    {
        int accuracy = Battle.numberOfShootedAmmo == 0 ? 0 : Battle.numberOfShootedAmmoOnZombie * 100 / Battle.numberOfShootedAmmo;
        PlayerActions.BattleEnded(accuracy, Battle.CountZBDeadAtOneReload, Battle.CountPlayerBehit);
        Battle.CountZBDeadAtOneReload = Battle.CountPlayerBehit = 0;
    }

    static void ReportAchievements(BattleConfig battle)
    {
        if (Game.achievementManager.OrNull() is not { } achievements)
            return;
        achievements.SubmitAchievement();
        achievements.ReportAchievementHeadShot(Battle.CounterHeadShotPerBattle);
        if (battle.bossID == 0)
            achievements.ReportAchievementKillZombies(ControlResult.zombieKilled);
    }
}
