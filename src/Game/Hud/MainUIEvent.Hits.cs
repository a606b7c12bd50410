using Morvane.Engine;

namespace QProject;

/// <summary>The effects of hits on the player's view.</summary>
public sealed partial class MainUIEvent
{
    const int PreparedHits = 5;

    /// <summary>Seconds after which venom disappears by itself.</summary>
    const float VenomOwnSeconds = 5;

    /// <summary>Resource paths of the effects on the screen; empty for none.</summary>
    public string effectBehitVenom = "", effectBehitToad = "";

    /// <summary>Shows that the player is invulnerable, and its background.</summary>
    public SceneObject? immortalEff, immortalEffBg;

    void PrepareHits()
    {
        foreach (string effect in (ReadOnlySpan<string>)[effectBehitVenom, effectBehitToad])
            if (effect != "")
                EffectPoolManager.instance.InitOneTime(effect, PreparedHits);
        StopImmortalEffect();
    }

    public void BehitVenom(float time)
    {
        if (Splash(effectBehitVenom) is { } shown && time != VenomOwnSeconds)
            EffectPoolManager.instance.DeSpawnEffByTime(shown.Transform, time);
    }

    public void BehitToad() => Splash(effectBehitToad);

    static SceneObject? Splash(string effect) => effect == "" ? null : EffectPoolManager.instance.SpawnOnScreen(effect, Screens.AimPoint);

    public void PlayImmortalEffect() => SetImmortal(true);

    public void StopImmortalEffect() => SetImmortal(false);

    void SetImmortal(bool active)
    {
        immortalEff.OrNull()?.SetActive(active);
        immortalEffBg.OrNull()?.SetActive(active);
    }
}
