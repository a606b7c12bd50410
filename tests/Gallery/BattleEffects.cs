using System.Numerics;
using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>
/// The effects of shots, explosions and abilities in the air, on the ground and on walls.
/// <c>BattleEffects:EF_FireBall</c> plays only this effect, every two seconds.
/// </summary>
public sealed class BattleEffects : Exhibit
{
    static readonly (string Path, Vector3 Position, Vector3 Forward)[] effects =
    [
        ("Effects/FX Explosion Fuel Tank", new(-6.5f, 0.4f, 15), Vector3.UnitY),
        ("Effects/EF_BeShoot_0001", new(-2.6f, 1.4f, 5.6f), -Vector3.UnitZ),
        ("Effects/EF_IceBlast", new(6.2f, 0, 12), Vector3.UnitY),
        ("Effects/EF_ZombiePortal", new(0.3f, 1.5f, 11), -Vector3.UnitZ),
        ("Effects/Eff_BulletHitGround_01", new(1, 0, 5), Vector3.UnitY),
        ("Effects/EF_Blood_Pool", new(-0.5f, 0.1f, 5.6f), Vector3.UnitY),
        ("Effects/EF_BodyExplosion", new(2.9f, 1, 7), Vector3.UnitY),
        ("Effects/Scenery/fire", new(-4.4f, 1.2f, 8), Vector3.UnitX),
    ];

    /// <summary>The only effect that is shown; null if all are.</summary>
    Effect? chosen;
    float playTime;

    public override int Frames => 9;

    protected override void Build()
    {
        Battle.Open("hospital");
        if (Choice != "")
        {
            chosen = new SceneObject(Choice).AddComponent<Effect>();
            chosen.Transform.SetPose(new Vector3(0, 1.2f, 5), Angles.ToRotation(new Vector3(0, 180, 0)));
            chosen.Path = "Effects/" + Choice;
            return;
        }
        foreach (var (path, position, forward) in effects)
        {
            var effect = new SceneObject(path).AddComponent<Effect>();
            effect.Transform.Position = position;
            effect.Transform.Forward = forward;
            effect.Path = path;
        }
        var link = new SceneObject("Link").AddComponent<Effect>();
        link.Transform.Position = new Vector3(-3.4f, 2.6f, 9);
        link.Target = new Vector3(3, 2.2f, 9);
        link.Path = "Effects/EF_LightningLink";
    }

    protected override void OnFrame()
    {
        if (chosen == null || Clock.Time - playTime < 2)
            return;
        playTime = Clock.Time;
        chosen.Play();
    }

    public override void Check()
    {
        foreach (var effect in Effect.Active)
            Expect(effect.ParticleCount > 0);
        Expect(SurfaceDecals.Streams.Length > 0);
        Expect(Effect.GetCameraShake(Vector3.Zero) > 0);
    }
}
