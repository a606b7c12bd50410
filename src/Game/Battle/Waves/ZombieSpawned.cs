using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A zombie that can be spawned. It already has a body if enough of its kind were created in advance.</summary>
public sealed class ZombieSpawned
{
    public Transform? zombieTrans;
    public int zombieId;
    public ZombieModel zombieType;
    public int spawnPointIndex;

    /// <summary>The free spot that was found for it in its entrance; null if none was found.</summary>
    public Vector3? freePosition;
    public float zombieMoveSpeed;
    public ZombieBase? zombieBase;

    /// <summary>The steps of its script, separated by ";".</summary>
    public string zombieAction = "";
    public bool spawnImmediately;
    public string highlightColor = "";
    public int baseScore;
    public bool isBonus;

    public bool isBoss => ZombieBase.Of(zombieType).IsBoss;

    /// <summary>Whether it is in the battle, alive, and has a head to aim at.</summary>
    public bool CanBeAimedAt => zombieBase.OrNull() is { headPart: not null, isStartedAction: true } zombie && zombie.IsInitialized() && !zombie.isDead();
}
