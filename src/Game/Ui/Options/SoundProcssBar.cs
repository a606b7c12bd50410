using Morvane.Engine;

namespace QProject;

/// <summary>Lets a slider click while it is being moved.</summary>
public sealed class SoundProcssBar : Component
{
    /// <summary>Seconds from one click to the next.</summary>
    public float soundLenghtTime = 0.3f;

    public EffectID soundName = EffectID.ClickNormal;

    bool checkSliding;
    float countTime;

    protected override void OnCreated() => GetComponent<Slider>()!.Changed += OnSliderChange;

    /// <summary>The options that open set their slider as well, without a hand on it.</summary>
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
