using Morvane.Engine;

namespace QProject;

// The title with the result. It lands on the screen like a stamp, or fades in after a defeat.
public sealed partial class ControlResult
{
    const float ShakeSeconds = 0.25f, TitleSize = 42, MaxTitleWidth = 372;

    void ShowTitle(bool isWon)
    {
        Tweener tween = isWon ? resultEffectTweenScaleTitle : resultEffectTweenAlphaTitle;
        tween.Replay();
    }

    /// <summary>Sets the title. Long ones get a smaller font.</summary>
    void SetTitle(bool isWon)
    {
        lbtitle.Text = QUtil.GetString(isWon ? TextId.MissionComplete : TextId.MissionFailed);
        lbtitle.Color = isWon ? Palette.BloodPrint : Palette.Print;
        lbtitle.FontSize = TitleSize;
        lbtitle.FontSize *= Math.Min(1, MaxTitleWidth / lbtitle.Width);
    }

    /// <summary>Called when the stamp has landed.</summary>
    [Message]
    public void FinishScaleTitle()
    {
        resultEffectTweenPositionContent.Replay();
        resultEffectParticle.OrNull()?.Play();
        lbtitle.GetComponent<SoundPlayer>()?.Play();
        shakeScreenTime = ShakeSeconds;
        lbtitle_Highlight.OrNull()?.SetActive(true);
    }

    void UpdateShake()
    {
        if (shakeScreenTime > 0)
            shakeScreenTime -= Clock.Delta;
        else if (resultEffectTweenPositionContent is { Enabled: true } shake)
            (shake.Progress, shake.Enabled) = (1, false);
    }

    [Message]
    public void FinishHighlightTitle() => Pulse(0.75f, 0.5f, delay: 1, seconds: 0.25f, PlayStyle.Once).Finished += FinishHighlightTitle2;

    /// <summary>Starts the slow pulse of the light, which does not end.</summary>
    public void FinishHighlightTitle2() => Pulse(0.5f, 0.25f, delay: 0, seconds: 1, PlayStyle.PingPong);

    TweenAlpha Pulse(float from, float to, float delay, float seconds, PlayStyle style)
    {
        var light = lbtitle_Highlight!.GetComponent<TweenAlpha>()!;
        light.ClearFinishCallbacks();
        (light.From, light.To, light.Delay, light.Duration, light.Style) = (from, to, delay, seconds, style);
        light.Replay();
        return light;
    }
}
