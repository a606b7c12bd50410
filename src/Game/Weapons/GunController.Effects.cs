using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Visual effects of shooting at the gun: flash, light, and the colours that a skin gives them.
public sealed partial class GunController
{
    const float FlashSeconds = 0.02f;

    /// <summary>Muzzle flashes, which tables call "ef1" to "ef4".</summary>
    public Effect?[] effectFire = [];

    /// <summary>Lights hands and gun while they fire.</summary>
    public PointLight? lightEffect;

    /// <summary>Distorts the image when the sound gun fires.</summary>
    public TestFishEye? EffSoundGun;

    /// <summary>Seconds that the light stays on.</summary>
    [Runtime] public float lightDuration;

    /// <summary>The flash of light that a shot throws on the surroundings.</summary>
    [Runtime] public Effect? EnviromentFlashEffect;

    /// <summary>The rings on the sound gun.</summary>
    [Runtime] public EF_GunSoundRing_01? rings;

    /// <summary>Colour of shots with the current skin; white if it has none.</summary>
    Color shotColour = Color.White;

    static readonly PerRun<int> flames = new(() => 0);

    /// <summary>Number of flames in the air. The muzzle light stays on while there are any.</summary>
    public static int flameCounter { get => flames.Value; set => flames.Value = value; }

    string PicName => Tables.configItem.GetPicNameFromID(gunID) ?? "";

    /// <summary>Number of the skin on the gun in hand; 0 is the default look.</summary>
    int SkinIndex => Game.SkinInUse(PicName);

    internal WeaponSkinRecord? SkinInUse => Tables.configItemSkin.GetSkinInUse(PicName);

    public void PlayFireEffect(string FlashEffect)
    {
        var performance = DeviceInfo.instance.performanceLevel;
        if (performance == DeviceInfo.PerformanceLevel.High)
        {
            EffSoundGun.OrNull()?.testNao = Kind == GunType.ShockWave;
            lightEffect.OrNull()?.Enabled = Kind != GunType.Crossbow;
            lightDuration = FlashSeconds;
        }
        if (EnviromentFlashEffect != null && performance != DeviceInfo.PerformanceLevel.Low && Kind != GunType.Crossbow)
        {
            if (SkinInUse is { } skin && QUtil.PickColour(skin.flashEffectColor) is { } colour)
                ColourFlash(colour);
            EnviromentFlashEffect.Transform.Rotation = Transform.Rotation;
            EnviromentFlashEffect.Play();
        }
        gunModelChild.OrNull()?.GetComponent<GunExhaust>()?.Fire();
        if (FlashEffect == "none" || SkinBurst != "")
            return;
        int flash = FlashEffect switch { "ef2" => 1, "ef3" => 2, "ef4" => 3, _ => 0 };
        if (flash < effectFire.Length)
            effectFire[flash].OrNull()?.Play();
    }

    void FadeMuzzleLight()
    {
        if (lightDuration <= 0)
            return;
        lightDuration -= Clock.Delta;
        if (lightDuration > 0)
            return;
        if (flameCounter < 1)
            lightEffect.OrNull()?.Enabled = false;
        else
            lightDuration += Clock.Delta;
    }

    /// <summary>The effect that some skins send towards the target instead of a muzzle flash; empty for most.</summary>
    string SkinBurst => EventStatics.BulletEffectInfo.GetValueOrDefault(PicName) is { } bursts && SkinIndex < bursts.Length
        ? bursts[SkinIndex]
        : "";

    public void BulletBurstEffect(Vector3 target)
    {
        if (SkinIndex > 0 && SkinBurst is not "" and var burst)
            EffectPoolManager.instance.SpawnEff(burst, MuzzlePosition)?.GetComponent<Eff_BulletBurst_Skin>()?.Init(target);
    }

    /// <summary>Gives flash, surroundings and trails the colours of the gun and its skin.</summary>
    void ColourEffects()
    {
        if (SceneObject.Find("Env_Particles") is { } surroundings)
        {
            EnviromentFlashEffect = surroundings.GetComponent<Effect>();
            if (Game.GetPlayerPosIndex() > 1)
                UpdateEnvLightToPlayer(surroundings);
            ColourFlash(QUtil.GetFirstColour(SkinInUse?.flashEffectColor));
        }
        LoadTrails();
        string trail = QUtil.GetFirstColour(SkinInUse?.bulletTrailColor);
        BulletTrail?.SetColor(trail);
        SetEFShootColor(trail);
    }

    void ColourFlash(string colour)
    {
        byte colourIndex = gunLoader?.configAnim?.FlashEffectColor ?? 0;
        EnviromentFlashEffect.OrNull()?.GetComponent<EnviromenSplashSetColor>()?.SetColor(colour, colourIndex);
        GetComponent<FlashLightColor>()?.SetColor(colour, colourIndex);
    }

    /// <summary>Colours muzzle flashes and projectiles. Without a colour they keep their own.</summary>
    public void SetEFShootColor(string strColorData)
    {
        shotColour = (QUtil.ParseColour(strColorData) ?? Color.White).WithAlpha(1);
        gunModelChild.OrNull()?.GetComponent<GunExhaust>()?.flashColour = shotColour;
        if (obFire.OrNull()?.Transform.Find("ZB_EF_Shoot_0001") is not { } flashes)
            return;
        foreach (var flash in flashes)
            flash.GetComponent<Effect>()?.Tint = shotColour;
    }

    /// <summary>Tints a visible projectile with the colour of the skin.</summary>
    SceneObject? ApplySkinColour(SceneObject? shot)
    {
        shot.OrNull()?.GetComponentInChildren<Effect>()?.Tint = shotColour;
        return shot;
    }

    /// <summary>At the farther firing positions, moves the light of shots to the player.</summary>
    public void UpdateEnvLightToPlayer(SceneObject light)
    {
        light.Transform.Parent.OrNull()?.Position = TargetPositionZombie.instance.GetPos();
        foreach (var child in light.Transform)
            child.SceneObject.SetActive(false);
    }
}
