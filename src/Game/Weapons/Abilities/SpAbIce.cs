using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Ice: freezes all zombies around a point for a while.</summary>
public sealed class SpAbIce : SpAb
{
    public override AnimSkill HitAnimation => AnimSkill.Ice;

    public override void ApplyStatusEffect(ZombieBase zombie, float config) => zombie.FreezeZombie();

    public override void FindZombies(SceneObject? behitZombie, Vector3 pointHit)
    {
        var affected = ResetZombieList();
        var direct = behitZombie.OrNull()?.GetComponent<ZombieBase>();
        if (direct != null)
            affected.Add(new ZombieSkillAffect(0, direct));
        float reach = fireSpABConfig?.areaOfEffect ?? 0;
        foreach (var zombie in Zombies)
            if (zombie != direct && zombie.IsInitialized() && !zombie.isDead() && MathfEx.Approx(zombie.Transform.Position, pointHit, reach))
                affected.Add(new ZombieSkillAffect(Vector3.Distance(zombie.Transform.Position, pointHit), zombie));
    }

    /// <summary>Extra seconds of freezing, from the skin of the gun in hand and the gloves.</summary>
    static byte ExtraFreezeSeconds => GunSkinManager.instance.GetFreezeTime(Player?.gun.OrNull()?.gunID ?? 0);

    public override void OnFirstHit(SceneObject? zombie, Vector3 pointHit) =>
        Freeze(pointHit, ExtraFreezeSeconds > 0 ? (byte)((fireSpABConfig?.timeAlive ?? 0) + ExtraFreezeSeconds) : (byte)0);

    /// <summary>
    /// Freezes zombies with a launched grenade, for the extra seconds alone. If there
    /// are none, for as long as the ability does.
    /// </summary>
    public void FreezeByGrenade(Vector3 pointHit) => Freeze(pointHit, ExtraFreezeSeconds);

    void Freeze(Vector3 pointHit, byte freezeTime)
    {
        FindZombies(behitZombie: null, pointHit);
        foreach (var frozen in zombiesAffected!)
            Hit(frozen.zombie, pointHit, isRagdoll: true, freezeTime);
        onfinishedUserSpAb?.Invoke();
    }

    /// <summary>The button's blizzard hits the centre of the scene.</summary>
    public override void OnFirstHit() => OnFirstHit(zombie: null, Vector3.Zero);
}
