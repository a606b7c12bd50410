using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Effects of a shot besides the bullet: the ejected case, a flash on guns that fire
/// no bullets, and smoke from a hot barrel.
/// </summary>
public sealed class GunExhaust : Component
{
    const int ShotsUntilHot = 12;
    const float CoolSeconds = 0.5f;

    /// <summary>Template of the cartridge case; null for guns that eject none.</summary>
    public SceneObject? shell;

    /// <summary>Name of the bone where cases are ejected.</summary>
    public string ejectionBone = "Bolt";

    /// <summary>Velocity of the cases in metres per second, relative to the gun.</summary>
    public Vector3 ejectionVelocity = new(1.6f, 1.1f, -0.3f);

    /// <summary>Seconds from the shot until the case is ejected.</summary>
    public float ejectionDelay = 0.03f;

    /// <summary>Effect at the muzzle; empty for none.</summary>
    public string flash = "";

    /// <summary>Tint of that effect. White keeps its own colour.</summary>
    [Runtime] public Color flashColour = Color.White;

    const string BarrelSmoke = "Effects/Muzzle/barrel_smoke";

    int shotCount;
    float lastShotTime;
    Effect? flashEffect, smoke;

    public void Fire()
    {
        if (flash != "")
        {
            Play(ref flashEffect, flash);
            flashEffect.OrNull()?.Tint = flashColour;
        }
        shotCount = Clock.Time - lastShotTime > CoolSeconds ? 1 : shotCount + 1;
        lastShotTime = Clock.Time;
        if (shell != null && IsActive)             // hidden while the scope is in use
            StartRoutine(Eject());
    }

    IEnumerator<Wait> Eject()
    {
        yield return Wait.Seconds(ejectionDelay);
        if (Transform.Find(ejectionBone) is not { } ejectionPort)
            yield break;
        FlyingShell.Throw(shell!, ejectionPort.Position, Transform, ejectionVelocity);
    }

    /// <summary>Smoke only shows after the shooting has stopped.</summary>
    protected override void OnFrame()
    {
        if (shotCount < ShotsUntilHot || Clock.Time - lastShotTime < CoolSeconds)
            return;
        shotCount = 0;
        Play(ref smoke, BarrelSmoke);
    }

    void Play(ref Effect? effect, string path)
    {
        if (effect == null && Transform.Find("PosEffOnGun") is { } muzzle)
        {
            effect = new SceneObject(path, muzzle) { Layer = SceneObject.Layer }.AddComponent<Effect>();
            effect.PlaysWhenEnabled = false;
            effect.Path = path;
        }
        effect.OrNull()?.Play();
    }
}
