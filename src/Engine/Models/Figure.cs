namespace Morvane.Engine;

/// <summary>
/// A posed copy of a model: a zombie, a gun, a hat. A <see cref="ClipPlayer"/> beside it moves it. This half says how it
/// looks, the other where its bones are.
/// </summary>
public sealed partial class Figure : Component
{
    string model = "";
    string[] hidden = [], only = [];
    ModelFile? file;
    ShownRun[]? shown;

    public static ActiveList<Figure> Active { get; } = new();

    /// <summary>Path of the model, without ending.</summary>
    [PathOf(typeof(ModelFile))]
    public string Model
    {
        get => model;
        set
        {
            if (model == value)
                return;
            model = value;
            (file, shown) = (null, null);
            ForgetBones();
        }
    }

    /// <summary>Names of parts that are not drawn: lost limbs, armour that fell off.</summary>
    public string[] Hidden
    {
        get => hidden;
        set => (hidden, shown) = (value, null);
    }

    /// <summary>Names of the only parts that are drawn, for one thing out of a file of many; empty for all.</summary>
    public string[] Only
    {
        get => only;
        set => (only, shown) = (value, null);
    }

    /// <summary>Whether it is drawn; it is posed all the same.</summary>
    public bool Visible { get; set; } = true;

    public bool CastsShadow { get; set; } = true;

    /// <summary>Another picture for all surfaces in place of the model's own: the skin of a gun. Empty keeps the own.</summary>
    public string ColourPicture { get; set; } = "";

    /// <summary>A picture of the light that the skin gives by itself; empty for none.</summary>
    public string GlowPicture { get; set; } = "";

    /// <summary>How much of the surfaces' gloss is left: paint shines less than steel.</summary>
    public float Gloss { get; set; } = 1;

    /// <summary>Multiplied with the picture's colour.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Laid over the lit colour as much as its alpha says: a hit, frost.</summary>
    public Color Flash { get; set; } = Color.Clear;

    /// <summary>Light of its own, added as much as its alpha says.</summary>
    public Color Glow { get; set; } = Color.Clear;

    /// <summary>From 0, whole, to 1, gone.</summary>
    public float Dissolved { get; set; }

    /// <summary>Colour of a line around the figure; none while its alpha is 0.</summary>
    public Color Outline { get; set; } = Color.Clear;

    /// <summary>
    /// The colour in which the figure shines through whatever the next camera draws over it, such as the player's own hands;
    /// clear for not at all.
    /// </summary>
    public Color ShinesThrough { get; set; } = Color.Clear;

    /// <summary>How much of the light behind it reaches round its edges: more takes it out of the dark.</summary>
    public float Backlight { get; set; } = 1;

    /// <summary>The model that is shown; a bright box in place of one that is missing or damaged.</summary>
    public ModelFile File => file ??= model == "" ? ModelFile.Empty : Resources.Model(model) ?? ModelFile.Placeholder;

    /// <summary>What is to be drawn: runs of triangles, in the order of the surfaces.</summary>
    public ReadOnlySpan<ShownRun> Shown => shown ??= FindShown();

    public void Hide(string part)
    {
        if (Array.IndexOf(hidden, part) < 0)
            Hidden = [.. hidden, part];
    }

    public void Show(string part) => Hidden = Array.FindAll(hidden, name => name != part);

    protected internal override void OnEnabled() => Active.Join(this);

    protected internal override void OnDisabled() => Active.Leave(this);

    ShownRun[] FindShown()
    {
        var runs = new List<ShownRun>();
        for (int surface = 0; surface < File.Surfaces.Count; surface++)
            foreach (var part in File.Surfaces[surface].Parts)
            {
                if (Array.IndexOf(hidden, part.Name) >= 0 || (only.Length > 0 && Array.IndexOf(only, part.Name) < 0))
                    continue;
                if (runs is [.., var last] && last.Surface == surface && last.FirstIndex + last.IndexCount == part.FirstIndex)
                    runs[^1] = last with { IndexCount = last.IndexCount + part.IndexCount };
                else
                    runs.Add(new ShownRun(surface, part.FirstIndex, part.IndexCount));
            }
        return [.. runs];
    }
}
