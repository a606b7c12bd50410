using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Everything visible of a battle place: its model with baked light, its lamps, its ambient light and fog. Doors, fences and
/// windows become child objects, named as in the marker file, that can be moved and hidden.
/// </summary>
public sealed class BattlePlace : Component
{
    static readonly ActiveList<BattlePlace> active = new();

    string path = "";

    /// <summary>The place that is currently shown.</summary>
    public static BattlePlace? Current => active.Count > 0 ? active[^1] : null;

    /// <summary>Resource path of its marker file, without extension.</summary>
    public string Path
    {
        get => path;
        set
        {
            if (path == value)
                return;
            path = value;
            if (IsCreated)
                Load();
        }
    }

    /// <summary>Spawn points, routes, barriers and everything else in the marker file.</summary>
    [Runtime] public YamlBlock? Markers { get; private set; }

    /// <summary>Light and fog from the marker file. Code may replace them.</summary>
    [Runtime] public Atmosphere Atmosphere { get; set; } = Atmosphere.Studio;

    [Runtime] public IReadOnlyList<PlaceLight> Lights { get; private set; } = [];

    /// <summary>The surfaces that never move.</summary>
    [Runtime] public IReadOnlyList<Surface> Surfaces { get; private set; } = [];

    [Runtime] public IReadOnlyList<PlacePiece> Pieces { get; private set; } = [];

    /// <summary>File of the texture with the baked light.</summary>
    [Runtime] public string LightMap { get; private set; } = "";

    LightProbes? probes;

    /// <summary>Returns the ambient light at a point on the ground, without the direct light of lamps and suns.</summary>
    public Vector3 GetAmbientLight(Vector3 position) => probes?.GetLight(position) ?? Atmosphere.Ambient;

    protected internal override void OnCreated() => Load();

    protected internal override void OnEnabled() => active.Add(this);

    protected internal override void OnDisabled()
    {
        active.Remove(this);
        SurfaceDecals.Clear();
    }

    void Load()
    {
        Clear();
        if (path == "" || Resources.Markers(path) is not { } markers)
            return;
        Markers = markers;
        Atmosphere = ReadAtmosphere(markers);
        Lights = [.. markers.List("lights").Where(light => light.Text("kind") == "lamp").Select(PlaceLight.Read)];

        string model = GetModelPath(path, markers);
        LightMap = System.IO.Path.Combine(Resources.Folder, model + "_light.jpg");
        try
        {
            probes = new LightProbes(System.IO.Path.Combine(Resources.Folder, model + "_probes.png"), markers.Numbers("probe_area"));
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Error($"{path}: the light probes cannot be loaded: {error.Message}");
        }
        if (Resources.Model(model) is { } file)
            AddSurfaces(file, markers);
    }

    /// <summary>Returns the path of the model, which two marker files can share.</summary>
    internal static string GetModelPath(string path, YamlBlock markers)
    {
        string folder = path[..(path.LastIndexOf('/') + 1)];
        return folder + markers.Text("model", path[folder.Length..]);
    }

    void Clear()
    {
        foreach (var piece in Pieces)
            if (piece != null)
                piece.SceneObject.DestroyNow();
        (Markers, Atmosphere, Lights, Surfaces, Pieces, LightMap, probes) = (null, Atmosphere.Studio, [], [], [], "", null);
    }

    static Atmosphere ReadAtmosphere(YamlBlock markers) => new()
    {
        Ambient = markers.Vector("ambient"),
        FogColour = markers.Vector("fog_colour"),
        FogDensity = markers.Number("fog_density"),
        Exposure = markers.Number("exposure", 1),
        Suns = [.. markers.List("lights").Where(light => light.Text("kind") == "sun")
            .Select(light => new Sun(Vector3.Normalize(light.Vector("towards")), light.Vector("colour")))],
    };

    void AddSurfaces(ModelFile file, YamlBlock markers)
    {
        var moving = markers.List("barriers").Concat(markers.List("breakables"))
            .Select(marker => marker.Text("node")).Where(node => node != "").ToHashSet();
        Surfaces = [.. file.Surfaces.Where(surface => !moving.Contains(surface.Name))];
        var pieces = new List<PlacePiece>();
        foreach (var surface in file.Surfaces.Where(surface => moving.Contains(surface.Name)))
        {
            var restTransform = file.Skeleton.RestTransforms[file.Skeleton.Find(surface.Name)];
            var sceneObject = Transform.Find(surface.Name)?.SceneObject ?? new SceneObject(surface.Name, Transform) { Layer = SceneObject.Layer };
            Matrix4x4.Decompose(restTransform, out _, out var rotation, out var position);
            (sceneObject.Transform.LocalPosition, sceneObject.Transform.LocalRotation) = (position, rotation);
            var placePiece = sceneObject.AddComponent<PlacePiece>();
            placePiece.Set(surface, restTransform);
            pieces.Add(placePiece);
        }
        Pieces = pieces;
    }
}
