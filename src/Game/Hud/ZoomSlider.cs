using Morvane.Engine;

namespace QProject;

/// <summary>The zoom of the scope. While the scope is open, the scale is in front of its frame.</summary>
public sealed class ZoomSlider : Component
{
    public Widget backProgress, back;
    public Label zoomSide;

    public void Zoom(bool isZoom) => (backProgress.Depth, back.Depth) = isZoom ? (2, 1) : (0, 0);

    public void SetZoomSide(string txt) => zoomSide.Text = txt;
}
