namespace Morvane.Engine;

/// <summary>
/// A posed instance of a model: a zombie, a gun, a hat. A <see cref="ClipPlayer"/> on the same object animates it. Its
/// bones are in Figure.Bones.cs.
/// </summary>
public sealed partial class Figure : Component
{
    string model = "";
    string[] hidden = [], only = [];
    ModelFile? file;
    VisibleRange[]? visibleRanges;

    public static ActiveList<Figure> Active { get; } = new();

    /// <summary>Resource path of the model, without extension.</summary>
    [PathOf(typeof(ModelFile))]
    public string Model
    {
        get => model;
        set
        {
            if (model == value)
                return;
            model = value;
            (file, visibleRanges) = (null, null);
            ResetBones();
        }
    }

    /// <summary>Names of parts that are not drawn, such as lost limbs and armour that fell off.</summary>
    public string[] HiddenParts
    {
        get => hidden;
        set => (hidden, visibleRanges) = (value, null);
    }

    /// <summary>Names of the only parts that are drawn, to show one item from a file with many; empty for all.</summary>
    public string[] VisibleParts
    {
        get => only;
        set => (only, visibleRanges) = (value, null);
    }

    /// <summary>Whether it is drawn. It is posed in either case.</summary>
    public bool Visible { get; set; } = true;

    public bool CastsShadow { get; set; } = true;

    /// <summary>Texture that replaces those of all surfaces, such as the skin of a gun; empty for the model's own.</summary>
    public string ColourTexture { get; set; } = "";

    /// <summary>Texture of the light that the surface emits; empty for none.</summary>
    public string GlowTexture { get; set; } = "";

    /// <summary>Factor for the gloss of the surfaces, because paint shines less than steel.</summary>
    public float Gloss { get; set; } = 1;

    /// <summary>Multiplied with the colour of the texture.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Blended over the lit colour by its alpha, for hits and frost.</summary>
    public Color Flash { get; set; } = Color.Clear;

    /// <summary>Emitted light, added in proportion to its alpha.</summary>
    public Color Glow { get; set; } = Color.Clear;

    /// <summary>From 0 (fully visible) to 1 (gone).</summary>
    public float DissolveFraction { get; set; }

    /// <summary>Colour of an outline around the figure; none if its alpha is 0.</summary>
    public Color Outline { get; set; } = Color.Clear;

    /// <summary>
    /// Colour in which the figure is visible through everything that the next camera draws over it, such
    /// as the player's own hands; clear for none.
    /// </summary>
    public Color SilhouetteColour { get; set; } = Color.Clear;

    /// <summary>How much of the light behind it reaches around its edges. More light makes it stand out from the dark.</summary>
    public float Backlight { get; set; } = 1;

    /// <summary>The model that is shown. A bright box replaces a missing or damaged one.</summary>
    public ModelFile File => file ??= model == "" ? ModelFile.Empty : Resources.Model(model) ?? ModelFile.Placeholder;

    /// <summary>The ranges of triangles to draw, in the order of the surfaces.</summary>
    public ReadOnlySpan<VisibleRange> VisibleRanges => visibleRanges ??= FindVisibleRanges();

    public void Hide(string part)
    {
        if (Array.IndexOf(hidden, part) < 0)
            HiddenParts = [.. hidden, part];
    }

    public void Show(string part) => HiddenParts = Array.FindAll(hidden, name => name != part);

    protected internal override void OnEnabled() => Active.Add(this);

    protected internal override void OnDisabled() => Active.Remove(this);

    VisibleRange[] FindVisibleRanges()
    {
        var ranges = new List<VisibleRange>();
        for (int surface = 0; surface < File.Surfaces.Count; surface++)
            foreach (var part in File.Surfaces[surface].Parts)
            {
                if (Array.IndexOf(hidden, part.Name) >= 0 || (only.Length > 0 && Array.IndexOf(only, part.Name) < 0))
                    continue;
                if (ranges is [.., var last] && last.Surface == surface && last.FirstIndex + last.IndexCount == part.FirstIndex)
                    ranges[^1] = last with { IndexCount = last.IndexCount + part.IndexCount };
                else
                    ranges.Add(new VisibleRange(surface, part.FirstIndex, part.IndexCount));
            }
        return [.. ranges];
    }
}
