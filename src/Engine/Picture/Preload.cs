namespace Morvane.Engine;

/// <summary>
/// Reads what will soon be shown while the frames go on, and has it brought to the graphics card a little in each, so that a
/// loading screen keeps moving and the first picture of a battle does not stall. Nobody need wait for it: whatever is missing
/// when it is first shown is loaded then.
/// </summary>
public sealed class Preload : IWork
{
    static readonly PerRun<List<Preload>> running = new(() => []);
    static readonly PerRun<bool> hasPainter = new(() => false);

    readonly Background reading;
    readonly List<(PictureSource Source, TextureKind Kind)> pictures = [];
    readonly List<Surface> placeSurfaces = [];
    readonly List<ModelFile> models = [];
    int steps;

    /// <param name="paths">Models, battle places, effects and pictures, as resources are named.</param>
    public Preload(params IEnumerable<string> paths)
    {
        string[] wanted = [.. paths];
        reading = new Background(() => Read(wanted));
        Begin();
    }

    Preload(string scene)
    {
        reading = new Background(() =>
        {
            if (Resources.Template("Scenes/" + scene) is { } template)
                Read(template.ShownResources);
        });
        Begin();
    }

    void Begin()
    {
        if (hasPainter.Value)
            running.Value.Add(this);
    }

    /// <summary>Everything that the template of a scene names.</summary>
    public static Preload Scene(string name) => new(name);

    public float Progress => IsDone ? 1 : !reading.IsDone ? 0 : 0.3f + 0.7f * Done / Math.Max(1, steps);

    public bool IsDone => reading.IsDone && (Done >= steps || !hasPainter.Value);

    /// <summary>What the painter has to do ahead, in order: surfaces of places, models, pictures.</summary>
    internal static List<Preload> Running => running.Value;

    internal bool IsRead => reading.IsDone;
    internal List<(PictureSource Source, TextureKind Kind)> Pictures => pictures;
    internal List<Surface> PlaceSurfaces => placeSurfaces;
    internal List<ModelFile> Models => models;

    /// <summary>Somebody draws: in a run without a window nothing need be read for the eye alone.</summary>
    internal static bool HasPainter => hasPainter.Value;

    internal static void AddPainter() => hasPainter.Value = true;

    /// <summary>How many of them the painter has done.</summary>
    internal int Done { get; set; }

    void Read(IEnumerable<string> paths)
    {
        foreach (string path in paths.Distinct())
            if (path.StartsWith("Places/", StringComparison.Ordinal))
                ReadPlace(path);
            else if (Resources.FindFile(path, ".glb") != null)
                ReadModel(path);
            else if (Resources.FindFile(path, ".yaml") != null)
                ReadEffect(path);
            else if (Resources.FindFile(path, ".png", ".jpg") is { } file)
                pictures.Add((new PictureSource(file, null), TextureKind.Surface));
        steps = pictures.Count + placeSurfaces.Count + models.Count;
    }

    void ReadPlace(string path)
    {
        if (Resources.FindFile(path, ".yaml") == null || Resources.Markers(path) is not { } markers)
        {
            Resources.Model(path);                  // walls and floors, which are never drawn
            return;
        }
        string model = BattlePlace.ModelOf(path, markers);
        if (Resources.Model(model) is not { } file)
            return;
        placeSurfaces.AddRange(file.Surfaces);
        AddPictures(file);
        if (Resources.FindFile(model + "_light", ".jpg") is { } light)
            pictures.Add((new PictureSource(light, null), TextureKind.LightMap));
    }

    void ReadModel(string path)
    {
        if (Resources.Model(path) is not { } file)
            return;
        models.Add(file);
        AddPictures(file);
    }

    void ReadEffect(string path)
    {
        foreach (var emitter in Resources.Effect(path).Emitters)
            if (emitter.Picture.File != "")
                pictures.Add((new PictureSource(emitter.Picture.File, null), TextureKind.Sheet));
    }

    void AddPictures(ModelFile file)
    {
        foreach (var surface in file.Surfaces)
        {
            if (surface.Colour != null)
                pictures.Add((surface.Colour, TextureKind.Surface));
            if (surface.Normal != null)
                pictures.Add((surface.Normal, TextureKind.Relief));
        }
    }
}
