using Morvane.Engine;

namespace QProject;

/// <summary>Forwards the clip events of the box and the rewards to the screen.</summary>
public sealed class OpenBoxAnimEvent : Component
{
    public OpenBoxScreen openboxscreen;

    [Message] public void ShakeDone() => openboxscreen.ShakeDone();
    [Message] public void OpenDone() => openboxscreen.OpenDone();
    [Message] public void ShowReward() => openboxscreen.ShowReward();
    [Message] public void ClaimReward() => openboxscreen.ShowClaimBtn();
}
