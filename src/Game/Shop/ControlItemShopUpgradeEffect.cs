using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The animation before an upgrade: everything but the gun is darkened, sparks run around it, and a star flies to its row of
/// stars. Only then is the upgrade paid and applied.
/// </summary>
public sealed class ControlItemShopUpgradeEffect : Component
{
    /// <summary>Added to the depth of the gun's panel, to draw it above the dark overlay.</summary>
    const int RaisedDepth = 6;

    const float StarEffectTime = 0.175f, StarSize = 12, MusicDelay = 0.75f;

    static readonly Vector3 starStart = new(60, -20, 0);

    public Effect Smoke, UpgradeFinish, UpgradeProcess1, UpgradeProcess2;

    /// <summary>Contains the two paths around each gun, under the name of its picture.</summary>
    public SceneObject Splines;

    /// <summary>The dark overlay, which blocks all clicks, and the star.</summary>
    public SceneObject Black, Star;
    public Panel PicGunPanel;

    /// <summary>The gun's row of stars.</summary>
    public Transform AnchorLeft;

    public SoundPlayer SoundUpgrade;

    int depth;

    /// <summary>Whether the animation is running. Nothing else can be done with guns meanwhile.</summary>
    public bool IsPlaying { get; private set; }

    static bool IsSoundEnabled => Record.isEnableSoundEffect;

    protected override void OnCreated() => depth = PicGunPanel.Depth;

    protected override void OnDisabled() => Hide();

    /// <summary>Stops the animation and hides its parts. If it is interrupted, the upgrade does not happen.</summary>
    public void Hide()
    {
        StopAllRoutines();
        if (IsPlaying && IsSoundEnabled)
            SoundManager.instance.SetBackSoundVolume(1);
        IsPlaying = false;
        Black.SetActive(false);
        Star.SetActive(false);
        PicGunPanel.Depth = depth;
        foreach (var effect in (ReadOnlySpan<Effect>)[Smoke, UpgradeFinish, UpgradeProcess1, UpgradeProcess2])
        {
            effect.Stop();
            effect.Clear();
        }
        SoundUpgrade.Stop();
    }

    /// <param name="apply">Pays for the upgrade and applies it.</param>
    public void StartEffectUpgradeGun(int id, Func<bool> apply)
    {
        if (Tables.configItemUpgradeEffect.GetConfigByID(id) is not { } show
            || Splines.Transform.Find(show.picName)?.SceneObject.GetComponentsInChildren<Spline>() is not [var one, var other, ..])
            return;
        Hide();
        StartRoutine(Play(show, one, other, apply));
    }

    IEnumerator<Wait> Play(ConfigWeaponUpgradeEffectRecord show, Spline one, Spline other, Func<bool> apply)
    {
        IsPlaying = true;
        PicGunPanel.Depth = depth + RaisedDepth;
        Black.SetActive(true);
        UpgradeFinish.Transform.SetLocal(new Vector3(show.finaleffectx, show.finaleffecty, 0), Quaternion.Identity,
            new Vector3(show.finaleffectscalex, show.finaleffectscaley, show.finaleffectscalez));
        Smoke.Transform.SetLocal(new Vector3(show.smokeeffectx, show.smokeeffecty, 0), Quaternion.Identity,
            new Vector3(show.smokeeffectscalex, show.smokeeffectscaley, show.smokeeffectscalez));
        if (IsSoundEnabled)
        {
            SoundManager.instance.SetBackSoundVolume(0);
            SoundUpgrade.Play();
        }
        Smoke.Play();
        UpgradeProcess1.Play();
        UpgradeProcess2.Play();
        for (float progress = 0; progress < 1; progress += Clock.Delta / show.timeprocess)
        {
            UpgradeProcess1.Transform.Position = one.Position(progress);
            UpgradeProcess2.Transform.Position = other.Position(progress);
            yield return Wait.Frame;
        }
        SoundUpgrade.Stop();
        Smoke.Stop();
        UpgradeProcess1.Stop();
        UpgradeProcess2.Stop();
        yield return Wait.Of(StartRoutine(PlayStarEffect()));
        Black.SetActive(false);
        Star.SetActive(false);
        PicGunPanel.Depth = depth;
        UpgradeFinish.Play();
        IsPlaying = false;
        apply();
        if (!IsSoundEnabled)
            yield break;
        SoundManager.instance.SetBackSoundVolume(1, MusicDelay);
        Sounds.Play("Sound/Game/UpgradeSuccess_0001");
    }

    IEnumerator<Wait> PlayStarEffect()
    {
        Star.SetActive(true);
        var goal = Star.Transform.Parent!.ToLocal(AnchorLeft.Position);
        for (float fraction = 0; fraction < 1; fraction += Clock.Delta / StarEffectTime)
        {
            Star.Transform.LocalPosition = Vector3.Lerp(starStart, goal, fraction);
            Star.Transform.LocalScale = new Vector3(StarSize + (1 - StarSize) * fraction);
            yield return Wait.Frame;
        }
    }
}
