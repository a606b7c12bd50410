using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>One of the dead, ready to enter. It has a body from the start as long as there are enough of its kind.</summary>
public sealed class ZombieSpawned
{
    public Transform? zombieTrans;
    public int zombieId;
    public ZombieModel zombieType;
    public int spawnPointIndex;

    /// <summary>The spot of its entrance where nobody stands, once it has found one.</summary>
    public Vector3? room;
    public float zombieMoveSpeed;
    public ZombieBase? zombieBase;

    /// <summary>Steps of a script, separated by ";".</summary>
    public string zombieAction = "";
    public bool spawnImmediately;
    public string highlightColor = "";
    public int baseScore;
    public bool isBonus;

    public bool isBoss => ZombieBase.Of(zombieType).IsBoss;

    /// <summary>In play, alive and with a head to aim at.</summary>
    public bool CanBeAimedAt => zombieBase.OrNull() is { headPart: not null } zombie && zombie.IsInitialized() && !zombie.isDead();
}
