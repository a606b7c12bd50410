using Morvane.Engine;

namespace QProject;

/// <summary>
/// Until a new player has his first promotion the quests have no way out. Whoever has not earned it yet, since the battle ended too
/// early, gets one all the same.
/// </summary>
public sealed partial class GuiQuestEvent
{
    /// <summary>Seconds in which nothing was claimed any more.</summary>
    const float RestUntilExit = 2.5f;

    float restingFor;

    void OfferWayOut()
    {
        btnBackGO.GetComponent<Button>()!.Enabled = !RunningEffect;
        restingFor = RunningEffect || btnBackGO.ActiveSelf ? 0 : restingFor + Clock.Delta;
        if (restingFor > RestUntilExit)
            SetActiveBtnBack();
    }
}
