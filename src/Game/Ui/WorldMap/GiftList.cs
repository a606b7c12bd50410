using Morvane.Engine;

namespace QProject;

/// <summary>The list above the button of the gifts. Whatever the player clicks next closes it, and still does what it does.</summary>
public sealed class GiftList : Component
{
    /// <summary>Opens and closes the list by itself.</summary>
    public SceneObject button;

    protected override void OnFrame()
    {
        if (Input.WasReleased(PointerButton.Left) && Touching.LastTouched != button)
            GetComponent<Toggle>()!.IsOn = false;
    }
}
