using Morvane.Engine;

namespace QProject;

/// <summary>Tells the screen how far the box and the reward have moved.</summary>
public sealed class OpenBoxAnimEvent : Component
{
    public OpenBoxScreen openboxscreen;

    [Message] public void ShakeDone() => openboxscreen.ShakeDone();
    [Message] public void OpenDone() => openboxscreen.OpenDone();
    [Message] public void ShowReward() => openboxscreen.ShowReward();
    [Message] public void ClaimReward() => openboxscreen.ShowClaimBtn();
}
