using Morvane.Engine;

namespace QProject;

// Actions in a battle and at its end.
public static partial class PlayerActions
{
    public static void BattleStarted() => Count(QuestType.TakeBattle);

    // Zombies

    /// <param name="isForEvent">Whether the zombie counts for a live event, whatever its kind.</param>
    public static void Killed(ZombieBase zombie, ZombiePart part, AnimSkill skill, Skill_Type ability, bool isForEvent)
    {
        int kind = zombie.zombieConfig.zombieType;
        int gun = Game.player.OrNull()?.gun.OrNull()?.gunID ?? 0;
        Count(DailyQuestType.KillZombies);
        if (part == ZombiePart.Head)
            Count(QuestType.KillingZombie_Type_Head, kind);
        Count(QuestType.KillZombies);
        Count(QuestType.KillingZombie_Type, kind);
        if (Game.player is { pow: true })
            Count(QuestType.KillZombieInRageMode, kind);
        Count(QuestType.BossKiller, kind);
        bool isKilledByGun = ability == Skill_Type.FireMiniGrenade || skill == AnimSkill.None || skill.IsBurning()
            || (ability == Skill_Type.None && skill == AnimSkill.Fire);
        if (isKilledByGun)
        {
            Count(QuestType.KillingFree_ByGun, gun);
            if (zombie.saveOldHPBulletHit == zombie.totalHP)
                Count(QuestType.OneShotKillZBCount);
        }
        if (ability == Skill_Type.Fire)
            Count(QuestType.KillingFree_Boss_Grenades, kind);
        if (Battle.isPlayerLowHP)
            Count(QuestType.KillZB_LowHP, kind);
        Count(AchievementType.KillZombie);
        if (IsCurrentAchievement(AchievementType.KillZBSeriesZBType, kind))
            Count(AchievementType.KillZBSeriesZBType);
        if (isForEvent)
            Count(EventQuestType.KillEventZombies);
        Count(EventQuestType.KillEventZombies, kind);
    }

    public static void KilledWithoutHeadShot(int times = 1) => Count(DailyQuestType.KillZombieNoHeadshot, times);

    public static void HeadShot(int gun, bool isForEvent)
    {
        if (isForEvent)
            Count(EventQuestType.HeadshotEventZombies);
        Count(DailyQuestType.Headshot);
        Count(QuestType.Headshot);
        RaiseTo(QuestType.HeadshotPerBattle, Battle.CounterHeadShotPerBattle);
        Count(QuestType.HeadshotZBByGunId, gun);
        Count(AchievementType.Headshot);
        RaiseTo(AchievementType.HeadShotXXXIn1Battle, Battle.CounterHeadShotPerBattle);
        if (ControlResult.headShotContinuously >= 2)
            RaiseTo(AchievementType.HeadshotContinuously, ControlResult.headShotContinuously);
    }

    public static void MultiHeadShotMade(int headShots) => Count(DailyQuestType.MultiHeadshot, headShots);

    /// <summary>Called when two or more zombies die at once.</summary>
    public static void MultiKillMade()
    {
        Count(QuestType.MultiKillCount);
        Count(EventQuestType.Multikill);
    }

    public static void QuadraKillsMade(int count) => Count(AchievementType.CountQuadraKill, count);

    public static void MultiKillShown() => Count(DailyQuestType.Multikill);

    /// <summary>A mega kill also counts as a multi kill.</summary>
    public static void CrowdKillShown()
    {
        Count(DailyQuestType.Megakill);
        MultiKillShown();
    }

    public static void CriticalHitShown() => Count(DailyQuestType.Critical);

    public static void ComboEnded(int kills)
    {
        RaiseTo(AchievementType.Combo, kills);
        RaiseTo(QuestType.Combo, kills);
    }

    public static void ArmShotOff()
    {
        Count(QuestType.ZombieArms);
        Count(DailyQuestType.KillZombieArm);
        Count(AchievementType.CollectXXXArm);
    }

    public static void LegShotOff()
    {
        Count(QuestType.ZombieLegs);
        Count(DailyQuestType.KillZombieLeg);
        Count(AchievementType.CollectXXXLeg);
    }

    public static void HatShotOff()
    {
        Count(QuestType.ShotOffHat);
        Count(EventQuestType.RemoveHat);
    }

    public static void ShieldShotOff() => Count(QuestType.ShotOffShield);

    /// <param name="guns">Ids of all guns that were fired in the battle.</param>
    public static void BossKilled(List<int> guns)
    {
        if (guns.Count == 0)
            Count(AchievementType.KillBossWithoutGun);
        else if (guns is [var gun] && IsCurrentAchievement(AchievementType.KillBossWithGun, gun))
            Count(AchievementType.KillBossWithGun);
        Game.achievementManager.OrNull()?.ReportAchievementKillBosses();
    }

    public static void BossDespawned() => Count(AchievementType.KillBoss);

    // Grenades, barrels and ice

