using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Fire: burns all zombies around a point. The nearest ones are thrown as ragdolls.</summary>
public sealed class SpAbArea : SpAb
{
    /// <summary>Factor on the reach for large dogs.</summary>
    const float LargeDogFactor = 1.25f;

    static readonly Comparison<ZombieSkillAffect> nearestFirst = static (a, b) => a.distance.CompareTo(b.distance);

    public override void FindZombies(SceneObject? behitZombie, Vector3 pointHit)
    {
        var affected = ResetZombieList();
        var direct = behitZombie.OrNull()?.GetComponent<ZombieBase>();
        if (direct != null && !direct.isDead())
            affected.Add(new ZombieSkillAffect(0, direct));
        float reach = fireSpABConfig?.areaOfEffect ?? 0;
        foreach (var zombie in Zombies)
        {
            if (zombie == direct || !zombie.IsInitialized() || zombie.isDead() || zombie.isDeadAlready)
                continue;
            var position = GetPosition(zombie);
            bool isLargeDog = zombie is ZombieDog && zombie.Transform.LocalScale.X > 1;
            if (MathfEx.Approx(position, pointHit, isLargeDog ? reach * LargeDogFactor : reach))
                affected.Add(new ZombieSkillAffect(Vector3.Distance(position, pointHit), zombie));
        }
        affected.Sort(nearestFirst);
    }

    /// <summary>The position that counts for the distance to a zombie: its feet, if it walks.</summary>
    static Vector3 GetPosition(ZombieBase zombie) =>
        (zombie is ZombieWalk ? zombie.Transform.Find("Bip001/Bip001 Footsteps") ?? zombie.Transform : zombie.Transform).Position;

    public override void OnFirstHit(SceneObject? zombie, Vector3 pointHit)
    {
        FindZombies(zombie, pointHit);
        int ragdollCount = DeviceInfo.instance.performanceLevel switch
        {
            DeviceInfo.PerformanceLevel.High => 3,
            DeviceInfo.PerformanceLevel.Medium => 1,
            _ => 0,
        };
        for (int i = 0; i < zombiesAffected!.Count; i++)
            Hit(zombiesAffected[i].zombie, pointHit, isRagdoll: i < ragdollCount);
        ShowEffect(skilltype, StepSkill.Step3, pointHit);
        onfinishedUserSpAb?.Invoke();
    }

    public override void OnFirstHit()
    {
        if (Player is { } player)
            OnFirstHit(zombie: null, player.Transform.Position);
    }
}
