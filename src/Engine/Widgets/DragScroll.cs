namespace Morvane.Engine;

/// <summary>
/// Says which view a drag on this object scrolls. Without it that is the nearest one above; while it is disabled, none.
/// </summary>
public sealed class DragScroll : Component
{
    /// <summary>Without one, the nearest above.</summary>
    public ScrollView? View;
}
