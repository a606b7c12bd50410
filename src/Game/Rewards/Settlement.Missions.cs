using Morvane.Engine;

namespace QProject;

/// <summary>What a mission's end means for the map, for the streaks, and for quests and achievements.</summary>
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
        CountDeeds();
        ReportAchievements(battle);
    }

    /// <summary>How far the player came in a mode without an end, and whether that is a record.</summary>
    public static void SettleRun()
    {
        int wave = Battle.GetCurrentWave();
        if (wave > Record.CurrentEndlessWave || Record.FirstTimeEndlessMission)
            ControlResult.SaveEndlessHighScore();
        if (wave > Record.CurrentBonusEndlessWave)
            ControlResult.SaveEndlessBonusWave();
        if (Game.Mode is EndlessMode && Record.FirstTimeEndlessMission)
        {
            Record.FirstTimeEndlessMission = false;
            Game.CallFirstEndlessMissionComplete();
        }
        CountDeeds();
    }

    static void CountBattle()
    {
        if (Record.playBatleTime < int.MaxValue)
            Record.playBatleTime++;
        // The crates of the crossbow trial cost what is shot anywhere.
        if (ServerConfigManager.instance.isMonkeyEventValid && !QTutorialManager.isTutorialPlay)
            Game.AddMonkeyEventZombieKillFromBattle(ControlResult.zombieKilled);
    }

    static void SettleWin(BattleConfig battle)
    {
        // Developers jump ahead by winning a battle that they have chosen.
        Record.curIndexMission = Math.Max(Record.curIndexMission, FastPlay.missionID);
        Game.Mode.TakeStep(battle);
        CountWin(battle);
        bool isUnhurt = Game.player.OrNull() is { } player && player.curHP == player.maxHP;
        Game.consWinFullHP = isUnhurt ? Game.consWinFullHP + 1 : 0;
        if (isUnhurt)
            Achieve(AchievementType.WinSeriesFullHP, Game.consWinFullHP);
        if (Clock.LocalNow.Hour == 0)
            Game.achievementManager.OrNull()?._Counter(AchievementType.WinBattle0amTo1am);
        if (!Battle.isAttacked)
            CountDaily(DailyQuestType.NotLostHealth);
    }

    static void CountWin(BattleConfig battle)
    {
        CountQuest(QuestType.WinBattle);
        CountDaily(DailyQuestType.WinBattle);
        switch (battle.difficultInfo)
        {
            case 1: CountDaily(DailyQuestType.WinEasy); break;
            case 2: CountDaily(DailyQuestType.WinNormal); break;
            case 3: CountDaily(DailyQuestType.WinHard); break;
        }
        if (battle.bossID != 0)
            CountDaily(DailyQuestType.KillBoss);
        Game.questManager.OrNull()?.CheckProperty(QuestType.ConsWin, ++Game.consWin);
        if (!Battle.isAttacked)
            CountQuest(QuestType.WinWithoutZombieAttacked);
        if (ControlResult.headShots == 0)
        {
            CountQuest(QuestType.WinWithoutHeadShot);
            CountDaily(DailyQuestType.WinWithoutHeadshot);
        }
        Game.dailyQuestManager.OrNull()?.Counter(DailyQuestType.ContinuousWin, Game.consWin);
        if (!DailyQuestManager.BuyBullet)
            CountDaily(DailyQuestType.NotBuyBullet);
        if (Battle.deadByShotBody == 0)
            CountQuest(QuestType.WinOnlyHeadShot);
        Game.questManager.OrNull()?.CheckProperty2(QuestType.WinWithXXBullet, Battle.numberOfShootedAmmo);
        if (Battle.numberOfShootedAmmo == 0)
            CountQuest(QuestType.WinOnlyUseGrenades);
    }

    static void SettleDefeat()
    {
        Game.Mode.Fail(TrackingManager.BattleResult.LOST);
        Game.countLoseToSale++;
        Game.countLoseToAd++;
        CountQuest(QuestType.Rampage);
        Game.consWin = Game.consWinFullHP = 0;
    }

    /// <summary>What counts whether or not the battle was won.</summary>
    static void CountDeeds()
    {
        int accuracy = Battle.numberOfShootedAmmo == 0 ? 0 : Battle.numberOfShootedAmmoOnZombie * 100 / Battle.numberOfShootedAmmo;
        Game.questManager.OrNull()?.CheckProperty(QuestType.Accuracy, accuracy);
        Achieve(AchievementType.KillZBSeriesNoReload, Battle.CountZBDeadAtOneReload);
        Achieve(AchievementType.BehitCount, Battle.CountPlayerBehit);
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

    static void CountQuest(QuestType deed) => Game.questManager.OrNull()?.Counter(deed);

    static void CountDaily(DailyQuestType deed) => Game.dailyQuestManager.OrNull()?.Counter(deed);

    static void Achieve(AchievementType kind, int value)
    {
        if (value != 0)
            Game.achievementManager.OrNull()?.CheckProperty(kind, value);
    }
}
