namespace Morvane.Engine;

/// <summary>
/// Reads resources in the background before they are shown, and uploads a few of them to the graphics card in each frame.
/// This keeps the loading screen moving, and the first frame of a battle does not stall. Waiting for it is optional:
/// anything that is missing when it is first shown is loaded then.
/// </summary>
public sealed class Preload : IAsyncWork
{
    static readonly PerRun<List<Preload>> running = new(() => []);
    static readonly PerRun<bool> hasPainter = new(() => false);

    readonly BackgroundWork reading;
    readonly List<(TextureSource Source, TextureKind Kind)> textures = [];
    readonly List<Surface> placeSurfaces = [];
    readonly List<ModelFile> models = [];
    int itemCount;

    /// <param name="paths">Resource paths of models, battle places, effects and textures.</param>
    public Preload(params IEnumerable<string> paths)
    {
        string[] requested = [.. paths];
        reading = new BackgroundWork(() => Read(requested));
        Register();
    }

    Preload(string scene)
    {
        reading = new BackgroundWork(() =>
        {
            if (Resources.Template("Scenes/" + scene) is { } template)
                Read(template.VisibleResources);
        });
        Register();
    }

    void Register()
    {
        if (hasPainter.Value)
            running.Value.Add(this);
    }

    /// <summary>Preloads everything that the template of a scene uses.</summary>
    public static Preload Scene(string name) => new(name);

    /// <summary>From 0 to 1. Reading the files counts as 0.3, and uploading them as the rest.</summary>
    public float Progress => IsDone ? 1 : !reading.IsDone ? 0 : 0.3f + 0.7f * UploadedCount / Math.Max(1, itemCount);

    public bool IsDone => reading.IsDone && (UploadedCount >= itemCount || !hasPainter.Value);

    /// <summary>What the painter has to upload, in this order: surfaces of places, models, textures.</summary>
    internal static List<Preload> Running => running.Value;

    internal bool IsRead => reading.IsDone;
    internal List<(TextureSource Source, TextureKind Kind)> Textures => textures;
    internal List<Surface> PlaceSurfaces => placeSurfaces;
    internal List<ModelFile> Models => models;

    /// <summary>Whether anything is drawn. In a run without a window, resources that are only visible need not be read.</summary>
    internal static bool HasPainter => hasPainter.Value;

    internal static void AddPainter() => hasPainter.Value = true;

    /// <summary>Number of items that the painter has uploaded.</summary>
    internal int UploadedCount { get; set; }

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
                textures.Add((new TextureSource(file, null), TextureKind.Surface));
        itemCount = textures.Count + placeSurfaces.Count + models.Count;
    }

    void ReadPlace(string path)
    {
        if (Resources.FindFile(path, ".yaml") == null || Resources.Markers(path) is not { } markers)
        {
            Resources.Model(path);                  // collision model of walls and floors, which is never drawn
            return;
        }
        string model = BattlePlace.GetModelPath(path, markers);
        if (Resources.Model(model) is not { } file)
            return;
        placeSurfaces.AddRange(file.Surfaces);
        AddTextures(file);
        if (Resources.FindFile(model + "_light", ".jpg") is { } light)
            textures.Add((new TextureSource(light, null), TextureKind.LightMap));
    }

    void ReadModel(string path)
    {
        if (Resources.Model(path) is not { } file)
            return;
        models.Add(file);
        AddTextures(file);
    }

    void ReadEffect(string path)
    {
        foreach (var emitter in Resources.Effect(path).Emitters)
            if (emitter.Sprite.File != "")
                textures.Add((new TextureSource(emitter.Sprite.File, null), TextureKind.SpriteSheet));
    }

    void AddTextures(ModelFile file)
    {
        foreach (var surface in file.Surfaces)
        {
            if (surface.Colour != null)
                textures.Add((surface.Colour, TextureKind.Surface));
            if (surface.Normal != null)
                textures.Add((surface.Normal, TextureKind.NormalMap));
        }
    }
}
