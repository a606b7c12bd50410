using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// What leaves a gun with each shot besides the bullet: the empty case, the light of guns that fire none, and smoke when the barrel
/// has grown hot.
/// </summary>
public sealed class GunExhaust : Component
{
    const int ShotsUntilHot = 12;
    const float CoolsAfter = 0.5f;

    /// <summary>The case, as its template; none for guns that keep theirs.</summary>
    public SceneObject? shell;

    /// <summary>The bone from which it flies, the way it takes in metres a second, and how many seconds after the shot.</summary>
    public string port = "Bolt";
    public Vector3 way = new(1.6f, 1.1f, -0.3f);
    public float after = 0.03f;

    /// <summary>Shines at the muzzle.</summary>
    public string flash = "";

    /// <summary>White leaves it its own.</summary>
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
        if (shell != null && IsActive)             // behind a scope nobody sees it
            StartRoutine(Eject());
    }

    IEnumerator<Wait> Eject()
    {
        yield return Wait.Seconds(after);
        if (Transform.Find(port) is not { } place)
            yield break;
        FlyingShell.Throw(shell!, place.Position, Transform, way);
    }

    /// <summary>The trigger rests: now the smoke can be seen.</summary>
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
