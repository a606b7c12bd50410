using Morvane.Engine;

namespace QProject;

/// <summary>How strongly the scope enlarges. While it is up, the scale lies over the scope's frame.</summary>
public sealed class ZoomSlider : Component
{
    public Widget backProgress, back;
    public Label zoomSide;

    public void Zoom(bool isZoom) => (backProgress.Depth, back.Depth) = isZoom ? (2, 1) : (0, 0);

    public void SetZoomSide(string txt) => zoomSide.Text = txt;
}
