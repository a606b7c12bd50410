using Morvane.Engine;

namespace QProject;

/// <summary>A pop-up with what the shot has earned.</summary>
public sealed class ShotPopupBonus : Component
{
    public Amount? Amount;

    public void SetAmount(int amount) => Amount.OrNull()?.Text = $"+{amount}";

    /// <summary>The pop-up has come to the end of its way.</summary>
    [Message]
    public void OnFinishMove() => SceneObject.Destroy();
}