    public static void GrenadeBurst(int zombies)
    {
        Count(QuestType.KillingFree_ByGrenades, times: zombies);
        RaiseTo(QuestType.KillZombieConcByGenerades, zombies);
        Count(AchievementType.GrenadesKillXXX, zombies);
        Count(DailyQuestType.UseGrenade);
        KilledWithoutHeadShot(zombies);
    }

    public static void BarrelBurst(int zombies)
    {
        Count(QuestType.KillZombieByDrumExplosed, times: zombies);
        RaiseTo(QuestType.KillZombieConcByDrumExplosed, zombies);
        Count(DailyQuestType.BurstZombie, zombies);
        KilledWithoutHeadShot(zombies);
    }

    public static void ZombiesFrozen(int zombies)
    {
        Count(QuestType.FreezeZombie, times: zombies);
        RaiseTo(QuestType.FreezeZombieConc, zombies);
        Count(DailyQuestType.FreezeZombie, zombies);
    }

    public static void ObjectDestroyed(eTypeDynamicObject kind) => Count(EventQuestType.Destroy, (int)kind);

    // The gun

    public static void BulletFired()
    {
        Count(AchievementType.ShotBullet);
        Count(QuestType.LordOfWard);
    }

    /// <param name="kills">Kills since the last reload.</param>
    public static void Reloaded(int kills)
    {
        Count(QuestType.Reload);
        RaiseTo(AchievementType.KillZBSeriesNoReload, kills);
    }

    public static void GunChanged() => Count(QuestType.ChangeGun);

    // The player

    public static void Hit(int times) => RaiseTo(AchievementType.BehitCount, times);

    public static void AidKitUsed()
    {
        Count(QuestType.UseAID);
        Game.trackingManager.OrNull()?.AidKitUsed();
        Count(DailyQuestType.RestoreHealth);
        Game.deltaDNATrackingManager.OrNull()?.UseAidKit();
    }

    public static void Revived() => Count(DailyQuestType.RestoreLife);

    public static void RageFilledWithoutShot() => Count(DailyQuestType.NoShootBeforeRage);

    public static void RagedWithoutShot() => Count(DailyQuestType.NoShootWhileRage);

    public static void GiftFound(ConfigGiftRewardRecord gift)
    {
        Count(QuestType.Bonus);
        Game.trackingManager.OrNull()?.GiftReceived(gift);
    }

    // End of the battle

    /// <summary>Called as soon as a battle is won; <see cref="BattleWon"/> follows with its result.</summary>
    public static void FieldCleared(bool isEachShotHit)
    {
        if (Game.achievementManager.OrNull() is not { } achievements)
            return;
        Count(AchievementType.FinishMission);
        achievements.ReportAchievementFinishMission();
        if (!isEachShotHit)
            return;
        Count(AchievementType.Accuracy);
        achievements.ReportAchievementAccuracy();
    }

    public static void BattleWon(BattleConfig battle)
    {
        Count(QuestType.WinBattle);
        Count(DailyQuestType.WinBattle);
        switch (battle.difficultInfo)
        {
            case 1: Count(DailyQuestType.WinEasy); break;
            case 2: Count(DailyQuestType.WinNormal); break;
            case 3: Count(DailyQuestType.WinHard); break;
        }
        if (battle.bossID != 0)
            Count(DailyQuestType.KillBoss);
        RaiseTo(QuestType.ConsWin, Game.consWin);
        Count(DailyQuestType.ContinuousWin, Game.consWin);
        if (Clock.LocalNow.Hour == 0)
            Count(AchievementType.WinBattle0amTo1am);
        if (!DailyQuestManager.BuyBullet)
            Count(DailyQuestType.NotBuyBullet);
        if (!Battle.isAttacked)
        {
            Count(QuestType.WinWithoutZombieAttacked);
            Count(DailyQuestType.NotLostHealth);
        }
        if (Game.consWinFullHP != 0)
            RaiseTo(AchievementType.WinSeriesFullHP, Game.consWinFullHP);
        CountWinningShots();
    }

    static void CountWinningShots()
    {
        if (ControlResult.headShots == 0)
        {
            Count(QuestType.WinWithoutHeadShot);
            Count(DailyQuestType.WinWithoutHeadshot);
        }
        if (Battle.deadByShotBody == 0)
            Count(QuestType.WinOnlyHeadShot);
        if (Battle.numberOfShootedAmmo == 0)
            Count(QuestType.WinOnlyUseGrenades);
        Game.questManager.OrNull()?.CheckProperty2(QuestType.WinWithXXBullet, Battle.numberOfShootedAmmo);
    }

    public static void BattleLost() => Count(QuestType.Rampage);

    /// <summary>Called for every battle, won or lost.</summary>
    /// <param name="accuracy">Percentage of shots that hit a zombie.</param>
    public static void BattleEnded(int accuracy, int killsSinceReload, int hitsTaken)
    {
        RaiseTo(QuestType.Accuracy, accuracy);
        if (killsSinceReload != 0)
            RaiseTo(AchievementType.KillZBSeriesNoReload, killsSinceReload);
        if (hitsTaken != 0)
            RaiseTo(AchievementType.BehitCount, hitsTaken);
    }
}
