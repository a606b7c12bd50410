using Morvane.Engine;

namespace QProject;

// The effects of hits on the player's view.
public sealed partial class MainUIEvent
{
    const int PreloadedEffects = 5;

    /// <summary>Seconds after which venom disappears by itself.</summary>
    const float VenomLifetime = 5;

    /// <summary>Resource paths of the effects on the screen; empty for none.</summary>
    public string effectBehitVenom = "", effectBehitToad = "";

    /// <summary>Shows that the player is invulnerable, and its background.</summary>
    public SceneObject? immortalEff, immortalEffBg;

    void PrepareHits()
    {
        foreach (string effect in (ReadOnlySpan<string>)[effectBehitVenom, effectBehitToad])
            if (effect != "")
                EffectPoolManager.instance.InitOneTime(effect, PreloadedEffects);
        StopImmortalEffect();
    }

    public void BehitVenom(float time)
    {
        if (Splash(effectBehitVenom) is { } effect && time != VenomLifetime)
            EffectPoolManager.instance.DeSpawnEffByTime(effect.Transform, time);
    }

    public void BehitToad() => Splash(effectBehitToad);

    static SceneObject? Splash(string effect) => effect == "" ? null : EffectPoolManager.instance.SpawnOnScreen(effect, Screens.AimPoint);

    public void PlayImmortalEffect() => ShowImmortalEffect(true);

    public void StopImmortalEffect() => ShowImmortalEffect(false);

    void ShowImmortalEffect(bool active)
    {
        immortalEff.OrNull()?.SetActive(active);
        immortalEffBg.OrNull()?.SetActive(active);
    }
}
