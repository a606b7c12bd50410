using Morvane.Engine;

namespace QProject;

/// <summary>What hits do to the player's sight.</summary>
public sealed partial class MainUIEvent
{
    const int PreparedHits = 5;

    /// <summary>Venom takes itself off the screen after so long.</summary>
    const float VenomOwnSeconds = 5;

    /// <summary>Effects on the screen, by their resource path; empty for none.</summary>
    public string effectBehitVenom = "", effectBehitToad = "";

    /// <summary>Shows that the player takes no harm, and the ground of that.</summary>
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
