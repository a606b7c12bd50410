using System.Numerics;
using Morvane.Engine;

namespace QProject;

// When a zombie is dead, and what its death does for the battle and the player.
public abstract partial class ZombieBase
{
    /// <summary>Seconds that a body lies after its last movement.</summary>
    const float LyingSeconds = 0.8f;

    /// <summary>Maximum offset in metres, along each axis, between the body and its second and further gifts.</summary>
    const float GiftSpread = 1.5f;

    public bool giftDropEnabled = true;

    /// <summary>Whether the body was blown apart.</summary>
    [Runtime] public bool isDeadImmediate;

    /// <summary>Position at which it bursts.</summary>
    [Runtime] public Vector3 posEffexplore;

    /// <summary>The part whose loss has blown it apart.</summary>
    [Runtime] public ZombiePart partDead;

    bool isKillReported;

    /// <summary>
    /// Whether the total, head or trunk health is used up, three limbs are lost, or the zombie is not in the battle. This
    /// can be true before <see cref="isDeadAlready"/>, which is set when the zombie begins to die.
    /// </summary>
    public bool isDead() => curTotalHP < 1 || curHeadHP < 1 || curBodyHP < 1 || numOfDeadPart > 2 || !SceneObject.ActiveInHierarchy || isDespawned;

    /// <summary>
    /// Kills the zombie, and rewards the kill if <see cref="giftDropEnabled"/> is set. The overload with an ability gives no
    /// reward.
    /// </summary>
    public virtual void Dead(ZombiePart part, AnimSkill skill, AnimStrength strength)
    {
        if (isDeadAlready)
            return;
        if (giftDropEnabled)
            RewardKill();
        Dead(part, skill, strength, Skill_Type.None);
    }

    /// <summary>Drops the gifts of a kill, and counts it for the player's combo.</summary>
    protected void RewardKill()
    {
        DropGifts(withBossTokens: this is ZombieBoss1 or ZombieTroll);
        Screens.comboController?.combo?.PlusCombo();
    }

    /// <param name="withBossTokens">Whether live events add their tokens for bosses.</param>
    void DropGifts(bool withBossTokens)
    {
        var gifts = Game.Mode.Gifts.GetRadomZombieGiftReward(zombieConfig.giftPercent);
        AddEventGifts(gifts, withBossTokens);
        AddEventScore();
        bool forceOnGround = this is ZombieDesmodus or ZombieTroll;
        for (int i = 0; i < gifts.Count; i++)
        {
            var position = Transform.Position;
            if (i > 0)
                position += new Vector3(RandomSource.Engine.Range(-GiftSpread, GiftSpread), 0, RandomSource.Engine.Range(-GiftSpread, GiftSpread));
            Screens.giftController?.gift?.CreateGift(gifts[i], position, forceOnGround);
        }
    }

    /// <summary>Kills the zombie, whatever the cause. Only the first call per spawn counts.</summary>
    public virtual void Dead(ZombiePart part, AnimSkill skill, AnimStrength strength, Skill_Type skillType)
    {
        if (!isDeadAlready)
        {
            OwnCollider?.Enabled = false;
            (livingState, timeDead, isDeadAlready) = (ZombieLivingState.ZOMBIE_DYING, Clock.Time, true);
            ReportKill();
            OnZombieDie?.Invoke();
            DropEquipment();
            stateManager?.Dead(part, skill, strength);
            SoundManager.instance.ZombieDead(stateManager is not ZombieCrawlStateManager, (ZombieModel)zombieConfig.zombieType, Transform.Position);
            CountKill(part, skill, skillType);
        }
        Game.zombilePool.OrNull()?.CacheActiveColliders();
    }

    /// <summary>
    /// Reports the death to the battle, only once. A body that was blown apart dies again when its hits are processed.
    /// </summary>
    void ReportKill()
    {
        if (isKillReported)
            return;
        isKillReported = true;
        Battle.ReallyDead(this);
    }

    void DropEquipment()
    {
        if (zombieEquipment is { hasShield: true })
            zombieEquipment.Remove(EquipType.Shield);
        if (zombieEquipment is { hasHat: true })
            zombieEquipment.Remove(EquipType.Hat);
        if (CanAttackByStick())
            zombieEquipment!.EventEquip?.DropAndDeactive(force: false);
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
        PlayerActions.Killed(this, part, skill, skillType, CountsForEvent);
    }

    /// <summary>Clip event: a death animation of this length has begun. The body is removed a little after its end.</summary>
    [Message]
    public virtual void DeadDone(float timeLength)
    {
        if (livingState != ZombieLivingState.ZOMBIE_DYING || IsBoss)
            return;                                 // bosses stay longer: their end is scripted
        timeDestroying = timeLength;
        float slowMotionSeconds = GetSlowMotionSecondsLeft();
        StartRoutine(DestroyedMe(timeLength + (slowMotionSeconds > 0 ? slowMotionSeconds : LyingSeconds)));
    }

    /// <summary>Seconds left of the player's rage; 0 without one.</summary>
    protected float GetSlowMotionSecondsLeft() =>
        beingSlow && Battle.zombiesState == Gameplay.eZombiesState.SlowMotion ? Battle.timePow - Battle.currentTimePow : 0;

    /// <summary>Kills a zombie whose body was blown apart. Its class shows a burst instead of a fall.</summary>
    public void DeadImmediate(Vector3 position, ZombiePart part)
    {
        (isDeadImmediate, livingState, timeDead) = (true, ZombieLivingState.ZOMBIE_DYING, Clock.Time);
        (posEffexplore, partDead) = (position, part);
        zombieSbApEffControl.OrNull()?.DeActiveEffect();
        ReportKill();
    }

    /// <summary>Adds the points that some modes give for a kill.</summary>
    public void AddEventScore() => Game.Mode.AddKillScore(this);

    /// <summary>Adds points to the reward, and shows them where the body falls.</summary>
    internal void AddScore(eTypeLuckyGift kind, int score)
    {
        var reward = new ConfigLuckyMissionGiftRecord { typeGift = kind, number = score };
        Battle.AddTotalReward(reward);
        Battle.AddItemDrop(new ConfigLuckyMissionGiftRecord(reward));
        var position = headCollider.OrNull()?.Transform.Position ?? Transform.Position;
        var gift = Screens.giftController?.gift;
        if (kind == eTypeLuckyGift.FrankScore)
            gift?.ShowTextFrankensteinScore(position + Vector3.UnitY, score);
        else
        {
            Screens.mainUIController?.mainUIEvent?.AddSpecialWeaponTrialScore(score);
            gift?.ShowTextCrossbowScore(position + Vector3.UnitY * 0.25f, score);
        }
    }

    // Arrows that stick in it

    public void CreateArrow(ZombiePartDetectOnHit part, Transform arrow, BulletHit bulletHit) => part.CreateArrow(arrow, bulletHit);

    /// <summary>Removes the arrows from a part, and from both halves if it is a limb.</summary>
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
