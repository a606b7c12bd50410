using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The effect of an ability on a zombie: a first hit, then one hit per second while it lasts, and visible flames, frost or
/// electricity. A new ability replaces the current one.
/// </summary>
public sealed partial class ZombieSbApEffControl : Component
{
    static readonly BonePartName[] limbs = [BonePartName.KneeLeft, BonePartName.KneeRight, BonePartName.ForeArmLeft, BonePartName.ForeArmRight];

    /// <summary>The affected zombie. By default the one on the same object.</summary>
    public ZombieBase? zombie;

    /// <summary>Damage of the first hit, and of those that follow.</summary>
    [Runtime] public int totalDam, damPerSecond;

    /// <summary>Seconds that are left.</summary>
    [Runtime] public float timeAlive;

    /// <summary>
    /// Strength of the effect besides damage. For lightning it is the remaining
    /// speed of the zombies that it hits, in percent.
    /// </summary>
    [Runtime] public float specialEff;

    /// <summary>Selects how the zombie reacts.</summary>
    [Runtime] public AnimSkill animSkill;
    [Runtime] public Skill_Type skilltype;

    /// <summary>Seconds since the last hit.</summary>
    [Runtime] public float elapsedTime;

    /// <summary>Whether an ability affects the zombie.</summary>
    [Runtime] public bool IsUpdateSpab;

    protected override void OnFirstFrame()
    {
        if (zombie == null)
            zombie = GetComponent<ZombieBase>();
        if (zombie == null)
            return;
        // Subscribed for good, so that effects of one spawn never carry over to the next.
        zombie.OnZombieInit += Reset;
        zombie.OnZombieDestroyed += Reset;
        if (GetComponentInChildren<EffectSkillOnPart>() == null)
            AddScriptEffectOnZombie(zombie);
        // Bodies without these bones show the effect at their root.
        if (GetComponentInChildren<EffectSkillOnPart>() == null)
            SceneObject.AddComponent<EffectSkillOnPart>().isCanEffIce = true;
    }

    void Reset()
    {
        (IsUpdateSpab, elapsedTime) = (false, 0);
        DeActiveEffect();
    }

    public void AddScriptEffectOnZombie(ZombieBase zombie)
    {
        foreach (var part in limbs)
            AddScriptEffectTo(FindBone(zombie, part), isCenter: false);
        AddScriptEffectTo(FindBone(zombie, zombie.CenterBone), isCenter: true);
    }

    static Transform? FindBone(ZombieBase zombie, BonePartName part) => zombie.Transform.Find(ZombieBone.GetNameByBonePartName(part));

    public EffectSkillOnPart? AddScriptEffectTo(Transform? bone, bool isCenter)
    {
        var added = bone.OrNull()?.SceneObject.AddComponent<EffectSkillOnPart>();
        added?.isCanEffIce = isCenter;
        return added;
    }

    /// <param name="freezeTime">Duration in seconds; 0 for that of the ability.</param>
    public void InitializeSpAb(SkillSpAbConfig config, Vector3 pointHit, Skill_Type kind, bool isRagdoll, byte freezeTime)
    {
        DeActiveEffect();
        float remainingIceSeconds = IsUpdateSpab && skilltype == Skill_Type.Ice && kind == Skill_Type.Ice ? timeAlive : 0;
        (totalDam, damPerSecond, specialEff) = (config.totalDam, config.damPerSecond, config.specialEff);
        // Zombies get tougher with every battle. Grenades do at least the damage of
        // burning fuel tanks, which keeps up with that.
        if (kind == Skill_Type.Fire)
            totalDam = Math.Max(totalDam, SpAb.Of(Skill_Type.FireEnvir).fireSpABConfig?.totalDam ?? 0);
        timeAlive = Math.Max(remainingIceSeconds, freezeTime != 0 ? freezeTime : config.timeAlive);
        skilltype = kind;
        animSkill = SpAb.Of(skilltype).HitAnimation;
        if (zombie != null)
            ApplyFirstHit(zombie, pointHit, isRagdoll);
        if (freezeTime != 0)
        {
            elapsedTime = 0;
            PlayerActions.ZombiesFrozen(1);
        }
        IsUpdateSpab = true;
    }

    void ApplyFirstHit(ZombieBase target, Vector3 pointHit, bool isRagdoll)
    {
        SpAb.Of(skilltype).ApplyStatusEffect(target, specialEff);
        ActiveEffect(skilltype);
        target.BeHitSkill(new HitInfo
        {
            Damage = totalDam, Point = pointHit, Direction = target.Transform.Position - pointHit, Ability = skilltype, Skill = animSkill,
            IsRagdoll = isRagdoll, IsByBoss = skilltype == Skill_Type.FireSpecal,
        });
    }

    protected override void OnFrame()
    {
        if (!IsUpdateSpab)
            return;
        elapsedTime += Clock.Delta;
        if (elapsedTime <= 1)
            return;
        elapsedTime = 0;
        if (zombie != null && zombie.IsInitialized() && !zombie.isDeadAlready)
            zombie.ReduceHPBySkill(animSkill, damPerSecond);
        if (--timeAlive > 0)
            return;
        if (zombie != null)
            DeActiveEffect(skilltype);
        IsUpdateSpab = false;
    }

    public void ActiveEffect(Skill_Type skilltype)
    {
        float size = Transform.LocalScale.X * SpAb.Of(skilltype).Size;
        foreach (var part in GetComponentsInChildren<EffectSkillOnPart>())
            part.PlayEffect(skilltype, size);
    }

    /// <summary>Ends an ability of this kind.</summary>
    public void DeActiveEffect(Skill_Type kind)
    {
        if (zombie != null)
            SpAb.Of(kind).EndStatusEffect(zombie);
        HideEffect(kind);
    }

    /// <summary>Hides the visual effect of this kind. Others on the zombie continue.</summary>
    public void HideEffect(Skill_Type kind)
    {
        foreach (var part in GetComponentsInChildren<EffectSkillOnPart>(includeInactive: true))
            part.StopEffect(kind);
    }

    /// <summary>
    /// Unfreezes the zombie and hides all visual effects. The slowdown by lightning and the damage per second continue.
    /// </summary>
    public void DeActiveEffect()
    {
        if (zombie is { beingFrozen: true })
            zombie.UnfreezeZombie();
        foreach (var part in GetComponentsInChildren<EffectSkillOnPart>(includeInactive: true))
            part.StopEffect();
    }
}
