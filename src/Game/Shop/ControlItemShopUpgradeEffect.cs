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

    const float StarEffectTime = 0.175f, StarStartScale = 12, MusicDelay = 0.75f;

    static readonly Vector3 starStartPosition = new(60, -20, 0);

    public Effect Smoke, UpgradeFinish, UpgradeProcess1, UpgradeProcess2;

    /// <summary>Contains the two paths around each gun, under the name of its picture.</summary>
    public SceneObject Splines;

    /// <summary>The dark overlay, which blocks all clicks, and the star.</summary>
    public SceneObject Black, Star;
    public Panel PicGunPanel;

    /// <summary>The gun's row of stars.</summary>
    public Transform AnchorLeft;

    public SoundPlayer SoundUpgrade;

    int normalDepth;

    /// <summary>Whether the animation is running. Nothing else can be done with guns meanwhile.</summary>
    public bool IsPlaying { get; private set; }

    static bool IsSoundEnabled => Record.isEnableSoundEffect;

    protected override void OnCreated() => normalDepth = PicGunPanel.Depth;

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
        PicGunPanel.Depth = normalDepth;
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
        if (Tables.configItemUpgradeEffect.GetConfigByID(id) is not { } row
            || Splines.Transform.Find(row.picName)?.SceneObject.GetComponentsInChildren<Spline>() is not [var firstPath, var secondPath, ..])
            return;
        Hide();
        StartRoutine(Play(row, firstPath, secondPath, apply));
    }

    IEnumerator<Wait> Play(ConfigWeaponUpgradeEffectRecord row, Spline firstPath, Spline secondPath, Func<bool> apply)
    {
        IsPlaying = true;
        PicGunPanel.Depth = normalDepth + RaisedDepth;
        Black.SetActive(true);
        UpgradeFinish.Transform.SetLocal(new Vector3(row.finaleffectx, row.finaleffecty, 0), Quaternion.Identity,
            new Vector3(row.finaleffectscalex, row.finaleffectscaley, row.finaleffectscalez));
        Smoke.Transform.SetLocal(new Vector3(row.smokeeffectx, row.smokeeffecty, 0), Quaternion.Identity,
            new Vector3(row.smokeeffectscalex, row.smokeeffectscaley, row.smokeeffectscalez));
        if (IsSoundEnabled)
        {
            SoundManager.instance.SetBackSoundVolume(0);
            SoundUpgrade.Play();
        }
        Smoke.Play();
        UpgradeProcess1.Play();
        UpgradeProcess2.Play();
        for (float progress = 0; progress < 1; progress += Clock.Delta / row.timeprocess)
        {
            UpgradeProcess1.Transform.Position = firstPath.GetPosition(progress);
            UpgradeProcess2.Transform.Position = secondPath.GetPosition(progress);
            yield return Wait.Frame;
        }
        SoundUpgrade.Stop();
        Smoke.Stop();
        UpgradeProcess1.Stop();
        UpgradeProcess2.Stop();
        yield return Wait.Of(StartRoutine(PlayStarEffect()));
        Black.SetActive(false);
        Star.SetActive(false);
        PicGunPanel.Depth = normalDepth;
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
        var target = Star.Transform.Parent!.ToLocal(AnchorLeft.Position);
        for (float progress = 0; progress < 1; progress += Clock.Delta / StarEffectTime)
        {
            Star.Transform.LocalPosition = Vector3.Lerp(starStartPosition, target, progress);
            Star.Transform.LocalScale = new Vector3(StarStartScale + (1 - StarStartScale) * progress);
            yield return Wait.Frame;
        }
    }
}
