using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Lightning: hits the zombies nearest to the player one after the other, and slows them.</summary>
public sealed class SpAbLightning : SpAb
{
    public override AnimSkill Death => AnimSkill.Lightning;

    public override void ApplyStatusEffect(ZombieBase zombie, float strength) => zombie.SetAnimationSpeed(strength / 100);

    public override void Release(ZombieBase zombie)
    {
        base.Release(zombie);
        if (zombie is { beingSlow: false, beingFrozen: false })
            zombie.SetAnimationSpeed(1);
    }

    public override void FindZombies(SceneObject? behitZombie, Vector3 pointHit)
    {
        var found = StartList();
        var left = new List<ZombieBase>(Zombies);
        float reach = fireSpABConfig?.areaOfEffect ?? 0;
        for (int i = 0; i < fireSpABConfig?.numChain && PopOneMinRang(left, pointHit, reach) is { } next; i++)
            found.Add(new ZombieSkillAffect(0, next));
    }

    static ZombieBase? PopOneMinRang(List<ZombieBase> zombies, Vector3 from, float reach)
    {
        ZombieBase? nearest = null;
        float least = reach * reach;
        foreach (var zombie in zombies)
            if (Vector3.DistanceSquared(zombie.Transform.Position, from) is var distance && distance < least)
                (nearest, least) = (zombie, distance);
        if (nearest != null)
            zombies.Remove(nearest);
        return nearest;
    }

    public override void OnFirstHit(SceneObject? zombie, Vector3 pointHit)
    {
        if (Player is not { } player || fireSpABConfig is not { } strength)
            return;
        var from = player.Transform.Position;
        FindZombies(null, from);
        SceneObject? last = null;
        foreach (var (_, struck) in zombiesAffected!)
        {
            Hit(struck, from, isRagdoll: true);
            var anchor = struck.Transform.Find("Bip001")?.SceneObject ?? struck.SceneObject;
            if (last != null)
                new SceneObject("Lightning").AddComponent<EffectSkillOnLine>().PlayEffect(last, anchor, strength.timeAlive);
            last = anchor;
        }
    }

    public override void OnFirstHit()
    {
        OnFirstHit(null, Vector3.Zero);
        Player?.PlayLightingShow();
    }
}
