using Morvane.Engine;

namespace QProject;

/// <summary>Plays clicks while a slider is being moved.</summary>
public sealed class SoundProcssBar : Component
{
    /// <summary>Seconds from one click to the next.</summary>
    public float soundLenghtTime = 0.3f;

    public EffectID soundName = EffectID.ClickNormal;

    bool checkSliding;
    float countTime;

    protected override void OnCreated() => GetComponent<Slider>()!.Changed += OnSliderChange;

    /// <summary>Opening the options sets the slider as well, but without a mouse button.</summary>
    void OnSliderChange(float value) => checkSliding |= Input.IsHeld(PointerButton.Left);

    protected override void OnFrame()
    {
        if (!checkSliding)
            return;
        countTime += Clock.RealDelta;
        if (countTime <= soundLenghtTime)
            return;
        SoundManager.instance.PlayAudio2D(soundName);
        (countTime, checkSliding) = (0, false);
    }
}
