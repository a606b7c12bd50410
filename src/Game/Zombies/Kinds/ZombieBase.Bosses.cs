using Morvane.Engine;

namespace QProject;

// What all bosses share: they only react to hits when their armour breaks, and their death ends the battle.
public abstract partial class ZombieBase
{
    /// <summary>
    /// Damage of a fire ability to a boss, in percent of its total health. The armour absorbs it like any other damage.
    /// </summary>
    const int FireDamagePercent = 20;

    /// <summary>Damage factor of a shot that would kill any other zombie.</summary>
    const int ForcedDeathFactor = 10;

    /// <summary>Seconds after the death until gifts appear, and until the body disappears.</summary>
    const float BossGiftSeconds = 4, BossBodySeconds = 8;

    /// <summary>Seconds from the death to the explosion, unless a boss has its own value.</summary>
    const float BossBlastSeconds = 3.5f;

    string? bossPhase;

    /// <summary>Whether a dead boss still has to drop gifts.</summary>
    bool hasPendingGifts;

    /// <summary>Whether the achievement for bosses still has to count this dead boss.</summary>
    bool isAchievementPending;

    void StartBossFight()
    {
        Armour!.Begin(armor);
        Game.boss = this;
    }

    /// <summary>Applies a shot. Returns the health that it has cost.</summary>
    protected int HurtBoss(in HitInfo hit)
    {
        if (isDeadAlready || isProtected())
            return 0;
        var part = hit.Part;
        int loss = Armour!.Absorb(hit.IsForcedDead ? hit.Damage * ForcedDeathFactor : hit.Damage);
        if (part == ZombiePart.Shield || (part == ZombiePart.Head && zombieEquipment is { hasHat: true }))
        {
            Hurt(part == ZombiePart.Head ? ZombiePart.Hat : part, loss);
            PlayHitFeedback(hit);
            return 0;
        }
        if (part == ZombiePart.Head)
            curHeadHP = Math.Max(0, curHeadHP - loss);
        else
            HurtPart(part, loss);
        curTotalHP = Math.Max(0, curTotalHP - loss);
        ShowTotalHP();
        PlayHitFeedback(hit);
        if (isDead())
            Dead(part, AnimSkill.None, AnimStrength.Normal);
        else if (hit.ByFlameThrower)
            CatchFire(loss, hit.Flame);
        else if (hit.Freezes)
            Freeze(hit.Point);
        saveOldHPBulletHit = curTotalHP;
        return loss;
    }

    protected void HurtBossBySkill(in HitInfo hit)
    {
        if (isDeadAlready || isProtected())
            return;
        int damage = ShowSkillDamage(hit);
        int loss = Armour!.Absorb(hit.Ability == Skill_Type.Fire ? totalHP * FireDamagePercent / 100 : damage);
        curHeadHP = Math.Max(0, curHeadHP - loss);
        HurtBody(loss, withLimbs: true);
        ShowTotalHP();
        PlayHitFeedback(hit);
        if (isDead())
            Dead(hit.Skill == AnimSkill.None ? ZombiePart.BodyUpper : ZombiePart.None, hit.Skill, AnimStrength.Normal, hit.Ability);
        else if (hit.Flame != null)
            CatchFire(loss, hit.Flame);
        else if (hit.Freezes)
            Freeze(hit.Point);
    }

    /// <summary>
    /// Wears the armour down by the damage that it has absorbed. Broken armour regenerates, but not during slow motion.
    /// </summary>
    protected void UpdateArmor(float seconds)
    {
        Armour!.WearDown(seconds);
        if (!beingSlow)
            Armour.Regenerate(speedRegenArmor * seconds);
    }

    /// <summary>
    /// Runs what follows from the death of a boss: the camera, the effects of its body, an explosion that wins the
    /// battle, gifts, and the removal of the body.
    /// </summary>
    /// <param name="blastSeconds">Seconds until the explosion.</param>
    /// <param name="dropsGiftsLater">Whether gifts also appear when the smoke has cleared.</param>
    protected void EndBoss(float blastSeconds = BossBlastSeconds, bool dropsGiftsLater = false)
    {
        TracePhase("dead");
        (hasPendingGifts, isAchievementPending) = (dropsGiftsLater, true);
        zombieSbApEffControl.OrNull()?.DeActiveEffect();
        Game.player.OrNull()?.CameraBossDead();
        GetComponent<SC_EF_LoadEF_01>()?.batAanim = true;
        StartRoutine(WinWithBlast(blastSeconds));
        StartRoutine(CreateGift());
        StartRoutine(DestroyedObject());
    }

    IEnumerator<Wait> WinWithBlast(float delaySeconds)
    {
        yield return Wait.Seconds(delaySeconds);
        if (Game.player.OrNull() is not { } player)
            yield break;
        player.UseFireSpecial(Transform.Position with { Y = 0 });
        Battle.DecideWin();
    }

    IEnumerator<Wait> CreateGift()
    {
        yield return Wait.Seconds(BossGiftSeconds);
        DropPendingGifts();
    }

    void DropPendingGifts()
    {
        if (hasPendingGifts)
            DropGifts(withBossTokens: true);
        hasPendingGifts = false;
    }

    IEnumerator<Wait> DestroyedObject()
    {
        yield return Wait.Seconds(BossBodySeconds);
        Despawn();
        CompleteBossDeath();
    }

    /// <summary>
    /// Drops the gifts, and counts the boss for its achievement. Also called when the battle ends earlier, because it does
    /// not always wait until the body has disappeared.
    /// </summary>
    void CompleteBossDeath()
    {
        DropPendingGifts();
        if (isAchievementPending)
            PlayerActions.BossDespawned();
        isAchievementPending = false;
    }

    /// <summary>Writes each new phase of the fight to the trace.</summary>
    protected void TracePhase(string phase)
    {
        if (bossPhase == phase)
            return;
        bossPhase = phase;
        Trace.Event("boss-phase", $"kind={ZOMBIE_TYPE} phase={phase} health={curTotalHP}");
    }
}
