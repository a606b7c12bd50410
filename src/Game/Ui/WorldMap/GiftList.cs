using Morvane.Engine;

namespace QProject;

/// <summary>
/// The list above the button for gifts. The next click closes it, wherever it is, and still has its usual effect.
/// </summary>
public sealed class GiftList : Component
{
    /// <summary>The button that opens and closes the list itself.</summary>
    public SceneObject button;

    protected override void OnFrame()
    {
        if (Input.WasReleased(PointerButton.Left) && PointerEvents.LastTouched != button)
            GetComponent<Toggle>()!.IsOn = false;
    }
}
