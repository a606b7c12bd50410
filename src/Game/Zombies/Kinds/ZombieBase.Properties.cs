using Morvane.Engine;

namespace QProject;

// Properties of a kind that other code needs. The defaults suit most kinds; a class overrides what differs, and its
// subclasses inherit that. If only one place in the code needs to know something about a single kind, it checks for the
// class instead.
public abstract partial class ZombieBase
{
    /// <summary>
    /// Returns an instance that represents its kind, for code that only knows the kind's number. Numbers without a class
    /// count as common zombies. Not for use on the map, because it may load all models of the kind.
    /// </summary>
    public static ZombieBase Of(ZombieModel kind) =>
        Game.zombilePool.OrNull()?.zombiePrefabs[(int)kind].OrNull()?.GetComponent<ZombieBase>()
        ?? ZombiePoolManager.TemplateOf(kind)?.Original.GetComponent<ZombieBase>()
        ?? Of(ZombieModel.Homeless);

    /// <summary>The armour of a boss; null for other zombies.</summary>
    public virtual BossArmor? Armour => null;

    /// <summary>Whether it is a boss, whose death wins the battle.</summary>
    public bool IsBoss => Armour != null;

    /// <summary>Whether it flies. It then needs no entrance.</summary>
    public virtual bool Flies => false;

    /// <summary>
    /// How much higher than a human its voice is. Beasts are small and have high voices, bosses are big and have low ones.
    /// </summary>
    public virtual float VoicePitch => IsBoss ? -0.35f : 0;

    /// <summary>Whether it follows the script in its row of the mission, and passes ledges on its way.</summary>
    public virtual bool FollowsScripts => false;

    /// <summary>Whether shots can sever its head and limbs, each of which has a separate model.</summary>
    public virtual bool HasSeverableParts => false;

    /// <summary>
    /// Whether its body is drawn without limbs that have no health left. Other kinds
    /// keep theirs, and can still be hit there.
    /// </summary>
    public virtual bool LosesLimbs => HasSeverableParts;

    /// <summary>The bone in the middle of its body, where effects of fire and ice appear that cover the whole body.</summary>
    public virtual BonePartName CenterBone => BonePartName.AbdominalCenter;

    /// <summary>Whether a flame thrower sets it on fire.</summary>
    public virtual bool CanEffectByFlame() => false;

    /// <summary>Text id of the name on a boss's health bar.</summary>
    public virtual int BossNameTextId => GetStringNameId((int)ZOMBIE_TYPE);

    /// <summary>Spawns it at the entrance or on the route that the wave names.</summary>
    /// <param name="plane">The plane out of which a bonus zombie comes.</param>
    public virtual void EnterBattle(Gameplay battle, ZombieSpawned spawn, SceneObject? plane)
    {
        var entrance = battle.getPositionComing(spawn.spawnPointIndex, spawn.isBonus, plane, randomPos: !Game.Mode.HasPortals);
        attackAfterAppear = entrance.LongRangeAttack;
        if (FollowsScripts)
        {
            (this as ZombieWalkingBase)?.SetWayPoint(entrance.Waypoint);
            SetAction(spawn.zombieAction);
        }
        StartAction(entrance.Appearance, spawn.freePosition ?? entrance.Position, entrance.Rotation);
        SetARBonus(spawn.isBonus);
    }
}
