using Morvane.Engine;

namespace QProject;

/// <summary>
/// In what the kinds differ for others. The answers here are those of most; a kind overrides what it does its own way, and its
/// variants inherit that. What a single place asks about a single kind stays there and asks for its class.
/// </summary>
public abstract partial class ZombieBase
{
    /// <summary>
    /// One that answers for its kind, for whoever has only a number in a battle. Numbers without a class answer like the ordinary dead.
    /// Not for the map: it may read all bodies of the kind.
    /// </summary>
    public static ZombieBase Of(ZombieModel kind) =>
        Game.zombilePool.OrNull()?.zombiePrefabs[(int)kind].OrNull()?.GetComponent<ZombieBase>()
        ?? ZombiePoolManager.TemplateOf(kind)?.Original.GetComponent<ZombieBase>()
        ?? Of(ZombieModel.Homeless);

    /// <summary>What protects a boss; null for everybody else.</summary>
    public virtual BossArmor? Armour => null;

    /// <summary>The battle is won with its death.</summary>
    public bool IsBoss => Armour != null;

    /// <summary>It comes through the air, and needs no entrance.</summary>
    public virtual bool Flies => false;

    /// <summary>How much higher its cries are than a man's: beasts are small, bosses are big.</summary>
    public virtual float VoicePitch => IsBoss ? -0.35f : 0;

    /// <summary>It does what a mission's row tells it, and passes ledges on its way.</summary>
    public virtual bool FollowsScripts => false;

    /// <summary>Shots sever its head and limbs. Each piece is a model beside that of the body.</summary>
    public virtual bool LosesPieces => false;

    /// <summary>Its body is drawn without the limbs that were shot to nothing. Others keep theirs, and can still be hit there.</summary>
    public virtual bool LosesLimbs => LosesPieces;

    /// <summary>The bone in the middle of its body: flames and frost that wrap all of it are seen there.</summary>
    public virtual BonePartName Middle => BonePartName.AbdominalCenter;

    /// <summary>Whether a flame thrower sets it on fire.</summary>
    public virtual bool CanEffectByFlame() => false;

    /// <summary>Number of the text that a boss's bar shows.</summary>
    public virtual int BossName => GetStringNameId((int)ZOMBIE_TYPE);

    /// <summary>Enters the battle, by the entrance or way that the wish names.</summary>
    /// <param name="plane">Out of which a bonus zombie comes.</param>
    public virtual void ComeIn(Gameplay battle, ZombieSpawned wish, SceneObject? plane)
    {
        var entrance = battle.getPositionComing(wish.spawnPointIndex, wish.isBonus, plane, randomPos: !Game.Mode.HasPortals);
        attackAfterAppear = entrance.LongRangeAttack;
        if (FollowsScripts)
        {
            (this as ZombieWalkingBase)?.SetWayPoint(entrance.Waypoint);
            SetAction(wish.zombieAction);
        }
        StartAction(entrance.Appearance, wish.room ?? entrance.Position, entrance.Rotation);
        SetARBonus(wish.isBonus);
    }
}
