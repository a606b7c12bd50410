using Morvane.Engine;

namespace QProject;

public sealed partial class HealthBar
{
    /// <summary>
    /// Called when a slider changes. Hides the filling if the slider is empty, because its round ends would stay visible.
    /// </summary>
    [Message]
    public void AutoHideSlider(Slider slider) => slider.Foreground.OrNull()?.SceneObject.SetActiveWithChildren((int)(slider.Value * 100000) != 0);
}
