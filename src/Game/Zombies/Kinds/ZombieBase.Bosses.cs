using Morvane.Engine;

namespace QProject;

/// <summary>What all bosses share: they only react to hits when their armour breaks, and their death ends the battle.</summary>
public abstract partial class ZombieBase
{
    /// <summary>
    /// Damage of a fire ability to a boss, in percent of its total health. The armour absorbs it like any other damage.
    /// </summary>
    const int FireShare = 20;

    /// <summary>Damage factor of a shot that would kill any other zombie.</summary>
    const int ForcedDeathFactor = 10;

    /// <summary>Seconds after the death until gifts appear, and until the body disappears.</summary>
    const float BossGifts = 4, BossRest = 8;

    /// <summary>Seconds from the death to the explosion, unless a boss has its own value.</summary>
    const float BossBlast = 3.5f;

    string? bossPhase;

    /// <summary>
    /// Whether a dead boss still has to drop gifts, and whether the achievement for bosses still has to count it.
    /// </summary>
    bool owesGifts, isLeaving;

    void BeginFight()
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
        int loss = Armour!.Absorb(hit.Ability == Skill_Type.Fire ? totalHP * FireShare / 100 : damage);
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
        Armour!.Wear(seconds);
        if (!beingSlow)
            Armour.Grow(speedRegenArmor * seconds);
    }

    /// <summary>
    /// Runs what follows from the death of a boss: the camera, the script of its body, an explosion that wins the
    /// battle, gifts, and the removal of the body.
    /// </summary>
    /// <param name="blastAfter">Seconds until the explosion.</param>
    /// <param name="leavesGifts">Whether gifts also appear when the smoke has cleared.</param>
    protected void EndBoss(float blastAfter = BossBlast, bool leavesGifts = false)
    {
        TracePhase("dead");
        (owesGifts, isLeaving) = (leavesGifts, true);
        zombieSbApEffControl.OrNull()?.DeActiveEffect();
        Game.player.OrNull()?.CameraBossDead();
        GetComponent<SC_EF_LoadEF_01>()?.batAanim = true;
        StartRoutine(WinWithBlast(blastAfter));
        StartRoutine(CreateGift());
        StartRoutine(DestroyedObject());
    }

    IEnumerator<Wait> WinWithBlast(float time)
    {
        yield return Wait.Seconds(time);
        if (Game.player.OrNull() is not { } player)
            yield break;
        player.UseFireSpecial(Transform.Position with { Y = 0 });
        Battle.DecideWin();
    }

    IEnumerator<Wait> CreateGift()
    {
        yield return Wait.Seconds(BossGifts);
        LeaveOwedGifts();
    }

    void LeaveOwedGifts()
    {
        if (owesGifts)
            DropGifts(withBossTokens: true);
        owesGifts = false;
    }

    IEnumerator<Wait> DestroyedObject()
    {
        yield return Wait.Seconds(BossRest);
        Despawn();
        SettleBoss();
    }

    /// <summary>
    /// Drops the gifts, and counts the boss for its achievement. Also called when the battle ends earlier, because it does
    /// not always wait until the body has disappeared.
    /// </summary>
    void SettleBoss()
    {
        LeaveOwedGifts();
        if (isLeaving)
            PlayerActions.BossGone();
        isLeaving = false;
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
