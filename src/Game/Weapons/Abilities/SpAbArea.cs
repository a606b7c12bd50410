using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Fire: burns all zombies around a point. The nearest ones are thrown as ragdolls.</summary>
public sealed class SpAbArea : SpAb
{
    /// <summary>Factor on the reach for large dogs.</summary>
    const float LargeDog = 1.25f;

    static readonly Comparison<ZombieSkillAffect> nearestFirst = static (one, other) => one.distance.CompareTo(other.distance);

    public override void FindZombies(SceneObject? behitZombie, Vector3 pointHit)
    {
        var found = StartList();
        var direct = behitZombie.OrNull()?.GetComponent<ZombieBase>();
        if (direct != null && !direct.isDead())
            found.Add(new ZombieSkillAffect(0, direct));
        float reach = fireSpABConfig?.areaOfEffect ?? 0;
        foreach (var zombie in Zombies)
        {
            if (zombie == direct || !zombie.IsInitialized() || zombie.isDead() || zombie.isDeadAlready)
                continue;
            var place = PlaceOf(zombie);
            bool isLargeDog = zombie is ZombieDog && zombie.Transform.LocalScale.X > 1;
            if (MathfEx.Approx(place, pointHit, isLargeDog ? reach * LargeDog : reach))
                found.Add(new ZombieSkillAffect(Vector3.Distance(place, pointHit), zombie));
        }
        found.Sort(nearestFirst);
    }

    /// <summary>The position that counts for the distance to a zombie: its feet, if it walks.</summary>
    static Vector3 PlaceOf(ZombieBase zombie) =>
        (zombie is ZombieWalk ? zombie.Transform.Find("Bip001/Bip001 Footsteps") ?? zombie.Transform : zombie.Transform).Position;

    public override void OnFirstHit(SceneObject? zombie, Vector3 pointHit)
    {
        FindZombies(zombie, pointHit);
        int thrown = DeviceInfo.instance.performanceLevel switch
        {
            DeviceInfo.PerformanceLevel.High => 3,
            DeviceInfo.PerformanceLevel.Medium => 1,
            _ => 0,
        };
        for (int i = 0; i < zombiesAffected!.Count; i++)
            Hit(zombiesAffected[i].zombie, pointHit, isRagdoll: i < thrown);
        ShowEffect(skilltype, StepSkill.Step3, pointHit);
        onfinishedUserSpAb?.Invoke();
    }

    public override void OnFirstHit()
    {
        if (Player is { } player)
            OnFirstHit(null, player.Transform.Position);
    }
}
