namespace Morvane.Engine;

/// <summary>
/// Selects the view that a drag on this object scrolls. Without this component it is the nearest parent
/// view; while it is disabled, there is none.
/// </summary>
public sealed class DragScroll : Component
{
    /// <summary>Null for the nearest parent view.</summary>
    public ScrollView? View;
}
