using Morvane.Engine;

namespace QProject;

/// <summary>Applies a radial blur to the image while it is enabled.</summary>
public sealed class GD_IE_RadialBlurFilter : Component
{
    public float SampleDist = 1, SampleStrength = 2.2f;

    protected override void OnEnabled() => (ScreenEffects.RadialBlurLength, ScreenEffects.RadialBlur) = (SampleDist, SampleStrength);

    protected override void OnDisabled() => ScreenEffects.RadialBlur = 0;
}
