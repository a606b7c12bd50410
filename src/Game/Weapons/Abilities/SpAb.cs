using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Something that strikes several zombies at once: an ability of the player, or a fire that behaves like one. It finds whom it
/// reaches, hits them, and leaves an effect on them that goes on.
/// </summary>
public abstract class SpAb
{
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

    private protected static QSystem Game => QSystem.instance;

    private protected static PlayerController? Player => Game.player.OrNull();

    private protected static List<ZombieBase> Zombies => Game.zombilePool.OrNull()?.zombiesSpawned ?? [];

    public virtual void Initialize()
    {
        fireSpABConfig = TotalOf(skilltype) ?? fireSpABConfig;
        if (fireSpABConfig == null)
            Log.Error($"Can not find {skilltype}");
        (status, timeElapsed, timeCooldown) = (SpAbStatus.Ready, 0, 0);
    }

    static SkillSpAbConfig? TotalOf(Skill_Type kind) => kind switch
    {
        Skill_Type.Fire => Game.GetTotalFireSkill(),
        Skill_Type.Ice => Game.GetTotalIceSkill(),
        Skill_Type.Lightning => Game.GetTotalLightningSkill(),
        Skill_Type.FireEnvir => Game.GetTotalFireEnvirSkill(),
        Skill_Type.FireMiniGrenade => Game.GetTotalFireMiniGrenadeSkill(),
        Skill_Type.FireSpecal => Game.GetTotalFireSpecialSkill(),
        _ => null,
    };

    /// <summary>Fills <see cref="zombiesAffected"/>.</summary>
    public abstract void FindZombies(SceneObject? behitZombie, Vector3 pointHit);

    /// <summary>Strikes around a place.</summary>
    public abstract void OnFirstHit(SceneObject? zombie, Vector3 pointHit);

    /// <summary>Strikes as its button does.</summary>
    public abstract void OnFirstHit();

    public virtual void OnLastHit() { }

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
        if (ConfigManager.instance.configSkillSpAbEff.GetSkillSpAbEff(kind, step) is not "" and var path)
            EffectPoolManager.instance.SpawnEff(path, place);
    }
}
