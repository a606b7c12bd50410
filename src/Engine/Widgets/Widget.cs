using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Something flat that is drawn below a <see cref="UiRoot"/>, in its object's place, turn and size. By itself it paints
/// nothing: it is a frame that others are anchored to, or a group that fades as one.
/// </summary>
public class Widget : Component
{
    [Setting] float width, height;
    float density;
    int version = -1, language;
    Vector2 natural;
    (int Language, Vector2 Window) measuredFor = (-1, default);

    internal WidgetMesh Mesh { get; } = new();

    /// <summary>Units; 0 takes the natural width of what it shows.</summary>
    [Runtime]
    public float Width
    {
        get => Size.X;
        set => Resize(ref width, value);
    }

    /// <summary>Units; 0 takes the natural height of what it shows.</summary>
    [Runtime]
    public float Height
    {
        get => Size.Y;
        set => Resize(ref height, value);
    }

    [Runtime]
    public Vector2 Size
    {
        get => width > 0 && height > 0 ? new Vector2(width, height) : Natural;
        set => (Width, Height) = (value.X, value.Y);
    }

    /// <summary>Texts take long to measure, and many ask for a size in each frame.</summary>
    Vector2 Natural
    {
        get
        {
            if (!IsMeasured)
                (natural, measuredFor) = (Fit(Asked), (Language.Version, UiRoot.Pixels));
            return natural;
        }
    }

    bool IsMeasured => measuredFor == (Language.Version, UiRoot.Pixels);

    /// <summary>The size as it was set, with 0 for natural lengths.</summary>
    private protected Vector2 Asked => new(width, height);

    /// <summary>Higher ones cover lower ones of the same panel; equal ones lie as in the hierarchy.</summary>
    public int Depth { get; set; }

    public Pivot Pivot { get; set => Set(ref field, value); }

    /// <summary>
    /// The colour of what it shows; pictures are multiplied with it. Its alpha fades this widget alone.
    /// </summary>
    public Color Color { get; set => Set(ref field, value); } = Color.White;

    /// <summary>Fades this widget and all below it.</summary>
    public float Alpha { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    /// <summary>Gives up a size that was set, for the natural one.</summary>
    public void TakeNaturalSize() => Size = Vector2.Zero;

    /// <summary>
    /// The size that comes of the one asked for, where 0 is the natural length. It is kept until <see cref="Repaint"/> or a change
    /// of the language or the window.
    /// </summary>
    protected virtual Vector2 Fit(Vector2 asked) => asked;

    /// <summary>How far it may paint beyond its size, in units.</summary>
    protected internal virtual float Reach => 40;

    /// <summary>The part of it that a <see cref="TouchArea"/> on its object takes up.</summary>
    protected internal virtual Box Touched => new(0, 0, Size.X, Size.Y);

    /// <summary>Begins to read the pictures that an object and all below it show, whether they are active or not.</summary>
    public static void PreparePictures(SceneObject screen)
    {
        if (!Preload.HasPainter)
            return;
        foreach (var widget in screen.GetComponentsInChildren<Widget>(true))
            widget.PreparePictures();
    }

    /// <summary>Begins to read the pictures that it shows.</summary>
    private protected virtual void PreparePictures() { }

    /// <summary>Paints what it looks like. That is kept until <see cref="Repaint"/> or a change of its size on the screen.</summary>
    protected internal virtual void Paint(Brush brush) { }

    /// <summary>Has the widget painted anew before it is next drawn. Call it whenever something has changed that it paints.</summary>
    protected virtual void Repaint()
    {
        density = 0;
        if (width > 0 && height > 0)
            return;
        var (before, wasMeasured) = (natural, IsMeasured);
        measuredFor.Language = -1;
        if (!wasMeasured || Natural != before)
            WidgetLayout.Renew();
    }

    /// <summary>Its settings have changed past its properties.</summary>
    internal void Renew()
    {
        Repaint();
        WidgetLayout.Renew();
    }

    void Resize(ref float length, float value)
    {
        value = Math.Max(0, value);
        if (length == value)
            return;
        length = value;
        WidgetLayout.Renew();
        Repaint();
    }

    /// <summary>Stores a setting, and repaints if it is another one.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Repaint();
    }

    internal override void Register(bool isActive)
    {
        var node = WidgetNode.Of(SceneObject);
        if (isActive)
            node.Widgets.Add(this);
        else
            node.Widgets.Remove(this);
        if (Transform.Parent?.SceneObject.GetComponent<Row>() != null)
            WidgetLayout.Renew();                   // its neighbours move up
    }

    /// <summary>
    /// Paints it if it must be. While it changes its size, as many do when they appear, it is painted for its full one only.
    /// </summary>
    /// <param name="wanted">Pixels a unit where it lies now.</param>
    /// <param name="full">Pixels a unit of the virtual screen.</param>
    /// <returns>Whether it rests and fits the screen pixel by pixel.</returns>
    internal bool Prepare(float wanted, float full)
    {
        bool rests = version == Transform.Version;
        version = Transform.Version;
        if (language != Language.Version)
            Repaint();
        language = Language.Version;
        float ratio = wanted / density;             // endless before the first time
        if (density == 0 || !Mesh.IsThere || ratio > 1.3f || (rests && ratio is < 0.99f or > 1.01f))
        {
            density = Math.Clamp(rests ? wanted : Math.Max(wanted, full), 0.1f, 20);
            Brush.Paint(this, Mesh, density);
            ratio = wanted / density;
        }
        return rests && ratio is > 0.99f and < 1.01f;
    }
}
