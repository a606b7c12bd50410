using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;

namespace Morvane.Gallery;

/// <summary>Each zombie dies of a hit on another part, and falls with its death clip instead of as a ragdoll.</summary>
public sealed class ZombieDeathClips : Exhibit
{
    static readonly int[] ids = [1000, 14000, 17000];

    readonly List<ZombieWalk> zombies = [];

    public override int Frames => 190;

    protected override void Build()
    {
        new SceneObject("System").AddComponent<QSystem>().InitDataPlayerDefault();
        var camera = Battle.Open("bridge");
        Battle.AddGrid("bridge");
        var yard = new ZombieYard(camera.Transform.Position);
        for (int i = 0; i < 11; i++)
        {
            int id = ids[i % ids.Length];
            zombies.Add(yard.Spawn((ZombieModel)(id / 1000), id, new Vector3(i % 4 * 1.8f - 2.7f, 0, 3.6f + i / 4 * 2.4f), 180));
        }
        camera.Transform.Position = new Vector3(0, 4.2f, 0.2f);
        camera.Transform.LookAt(new Vector3(0, 0, 5.4f));
        StartRoutine(Fall());
    }

    IEnumerator<Wait> Fall()
    {
        yield return Wait.Seconds(0.5f);
        foreach (var (i, zombie) in zombies.Index())
        {
            zombie.myRagdollState = RagdollState.None;
            zombie.Dead((ZombiePart)(1 << i), AnimSkill.None, AnimStrength.Normal);
        }
    }

    public override void Check() => Expect(zombies.TrueForAll(zombie => zombie.isDeadAlready));
}
