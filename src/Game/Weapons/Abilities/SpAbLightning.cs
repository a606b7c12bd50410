using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Lightning: hits the zombies nearest to the player one after the other, and slows them.</summary>
public sealed class SpAbLightning : SpAb
{
    public override AnimSkill HitAnimation => AnimSkill.Lightning;

    public override void ApplyStatusEffect(ZombieBase zombie, float config) => zombie.SetAnimationSpeed(config / 100);

    public override void EndStatusEffect(ZombieBase zombie)
    {
        base.EndStatusEffect(zombie);
        if (zombie is { beingSlow: false, beingFrozen: false })
            zombie.SetAnimationSpeed(1);
    }

    public override void FindZombies(SceneObject? behitZombie, Vector3 pointHit)
    {
        var affected = ResetZombieList();
        var remaining = new List<ZombieBase>(Zombies);
        float reach = fireSpABConfig?.areaOfEffect ?? 0;
        for (int i = 0; i < fireSpABConfig?.numChain && PopOneMinRang(remaining, pointHit, reach) is { } next; i++)
            affected.Add(new ZombieSkillAffect(0, next));
    }

    /// <summary>Removes the nearest zombie in reach from the list, and returns it; null if there is none.</summary>
    static ZombieBase? PopOneMinRang(List<ZombieBase> zombies, Vector3 from, float reach)
    {
        ZombieBase? nearest = null;
        float minDistanceSquared = reach * reach;
        foreach (var zombie in zombies)
        {
            float distanceSquared = Vector3.DistanceSquared(zombie.Transform.Position, from);
            if (distanceSquared < minDistanceSquared)
                (nearest, minDistanceSquared) = (zombie, distanceSquared);
        }
        if (nearest != null)
            zombies.Remove(nearest);
        return nearest;
    }

    public override void OnFirstHit(SceneObject? zombie, Vector3 pointHit)
    {
        if (Player is not { } player || fireSpABConfig is not { } config)
            return;
        var from = player.Transform.Position;
        FindZombies(behitZombie: null, from);
        SceneObject? last = null;
        foreach (var (_, target) in zombiesAffected!)
        {
            Hit(target, from, isRagdoll: true);
            var anchor = target.Transform.Find("Bip001")?.SceneObject ?? target.SceneObject;
            if (last != null)
                new SceneObject("Lightning").AddComponent<EffectSkillOnLine>().PlayEffect(last, anchor, config.timeAlive);
            last = anchor;
        }
    }

    public override void OnFirstHit()
    {
        OnFirstHit(zombie: null, Vector3.Zero);
        Player?.PlayLightingShow();
    }
}
