using Morvane.Engine;

namespace QProject;

/// <summary>
/// The tutorial hides the back button of the quest screen until the first promotion. It appears after a while anyway,
/// because a battle that ended too early may not have earned one.
/// </summary>
public sealed partial class GuiQuestEvent
{
    /// <summary>Seconds without an animation until the back button appears.</summary>
    const float RestUntilExit = 2.5f;

    float restingFor;

    void UpdateBackButton()
    {
        btnBackGO.GetComponent<Button>()!.Enabled = !RunningEffect;
        restingFor = RunningEffect || btnBackGO.ActiveSelf ? 0 : restingFor + Clock.Delta;
        if (restingFor > RestUntilExit)
            SetActiveBtnBack();
    }
}
