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
    const float CoolsAfter = 0.5f;

    /// <summary>Template of the cartridge case; null for guns that eject none.</summary>
    public SceneObject? shell;

    /// <summary>
    /// The bone where cases are ejected, their velocity in metres per second, and the delay after the shot in seconds.
    /// </summary>
    public string port = "Bolt";
    public Vector3 way = new(1.6f, 1.1f, -0.3f);
    public float after = 0.03f;

    /// <summary>Effect at the muzzle; empty for none.</summary>
    public string flash = "";

    /// <summary>Tint of that effect. White keeps its own colour.</summary>
    [Runtime] public Color flashColour = Color.White;

    const string BarrelSmoke = "Effects/Muzzle/barrel_smoke";

    int shots;
    float lastShot;
    Effect? shine, smoke;

    public void Fire()
    {
        if (flash != "")
        {
            Play(ref shine, flash);
            shine.OrNull()?.Tint = flashColour;
        }
        shots = Clock.Time - lastShot > CoolsAfter ? 1 : shots + 1;
        lastShot = Clock.Time;
        if (shell != null && IsActive)             // hidden while the scope is in use
            StartRoutine(Eject());
    }

    IEnumerator<Wait> Eject()
    {
        yield return Wait.Seconds(after);
        if (Transform.Find(port) is not { } place)
            yield break;
        FlyingShell.Throw(shell!, place.Position, Transform, way);
    }

    /// <summary>Smoke only shows after the shooting has stopped.</summary>
    protected override void OnFrame()
    {
        if (shots < ShotsUntilHot || Clock.Time - lastShot < CoolsAfter)
            return;
        shots = 0;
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
