using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// An attack on several zombies at once: an ability of the player, or a fire that behaves like one. It finds the zombies in
/// reach, hits them and leaves a lasting effect on them. There is one instance of each kind.
/// </summary>
public abstract partial class SpAb
{
    static readonly PerRun<SpAb[]> all = new(static () =>
    [
        new SpAbArea { skilltype = Skill_Type.Fire, Sounds = (EffectID.fire_shot, EffectID.fire_explosion) },
        new SpAbIce { skilltype = Skill_Type.Ice, Sounds = (EffectID.blizzard_shot, EffectID.blizzard_explosion), Size = 1 },
        new SpAbLightning { skilltype = Skill_Type.Lightning, Size = 1, CoversBody = false },
        new SpAbArea { skilltype = Skill_Type.FireEnvir },
        new SpAbArea { skilltype = Skill_Type.FireMiniGrenade },
        new SpAbArea { skilltype = Skill_Type.FireSpecal, Size = 1, CoversBody = false },
    ]);

    public OnfinishedUserSpAb? onfinishedUserSpAb;
    public Skill_Type skilltype;
    public List<ZombieSkillAffect>? zombiesAffected;
    public SpAbStatus status;

    /// <summary>Seconds since the cooldown last ticked.</summary>
    public float timeElapsed;

    /// <summary>Seconds until it can be used again.</summary>
    public int timeCooldown { get; set; }

    /// <summary>Total of what the player has learnt of this ability.</summary>
    public SkillSpAbConfig? fireSpABConfig { get; set; }

    /// <summary>Selects the hit and death animations of the victims.</summary>
    public virtual AnimSkill HitAnimation => AnimSkill.Fire;

    /// <summary>Size of the visual effect on a body.</summary>
    public float Size { get; init; } = 2;

    /// <summary>Whether one effect in the middle covers the body. If not, knees, arms and trunk have one each.</summary>
    public bool CoversBody { get; init; } = true;

    /// <summary>Sounds of the button and of the projectile's impact.</summary>
    public (EffectID? Shot, EffectID? Hit) Sounds { get; init; }

    public static ReadOnlySpan<SpAb> All => all.Value;

    private protected static PlayerController? Player => Game.player.OrNull();

    private protected static List<ZombieBase> Zombies => Game.zombilePool.OrNull()?.zombiesSpawned ?? [];

    /// <summary>Returns the ability of a kind; fire for kinds without one of their own.</summary>
    public static SpAb Of(Skill_Type kind)
    {
        foreach (var ability in all.Value)
            if (ability.skilltype == kind)
                return ability;
        return all.Value[0];
    }

    /// <summary>Makes the ability ready for a new battle.</summary>
    public void Initialize()
    {
        fireSpABConfig = Game.GetTotalSkillByBranch((int)skilltype);
        (status, timeElapsed, timeCooldown) = (SpAbStatus.Ready, 0, 0);
        ClearReferences();
    }

    /// <summary>Drops references to the objects of a battle that has ended.</summary>
    public void ClearReferences()
    {
        zombiesAffected = null;
        onfinishedUserSpAb = null;
    }

    /// <summary>Applies the lasting effect besides damage, such as freezing.</summary>
    /// <param name="config">Strength of that effect in percent, from the ability's level.</param>
    public virtual void ApplyStatusEffect(ZombieBase zombie, float config) { }

    public virtual void EndStatusEffect(ZombieBase zombie) => zombie.UnfreezeZombie();

    /// <summary>Fills <see cref="zombiesAffected"/>.</summary>
    public abstract void FindZombies(SceneObject? behitZombie, Vector3 pointHit);

    /// <summary>Hits the zombies around a point.</summary>
    public abstract void OnFirstHit(SceneObject? zombie, Vector3 pointHit);

    /// <summary>Hits as the ability's button does, without a target point.</summary>
    public abstract void OnFirstHit();

    /// <summary>Abilities cost nothing.</summary>
    public virtual bool isEnoughMana(int curMana) => true;

    public virtual void OnUpdate(float deltaTime)
    {
        if (timeCooldown < 1)
        {
            status = SpAbStatus.Ready;
            return;
        }
        timeElapsed += deltaTime;
        if (timeElapsed < 1)
            return;
        timeCooldown--;
        timeElapsed--;
    }

    public List<ZombieSkillAffect> GetListZombieAffected() => zombiesAffected ?? [];

    private protected List<ZombieSkillAffect> ResetZombieList()
    {
        zombiesAffected ??= [];
        zombiesAffected.Clear();
        return zombiesAffected;
    }

    /// <param name="freezeTime">Duration of the ability's effect in seconds; 0 for the usual one.</param>
    private protected void Hit(ZombieBase zombie, Vector3 pointHit, bool isRagdoll, byte freezeTime = 0)
    {
        if (fireSpABConfig != null)
            zombie.GetComponent<ZombieSbApEffControl>()?.InitializeSpAb(fireSpABConfig, pointHit, skilltype, isRagdoll, freezeTime);
    }

    /// <summary>Shows the effect of an ability's step at a position. Many steps have none.</summary>
    public static void ShowEffect(Skill_Type kind, StepSkill step, Vector3 position)
    {
        if (Tables.configSkillSpAbEff.GetSkillSpAbEff(kind, step) is not "" and var path)
            EffectPoolManager.instance.SpawnEff(path, position);
    }
}
