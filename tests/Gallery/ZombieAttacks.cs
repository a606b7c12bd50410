using Morvane.Engine;
using Morvane.Yard;
using QProject;

namespace Morvane.Gallery;

/// <summary>
/// One zombie stands in front of the player and goes through its animations: all attacks, a hit reaction for each part, and
/// then it loses an arm, its head and its life. <c>ZombieAttacks:17000</c> shows another one.
/// </summary>
public sealed class ZombieAttacks : Exhibit
{
    const float Distance = 1.4f;

    ZombieWalk zombie = null!;
    ZombieYard yard = null!;

    public override int Frames => 60;

    protected override void Build()
    {
        new SceneObject("System").AddComponent<QSystem>().InitDataPlayerDefault();
        var camera = Battle.Open("bridge");
        Battle.AddGrid("bridge");
        yard = new ZombieYard(camera.Transform.Position);
        int id = Choice == "" ? 1000 : int.Parse(Choice);
        zombie = yard.Spawn((ZombieModel)(id / 1000), id,
            camera.Transform.Position with { Y = 0 } + camera.Transform.Forward * Distance, camera.Transform.EulerAngles.Y + 180);
        zombie.SetAction("");
        StartRoutine(PlayAnimations());
    }

    IEnumerator<Wait> PlayAnimations()
    {
        yield return Wait.Seconds(0.5f);
        zombie.curBehavior = ZombieBehavior.Stand;
        for (var attack = AnimAttackType.LeftHandDown; attack <= AnimAttackType.Head; attack++)
        {
            zombie.stateManager!.UnLockAll();
            zombie.stateManager.Attack(attack);
            yield return Wait.Seconds(1.5f);
        }
        for (int part = 0; part < 11; part++)
        {
            zombie.stateManager!.UnLockAll();
            zombie.stateManager.BeHit((ZombiePart)(1 << part), AnimSkill.None, false);
            yield return Wait.Seconds(1.2f);
        }
        yard.EquipGun(GunInfos.GUNID.AK47);
        yard.Shoot(zombie, ZombiePart.LeftArmUpper, zombie.curLArmHP);
        yield return Wait.Seconds(1.5f);
        yard.Shoot(zombie, ZombiePart.Head, zombie.curHeadHP);
    }

    protected override void OnFrame() => ZombieEffect.instance.Update();
}
