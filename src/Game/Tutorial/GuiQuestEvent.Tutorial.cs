using Morvane.Engine;

namespace QProject;

// The tutorial hides the back button of the quest screen until the first promotion. It appears after a while anyway, because
// a battle that ended too early may not have earned one.
public sealed partial class GuiQuestEvent
{
    /// <summary>Seconds without an animation until the back button appears.</summary>
    const float BackButtonDelay = 2.5f;

    float secondsWithoutAnimation;

    void UpdateBackButton()
    {
        btnBackGO.GetComponent<Button>()!.Enabled = !RunningEffect;
        secondsWithoutAnimation = RunningEffect || btnBackGO.ActiveSelf ? 0 : secondsWithoutAnimation + Clock.Delta;
        if (secondsWithoutAnimation > BackButtonDelay)
            SetActiveBtnBack();
    }
}
