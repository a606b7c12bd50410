using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A shock wave of the sound gun. It knocks down every zombie that it hits.</summary>
public sealed class ShockWave : Component, IFlyingShot
{
    public enum eShockWave { Init = 0, Move = 1, Destroy = 2 }

    /// <summary>Seconds of flight, and speed in distances to the target per second.</summary>
    public float lifeTime = 1, speed = 0.8f;

    [Runtime] public eShockWave currentState;

    /// <summary>Offset from the start of the flight to the target.</summary>
    [Runtime] public Vector3 move;
    [Runtime] public float currentTime;
    [Runtime] public int damage, kills;
    [Runtime] public bool isCrit, isHitCounted;
    HitInfo shot;

    FlyingVolume? Volume => field ??= GetComponent<FlyingVolume>();

    public void Init(Vector3 targetPoint, int shotDamage, bool isCritical, in HitInfo hitInfo)
    {
        move = targetPoint - Transform.Position;
        Transform.Forward = move;
        (damage, isCrit, shot, kills, currentState) = (shotDamage, isCritical, hitInfo, 0, eShockWave.Init);
        isHitCounted = false;
    }

    public void AddKill() => kills++;

    protected override void OnFrame()
    {
        switch (currentState)
        {
            case eShockWave.Init:
                (currentTime, currentState) = (0, eShockWave.Move);
                break;
            case eShockWave.Move:
                currentTime += Clock.Delta;
                if (currentTime >= lifeTime)
                    currentState = eShockWave.Destroy;
                else
                    Volume?.Fly(move * (speed * Clock.Delta));
                break;
            case eShockWave.Destroy:
                CountKills();
                EffectPoolManager.instance.DeSpawnEff(Transform);
                break;
        }
    }

    public void CountKills()
    {
        BattleScreen?.CheckMultiKill(kills);
        GetSocialManager.CaptureTriggerZombieDead(kills, countZBHeadShotAtOneShot: 0, isLastShot: false);
        kills = 0;
    }

    protected override void OnTriggerEntered(Collider other)
    {
        var position = Volume?.GetContactPosition(other.Transform.Position) ?? Transform.Position;
        if (other.GetComponent<ZombieBase>() is { } zombie)
        {
            Battle.CountHitOnce(ref isHitCounted);
            zombie.BeHitSkill(shot with
            {
                Damage = damage,
                Point = position,
                Direction = (zombie.Transform.Position + Vector3.UnitY - position) * 2,
                Skill = AnimSkill.Fire,
                IsRagdoll = true,
                ShockWave = this,
            });
        }
        else if (other.GetComponent<ControlDynamicObject>() is { } dynamicObject)
            dynamicObject.BeHit(position, GunType.Lightning);
        else if (other.Transform.Parent.OrNull()?.GetComponent<OBThrowByZombie>() is { } thrown)
            thrown.Behit(position, damage, isCrit);
    }
}
