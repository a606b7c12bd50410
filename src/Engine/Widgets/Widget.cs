using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A 2D element below a <see cref="UiRoot"/>, drawn with the position, rotation and scale of its object. By itself it draws
/// nothing: it serves as a frame for anchors, or as a group that fades as a whole.
/// </summary>
public class Widget : Component
{
    [Setting] float width, height;
    float density;
    int version = -1, language;
    Vector2 naturalSize;
    (int Language, Vector2 Window) measuredFor = (-1, default);

    internal WidgetMesh Mesh { get; } = new();

    /// <summary>Width in units; 0 for the natural width of the content.</summary>
    [Runtime]
    public float Width
    {
        get => Size.X;
        set => Resize(ref width, value);
    }

    /// <summary>Height in units; 0 for the natural height of the content.</summary>
    [Runtime]
    public float Height
    {
        get => Size.Y;
        set => Resize(ref height, value);
    }

    /// <summary>Actual size in units: width and height, or the natural ones where these are 0.</summary>
    [Runtime]
    public Vector2 Size
    {
        get => width > 0 && height > 0 ? new Vector2(width, height) : NaturalSize;
        set => (Width, Height) = (value.X, value.Y);
    }

    /// <summary>Cached, because measuring text is slow and sizes are read many times per frame.</summary>
    Vector2 NaturalSize
    {
        get
        {
            if (!IsMeasured)
                (naturalSize, measuredFor) = (Measure(RequestedSize), (Language.Version, UiRoot.WindowSize));
            return naturalSize;
        }
    }

    bool IsMeasured => measuredFor == (Language.Version, UiRoot.WindowSize);

    /// <summary>The size as it was set, with 0 for natural lengths.</summary>
    private protected Vector2 RequestedSize => new(width, height);

    /// <summary>Draw order within the panel: higher widgets cover lower ones, and equal ones follow the hierarchy.</summary>
    public int Depth { get; set; }

    public Pivot Pivot { get; set => Set(ref field, value); }

    /// <summary>Colour of the content; images are multiplied by it. Its alpha fades only this widget.</summary>
    public Color Color { get; set => Set(ref field, value); } = Color.White;

    /// <summary>Fades this widget and all below it.</summary>
    public float Alpha { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    /// <summary>Resets the widget to its natural size.</summary>
    public void ResetToNaturalSize() => Size = Vector2.Zero;

    /// <summary>
    /// Returns the actual size for the requested one, in which 0 stands for the natural length. The result is cached until
    /// <see cref="Repaint"/> or a change of the language or the window.
    /// </summary>
    protected virtual Vector2 Measure(Vector2 requested) => requested;

    /// <summary>How far it may draw beyond its size, in units.</summary>
    protected internal virtual float PaintMargin => 40;

    /// <summary>The part of the widget that a <see cref="TouchArea"/> on its object covers.</summary>
    protected internal virtual Box TouchBounds => new(0, 0, Size.X, Size.Y);

    /// <summary>Starts loading the images that an object and everything below it show, whether active or not.</summary>
    public static void PrepareTextures(SceneObject screen)
    {
        if (!Preload.HasPainter)
            return;
        foreach (var widget in screen.GetComponentsInChildren<Widget>(true))
            widget.PrepareTextures();
    }

    /// <summary>Starts loading the images that the widget shows.</summary>
    private protected virtual void PrepareTextures() { }

    /// <summary>
    /// Draws the widget. The result is cached until <see cref="Repaint"/> or a change of its size on the screen.
    /// </summary>
    protected internal virtual void Paint(Brush brush) { }

    /// <summary>
    /// Lets the widget draw itself again before the next frame. Call it whenever something that it shows has changed.
    /// </summary>
    protected virtual void Repaint()
    {
        density = 0;
        if (width > 0 && height > 0)
            return;
        var (before, wasMeasured) = (naturalSize, IsMeasured);
        measuredFor.Language = -1;
        if (!wasMeasured || NaturalSize != before)
            WidgetLayout.Invalidate();
    }

    /// <summary>Called when settings were changed without their properties.</summary>
    internal void Invalidate()
    {
        Repaint();
        WidgetLayout.Invalidate();
    }

    void Resize(ref float length, float value)
    {
        value = Math.Max(0, value);
        if (length == value)
            return;
        length = value;
        WidgetLayout.Invalidate();
        Repaint();
    }

    /// <summary>Sets a field, and repaints the widget if the value is new.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Repaint();
    }

    internal override void SetRegistered(bool isActive)
    {
        var node = WidgetNode.Of(SceneObject);
        if (isActive)
            node.Widgets.Add(this);
        else
            node.Widgets.Remove(this);
        if (Transform.Parent?.SceneObject.GetComponent<Row>() != null)
            WidgetLayout.Invalidate();                   // its neighbours in the row move
    }

    /// <summary>
    /// Draws the widget again if necessary. While its scale changes, as for many widgets when they
    /// appear, it is drawn for its full size only.
    /// </summary>
    /// <param name="currentDensity">Pixels per unit at its current scale.</param>
    /// <param name="fullDensity">Pixels per unit of the virtual screen.</param>
    /// <returns>Whether it is at rest and matches the pixels of the screen exactly.</returns>
    internal bool UpdateMesh(float currentDensity, float fullDensity)
    {
        bool isAtRest = version == Transform.Version;
        version = Transform.Version;
        if (language != Language.Version)
            Repaint();
        language = Language.Version;
        float ratio = currentDensity / density;             // infinite before the first time
        if (density == 0 || !Mesh.IsValid || ratio > 1.3f || (isAtRest && ratio is < 0.99f or > 1.01f))
        {
            density = Math.Clamp(isAtRest ? currentDensity : Math.Max(currentDensity, fullDensity), 0.1f, 20);
            Brush.Paint(this, Mesh, density);
            ratio = currentDensity / density;
        }
        return isAtRest && ratio is > 0.99f and < 1.01f;
    }
}
