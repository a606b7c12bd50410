using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Something that strikes several zombies at once: an ability of the player, or a fire that behaves like one. It finds whom it
/// reaches, hits them, and leaves an effect on them that goes on. There is one object a kind.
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

    /// <summary>Counts towards the next whole second.</summary>
    public float timeElapsed;

    /// <summary>Seconds until it can be used again.</summary>
    public int timeCooldown { get; set; }

    /// <summary>What all that the player has learnt of its kind adds up to.</summary>
    public SkillSpAbConfig? fireSpABConfig { get; set; }

    /// <summary>How those whom it strikes flinch and fall, as the animations know it.</summary>
    public virtual AnimSkill Death => AnimSkill.Fire;

    /// <summary>Size of what is seen on a body.</summary>
    public float Size { get; init; } = 2;

    /// <summary>One effect in the middle covers the body; else knees, arms and trunk have one each.</summary>
    public bool CoversBody { get; init; } = true;

    /// <summary>When its button is pressed, and when what flies then hits something.</summary>
    public (EffectID? Shot, EffectID? Hit) Sounds { get; init; }

    public static ReadOnlySpan<SpAb> All => all.Value;

    private protected static PlayerController? Player => Game.player.OrNull();

    private protected static List<ZombieBase> Zombies => Game.zombilePool.OrNull()?.zombiesSpawned ?? [];

    /// <summary>The ability of a kind; a kind without one of its own burns.</summary>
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
        Forget();
    }

    /// <summary>The battle is over: nothing of it may be kept.</summary>
    public void Forget()
    {
        zombiesAffected = null;
        onfinishedUserSpAb = null;
    }

    /// <summary>What it does to somebody for as long as it lasts, beside the damage.</summary>
    /// <param name="strength">How strong its levels make that, in percent.</param>
    public virtual void Seize(ZombieBase zombie, float strength) { }

    public virtual void Release(ZombieBase zombie) => zombie.UnfreezeZombie();

    /// <summary>Fills <see cref="zombiesAffected"/>.</summary>
    public abstract void FindZombies(SceneObject? behitZombie, Vector3 pointHit);

    /// <summary>Strikes around a place.</summary>
    public abstract void OnFirstHit(SceneObject? zombie, Vector3 pointHit);

    /// <summary>Strikes as its button does.</summary>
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

    private protected List<ZombieSkillAffect> StartList()
    {
        zombiesAffected ??= [];
        zombiesAffected.Clear();
        return zombiesAffected;
    }

    private protected void Hit(ZombieBase zombie, Vector3 pointHit, bool isRagdoll, byte freezeTime = 0)
    {
        if (fireSpABConfig != null)
            zombie.GetComponent<ZombieSbApEffControl>()?.InitializeSpAb(fireSpABConfig, pointHit, skilltype, isRagdoll, freezeTime);
    }

    /// <summary>Shows a step of an ability at a place; many have none.</summary>
    public static void ShowEffect(Skill_Type kind, StepSkill step, Vector3 place)
    {
        if (Tables.configSkillSpAbEff.GetSkillSpAbEff(kind, step) is not "" and var path)
            EffectPoolManager.instance.SpawnEff(path, place);
    }
}
