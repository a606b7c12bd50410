using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>When a zombie is dead, and what its death does for the battle and the player.</summary>
public abstract partial class ZombieBase
{
    /// <summary>Seconds that a body lies after its last movement.</summary>
    const float RestSeconds = 0.8f;

    /// <summary>How far gifts of one zombie lie from each other.</summary>
    const float GiftScatter = 1.5f;

    public bool giftDropEnabled = true;

    /// <summary>The body was destroyed: what is left of it bursts here.</summary>
    [Runtime] public bool isDeadImmediate;
    [Runtime] public Vector3 posEffexplore;
    [Runtime] public ZombiePart partDead;

    bool isKillReported;

    /// <summary>
    /// Whether the zombie has no health left in the whole, the head or the trunk, has lost three limbs, or is out of the
    /// battle.
    /// </summary>
    public bool isDead() => curTotalHP < 1 || curHeadHP < 1 || curBodyHP < 1 || numOfDeadPart > 2 || !SceneObject.ActiveInHierarchy || isDespawned;

    public virtual void Dead(ZombiePart part, AnimSkill skill, AnimStrength strength)
    {
        if (isDeadAlready)
            return;
        if (giftDropEnabled)
            LeaveGifts();
        Dead(part, skill, strength, Skill_Type.None);
    }

    /// <summary>What a kill leaves on the field, and its share in the player's row of kills.</summary>
    protected void LeaveGifts()
    {
        DropGifts(withBossTokens: this is ZombieBoss1 or ZombieTroll);
        Screens.comboController?.combo?.PlusCombo();
    }

    /// <param name="withBossTokens">A live event adds what it pays for bosses.</param>
    void DropGifts(bool withBossTokens)
    {
        var gifts = Game.Mode.Gifts.GetRadomZombieGiftReward(zombieConfig.giftPercent);
        AddEventGifts(gifts, withBossTokens);
        AddEventScore();
        bool forceOnGround = this is ZombieDesmodus or ZombieTroll;
        for (int i = 0; i < gifts.Count; i++)
        {
            var place = Transform.Position;
            if (i > 0)
                place += new Vector3(RandomSource.Engine.Range(-GiftScatter, GiftScatter), 0, RandomSource.Engine.Range(-GiftScatter, GiftScatter));
            Screens.giftController?.gift?.CreateGift(gifts[i], place, forceOnGround);
        }
    }

    /// <summary>Kills the zombie, whatever brought that: once a life.</summary>
    public virtual void Dead(ZombiePart part, AnimSkill skill, AnimStrength strength, Skill_Type skillType)
    {
        if (!isDeadAlready)
        {
            OwnCollider?.Enabled = false;
            (livingState, timeDead, isDeadAlready) = (ZombieLivingState.ZOMBIE_DYING, Clock.Time, true);
            ReportKill();
            OnZombieDie?.Invoke();
            DropWornThings();
            stateManager?.Dead(part, skill, strength);
            SoundManager.instance.ZombieDead(stateManager is not ZombieCrawlStateManager, (ZombieModel)zombieConfig.zombieType, Transform.Position);
            CountKill(part, skill, skillType);
        }
        Game.zombilePool.OrNull()?.CacheActiveColliders();
    }

    /// <summary>The battle hears of each death once, though a burst body dies a second time when its hits are settled.</summary>
    void ReportKill()
    {
        if (isKillReported)
            return;
        isKillReported = true;
        Battle.ReallyDead(this);
    }

    void DropWornThings()
    {
        if (zombieEquipment is { hasShield: true })
            zombieEquipment.Remove(EquipType.Shield);
        if (zombieEquipment is { hasHat: true })
            zombieEquipment.Remove(EquipType.Hat);
        if (CanAttackByStick())
            zombieEquipment!.EventEquip?.DropAndDeactive(false);
    }

    void CountKill(ZombiePart part, AnimSkill skill, Skill_Type skillType)
    {
        if (skillType != Skill_Type.None)
            Battle.CountZBDeadAtOneSkill++;
        else
            Battle.CountZBDeadAtOneShot++;
        Battle.CountZBDeadAtOneReload++;
        if (part != ZombiePart.Head)
            Battle.deadByShotBody++;
        if (Game.Mode.HasScore)
            ARScoreUI.instance?.SetAppendScore(baseScore);
        ControlResult.zombieKilled++;
        Deeds.Killed(this, part, skill, skillType, CountsForEvent);
    }

    /// <summary>The clip of a death has begun, so long it lasts: the body goes a little later.</summary>
    [Message]
    public virtual void DeadDone(float timeLength)
    {
        if (livingState != ZombieLivingState.ZOMBIE_DYING || IsBoss)
            return;                                 // bosses lie there longer: their end is a script
        timeDestroying = timeLength;
        StartRoutine(DestroyedMe(timeLength + (RestOfRage() is > 0 and var rest ? rest : RestSeconds)));
    }

    /// <summary>Seconds that a slow motion goes on, 0 without one.</summary>
    protected float RestOfRage()
    {
        float rest = beingSlow ? Battle.timePow - Battle.currentTimePow : 0;
        return rest > 0 && rest < Battle.timePow ? rest : 0;
    }

    /// <summary>The body has nothing left: the kind shows a burst in place of a fall.</summary>
    public void DeadImmediate(Vector3 position, ZombiePart part)
    {
        (isDeadImmediate, livingState, timeDead) = (true, ZombieLivingState.ZOMBIE_DYING, Clock.Time);
        (posEffexplore, partDead) = (position, part);
        zombieSbApEffControl.OrNull()?.DeActiveEffect();
        ReportKill();
    }

    /// <summary>What some missions pay for a kill.</summary>
    public void AddEventScore() => Game.Mode.PayKill(this);

    /// <summary>Pays points where the body falls.</summary>
    internal void AddScore(eTypeLuckyGift kind, int score)
    {
        var reward = new ConfigLuckyMissionGiftRecord { typeGift = kind, number = score };
        Battle.AddTotalReward(reward);
        Battle.AddItemDrop(new ConfigLuckyMissionGiftRecord(reward));
        var place = headCollider.OrNull()?.Transform.Position ?? Transform.Position;
        var gift = Screens.giftController?.gift;
        if (kind == eTypeLuckyGift.FrankScore)
            gift?.ShowTextFrankensteinScore(place + Vector3.UnitY, score);
        else
        {
            Screens.mainUIController?.mainUIEvent?.AddSpecialWeaponTrialScore(score);
            gift?.ShowTextCrossbowScore(place + Vector3.UnitY * 0.25f, score);
        }
    }

    // Arrows that stick in it

    public void CreateArrow(ZombiePartDetectOnHit part, Transform arrow, BulletHit bulletHit) => part.CreateArrow(arrow, bulletHit);

    /// <summary>Takes the arrows off a part; from a limb they fall together, whichever half was hit.</summary>
    public void RemoveAllArrowOnPart(ZombiePart part)
    {
        foreach (var detector in GetComponentsInChildren<ZombiePartDetectOnHit>())
            if (detector.IsOnSameLimb(part))
                detector.RemoveAllArrow();
    }

    public void RemoveAllArrow()
    {
        foreach (var detector in GetComponentsInChildren<ZombiePartDetectOnHit>())
            detector.RemoveAllArrow();
    }
}
