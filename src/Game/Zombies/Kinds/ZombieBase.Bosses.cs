using Morvane.Engine;

namespace QProject;

/// <summary>What the bosses share: they flinch only when their armour breaks, and their end is the end of the battle.</summary>
public abstract partial class ZombieBase
{
    /// <summary>A fire ability costs a boss this share of all its health, in percent.</summary>
    const int FireShare = 20;

    /// <summary>A shot that would kill anybody else is only a strong one.</summary>
    const int ForcedDeathFactor = 10;

    /// <summary>Seconds after the death until gifts lie there, and until the body is gone.</summary>
    const float BossGifts = 4, BossRest = 8;

    /// <summary>Seconds from the death to the blast, unless a boss has a pace of his own.</summary>
    const float BossBlast = 3.5f;

    string? bossPhase;

    /// <summary>What a dead boss still brings: his gifts, and the news that he is gone.</summary>
    bool owesGifts, isLeaving;

    void BeginFight()
    {
        Armour!.Begin(armor);
        Game.boss = this;
    }

    /// <summary>Answers the health that a shot has cost.</summary>
    protected int HurtBoss(in Strike strike)
    {
        if (isDeadAlready || isProtected())
            return 0;
        var part = strike.Part;
        int loss = Armour!.Absorb(strike.IsForcedDead ? strike.Damage * ForcedDeathFactor : strike.Damage);
        if (part == ZombiePart.Shield || (part == ZombiePart.Head && zombieEquipment is { hasHat: true }))
        {
            Hurt(part == ZombiePart.Head ? ZombiePart.Hat : part, loss);
            AnswerHit(strike);
            return 0;
        }
        if (part == ZombiePart.Head)
            curHeadHP = Math.Max(0, curHeadHP - loss);
        else
            HurtPart(part, loss);
        curTotalHP = Math.Max(0, curTotalHP - loss);
        ShowTotalHP();
        AnswerHit(strike);
        if (isDead())
            Dead(part, AnimSkill.None, AnimStrength.Normal);
        else if (strike.ByFlameThrower)
            CatchFire(loss, strike.Flame);
        else if (strike.Freezes)
            Freeze(strike.Point);
        saveOldHPBulletHit = curTotalHP;
        return loss;
    }

    protected void HurtBossBySkill(in Strike strike)
    {
        if (isDeadAlready || isProtected())
            return;
        int damage = ShowSkillDamage(strike);
        int loss = Armour!.Absorb(strike.Ability == Skill_Type.Fire ? totalHP * FireShare / 100 : damage);
        curHeadHP = Math.Max(0, curHeadHP - loss);
        HurtBody(loss, withLimbs: true);
        ShowTotalHP();
        AnswerHit(strike);
        if (isDead())
            Dead(strike.Skill == AnimSkill.None ? ZombiePart.BodyUpper : ZombiePart.None, strike.Skill, AnimStrength.Normal, strike.Ability);
        else if (strike.Flame != null)
            CatchFire(loss, strike.Flame);
        else if (strike.Freezes)
            Freeze(strike.Point);
    }

    /// <summary>The armour wears down under what has hit it; a broken one grows again, though in no slow motion.</summary>
    protected void AgeArmor(float seconds)
    {
        Armour!.Wear(seconds);
        if (!beingSlow)
            Armour.Grow(speedRegenArmor * seconds);
    }

    /// <summary>What follows from a boss's death: the view, the script of its body, a blast that wins the battle, gifts, and it is gone.</summary>
    /// <param name="blastAfter">Seconds until the blast.</param>
    /// <param name="leavesGifts">Gifts lie there when the smoke is gone, too.</param>
    protected void EndBoss(float blastAfter = BossBlast, bool leavesGifts = false)
    {
        TellPhase("dead");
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

    /// <summary>The battle does not always wait until a dead boss has gone.</summary>
    void SettleBoss()
    {
        LeaveOwedGifts();
        if (isLeaving)
            Deeds.BossGone();
        isLeaving = false;
    }

    /// <summary>For whoever reads along: the phases of the fight in their order.</summary>
    protected void TellPhase(string phase)
    {
        if (bossPhase == phase)
            return;
        bossPhase = phase;
        Trace.Event("boss-phase", $"kind={ZOMBIE_TYPE} phase={phase} health={curTotalHP}");
    }
}
