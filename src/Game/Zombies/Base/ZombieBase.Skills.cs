using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Hits by abilities, explosions and flames. They hit the whole body instead of a part, and are processed at once.
public abstract partial class ZombieBase
{
    /// <summary>Force and radius that an explosion adds to the push.</summary>
    const float BlastForce = 8000, BlastRadius = 100;

    /// <summary>Force with which an ability throws the body.</summary>
    const float ThrowForce = 1500, ThrowForceInSlowMotion = 15;

    /// <summary>Position beside the crosshair, where no other pop-up appears.</summary>
    internal static readonly Vector3 fatalPopupOffset = new(-0.43f, -0.1f, 0);

    /// <summary>
    /// Applies a hit by an ability, explosion or flame. Launched grenades do the gun's damage instead of their own.
    /// </summary>
    public virtual void BeHitSkill(in HitInfo hit)
    {
        if (IsBoss)
        {
            HurtBossBySkill(hit);
            return;
        }
        if (IsImmune || isDeadAlready)
            return;
        int damage = ShowSkillDamage(hit);
        var flame = hit.Flame;
        flame?.isCrit = false;
        bool hurtsWholeBody = flame == null || !FlamesHurtTrunkOnly;
        if (hurtsWholeBody)
            curHeadHP = Math.Max(0, curHeadHP - damage);
        HurtBody(damage, withLimbs: hurtsWholeBody);
        PlayHitFeedback(hit);
        if (!isDead())
        {
            ApplySkillReaction(hit, damage);
            ShowTotalHP();
            return;
        }
        if (flame == null || beingFrozen)
            zombieSbApEffControl.OrNull()?.DeActiveEffect();
        ThrowBySkill(hit);
        ShowTotalHP();
        if (hit.IsRagdoll)
        {
            Dead(ZombiePart.None, hit.Skill, AnimStrength.Normal, hit.Ability);
        }
        else
        {
            var part = flame == null ? GetRandomPart() : ZombiePart.BodyBelow;
            Dead(part, hit.Skill.IsBurning() ? hit.Skill : AnimSkill.None, AnimStrength.Normal, hit.Ability);
        }
        RewardKill();
        if (flame != null || hit.ShockWave != null || hit.Ability == Skill_Type.FireMiniGrenade)
            PlayerActions.KilledWithoutHeadShot();          // thrown grenades and barrels report their kills themselves
        hit.ShockWave?.AddKill();
        flame?.AddKill();
    }

    /// <summary>
    /// Shows the damage, and returns the damage to apply. That can differ from the number shown and from the ability's own.
    /// </summary>
    int ShowSkillDamage(in HitInfo hit)
    {
        var (damage, shockWave, flame) = (hit.Damage, hit.ShockWave, hit.Flame);
        var position = (headPart.OrNull()?.Transform ?? Transform).Position;
        if (shockWave == null && flame == null)
        {
            bool isCrit = false;
            if (hit.Ability == Skill_Type.FireMiniGrenade && Gun is { } gun)
                damage = gun.GetDamage(out isCrit);
            Screens.ShowDamage(damage, isCrit, position);
            return damage;
        }
        if (shockWave != null)
            Screens.ShowDamage(shockWave.damage, shockWave.isCrit, position);
        if (flame != null)
            Screens.ShowDamage(flame.damage, flame.isCrit, position);
        if ((flame?.isCrit ?? shockWave!.isCrit) && !isDead())
            ShowPopup(ePopup.Fatal, Screens.AimPoint + fatalPopupOffset, number: 0);
        return damage;
    }

    void HurtBody(int damage, bool withLimbs)
    {
        curBodyHP = Math.Max(0, curBodyHP - damage);
        if (withLimbs)
        {
            curLArmHP = HurtLimb(curLArmHP, damage);
            curRArmHP = HurtLimb(curRArmHP, damage);
            curLLegHP = HurtLimb(curLLegHP, damage);
            curRLegHP = HurtLimb(curRLegHP, damage);
        }
        curTotalHP = Math.Max(0, curTotalHP - damage);
    }

    int HurtLimb(int health, int damage)
    {
        if (health < 1)
            return health;
        if (health > damage)
            return health - damage;
        numOfDeadPart++;
        return 0;
    }

    void ThrowBySkill(in HitInfo hit)
    {
        var (pointHit, dir) = (hit.Point, hit.Direction);
        if ((myRagdollState & RagdollState.DeadSpecialState) != 0 && isSpecicalState())
        {
            myRagdollEff = new RagdollEffect();
            myRagdollEff.SetForceEffect(Vector3.Zero, pointHit);
        }
        else if ((myRagdollState & RagdollState.DeadBySkill) != 0 && (hit.IsRagdoll || stateManager is { IsThrownByAnySkill: true }))
        {
            var force = dir == Vector3.Zero ? dir : Vector3.Normalize(dir) * (beingSlow ? ThrowForceInSlowMotion : ThrowForce);
            myRagdollEff = new RagdollEffect();
            if (hit.IsRagdoll && hit.Ability != Skill_Type.Ice)
                myRagdollEff.SetMixEffect(force, pointHit, beingSlow ? BlastForce * ZombieRagdoll.SlowMotionFactor : BlastForce, pointHit, BlastRadius);
            else
                myRagdollEff.SetForceEffect(force, pointHit);       // flames and ice do not lift the body
        }
    }

    /// <summary>Returns any part of the body except the head.</summary>
    static ZombiePart GetRandomPart() => (ZombiePart)(1 << RandomSource.Engine.Next(1, 11));

    void ApplySkillReaction(in HitInfo hit, int damage)
    {
        if (beingFrozen)
            return;
        if (hit.Freezes)
        {
            Freeze(hit.Point);
            return;
        }
        if (hit.Ability == Skill_Type.FireEnvir && CatchesFire)
            CatchFire(damage, hit.Flame);
        if (hit.Ability == Skill_Type.FireMiniGrenade)
            Stagger(GetRandomPart(), isHeavy: true, Transform.Position - hit.Point);
        else if (hit.Flame != null || hit.ShockWave != null)
            StaggerBody(hit);
        else
            stateManager?.BeHit(hit.Part, hit.Skill, isExplode: false);
    }

    /// <summary>Applies damage over time. No number is shown, and a hat absorbs the damage to the head.</summary>
    public virtual void ReduceHPBySkill(AnimSkill skill, int damage)
    {
        if (zombieEquipment is { hasHat: true })
            zombieEquipment.BeHit(damage, EquipType.Hat);
        else
            curHeadHP = Math.Max(0, curHeadHP - damage);
        HurtBody(damage, withLimbs: true);
        ShowTotalHP();
        if (!isDead())
            return;
        zombieSbApEffControl.OrNull()?.DeActiveEffect();
        if ((myRagdollState & RagdollState.DeadSpecialState) != 0 && isSpecicalState())
        {
            myRagdollEff = new RagdollEffect();
            myRagdollEff.SetForceEffect(Vector3.Zero, Transform.Position);
        }
        else if (myRagdollState != RagdollState.None)
        {
            myRagdollEff = null;
        }
        Dead(ZombiePart.None, skill, AnimStrength.Normal);
    }
}
