using Morvane.Engine;

namespace QProject;

/// <summary>A pop-up with the cash that a shot has earned.</summary>
public sealed class ShotPopupBonus : Component
{
    public Amount? Amount;

    public void SetAmount(int amount) => Amount.OrNull()?.Text = $"+{amount}";

    /// <summary>Called when the pop-up has finished its movement.</summary>
    [Message]
    public void OnFinishMove() => SceneObject.Destroy();
}
