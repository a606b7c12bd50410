using Morvane.Engine;

namespace QProject;

/// <summary>A fence or door that stops zombies until they have broken it.</summary>
public abstract class ObstacleBase : Component
{
    public const string FenceTag = "fence";

    public enum ObstacleState
    {
        Normal = 0,
        /// <summary>It no longer stops zombies.</summary>
        Down = 1,
    }

    /// <summary>The damage per attack for which the hit points of obstacles are designed.</summary>
    const float DesignDamage = 45;

    public int HP = 100;
    [Runtime] public ObstacleState State;
    int? designHP;

    /// <summary>The zombies that attack the obstacle, in the order of their arrival.</summary>
    [Runtime] public List<ZombieBase> zombiestucklist = [];

    protected override void OnCreated() => InitLayer();

    public void InitLayer() => SceneObject.Tag = FenceTag;

    /// <summary>Restores its hit points, scaled to the damage of the attackers.</summary>
    public void ScaleHealthToDamage(float damage) => HP = (int)((designHP ??= HP) * damage / DesignDamage);

    public void AddToStuckList(ZombieBase zombie) => zombiestucklist.Add(zombie);

    public void RemoveFromStuckList(ZombieBase zombie) => zombiestucklist.Remove(zombie);

    public void AttackByZombie(int damage)
    {
        if (HP < 1)
            return;
        HP -= damage;
        if (HP < 1)
            Down();
        else
            GetAttackEffect();
    }

    /// <summary>Shows the effect of an attack that it has withstood.</summary>
    protected virtual void GetAttackEffect() { }

    public virtual void Down()
    {
        SoundManager.instance.PlayBlast(EffectID.DoorKick, Transform.Position);
        foreach (var zombie in zombiestucklist.ToArray())
            zombie.ObstacleDown();
        State = ObstacleState.Down;
    }
}
