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
    [Runtime] public Markers? Markers { get; private set; }

    /// <summary>Light and fog from the marker file. Code may replace them.</summary>
    [Runtime] public Atmosphere Atmosphere { get; set; } = Atmosphere.Studio;

    [Runtime] public IReadOnlyList<Lamp> Lamps { get; private set; } = [];

    /// <summary>The surfaces that never move.</summary>
    [Runtime] public IReadOnlyList<Surface> Surfaces { get; private set; } = [];

    [Runtime] public IReadOnlyList<PlacePiece> Pieces { get; private set; } = [];

    /// <summary>File of the texture with the baked light.</summary>
    [Runtime] public string LightMap { get; private set; } = "";

    LightProbes? probes;

    /// <summary>Returns the ambient light at a point on the ground, without the direct light of lamps and suns.</summary>
    public Vector3 LightAt(Vector3 place) => probes?.At(place) ?? Atmosphere.Ambient;

    protected internal override void OnCreated() => Load();

    protected internal override void OnEnabled() => active.Join(this);

    protected internal override void OnDisabled()
    {
        active.Leave(this);
        SurfaceDecals.Clear();
    }

    void Load()
    {
        Clear();
        if (path == "" || Resources.Markers(path) is not { } markers)
            return;
        Markers = markers;
        Atmosphere = ReadAir(markers);
        Lamps = [.. markers.List("lights").Where(light => light.Text("kind") == "lamp").Select(Lamp.Read)];

        string model = ModelOf(path, markers);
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
            TakeSurfaces(file, markers);
    }

    /// <summary>Returns the path of the model, which two marker files can share.</summary>
    internal static string ModelOf(string path, Markers markers)
    {
        string folder = path[..(path.LastIndexOf('/') + 1)];
        return folder + markers.Text("model", path[folder.Length..]);
    }

    void Clear()
    {
        foreach (var piece in Pieces)
            if (piece != null)
                piece.SceneObject.DestroyNow();
        (Markers, Atmosphere, Lamps, Surfaces, Pieces, LightMap, probes) = (null, Atmosphere.Studio, [], [], [], "", null);
    }

    static Atmosphere ReadAir(Markers markers) => new()
    {
        Ambient = markers.Vector("ambient"),
        FogColour = markers.Vector("fog_colour"),
        FogDensity = markers.Number("fog_density"),
        Exposure = markers.Number("exposure", 1),
        Suns = [.. markers.List("lights").Where(light => light.Text("kind") == "sun")
            .Select(light => new Sun(Vector3.Normalize(light.Vector("towards")), light.Vector("colour")))],
    };

    void TakeSurfaces(ModelFile file, Markers markers)
    {
        var moving = markers.List("barriers").Concat(markers.List("breakables"))
            .Select(marker => marker.Text("node")).Where(node => node != "").ToHashSet();
        Surfaces = [.. file.Surfaces.Where(surface => !moving.Contains(surface.Name))];
        var pieces = new List<PlacePiece>();
        foreach (var surface in file.Surfaces.Where(surface => moving.Contains(surface.Name)))
        {
            var rest = file.Skeleton.RestTransforms[file.Skeleton.Find(surface.Name)];
            var piece = Transform.Find(surface.Name)?.SceneObject ?? new SceneObject(surface.Name, Transform) { Layer = SceneObject.Layer };
            Matrix4x4.Decompose(rest, out _, out var turn, out var place);
            (piece.Transform.LocalPosition, piece.Transform.LocalRotation) = (place, turn);
            var seen = piece.AddComponent<PlacePiece>();
            seen.Set(surface, rest);
            pieces.Add(seen);
        }
        Pieces = pieces;
    }
}
