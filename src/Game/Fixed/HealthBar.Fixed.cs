using Morvane.Engine;

namespace QProject;

public sealed partial class HealthBar
{
    /// <summary>A slider calls it when it changes: an empty one shows no filling, which would keep its round ends.</summary>
    [Message]
    public void AutoHideSlider(Slider slider) => slider.Foreground.OrNull()?.SceneObject.SetActiveWithChildren((int)(slider.Value * 100000) != 0);
}
