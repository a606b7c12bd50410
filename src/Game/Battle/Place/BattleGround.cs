using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Turns the marks of a battle place into what the battle works with: entrances, routes, holes, stands, barriers and windows.
/// Where a table says the same as a mark, the table is asked and the mark is not.
/// </summary>
public sealed partial class BattleGround : Component
{
    const int Downwards = 0, OverRailing = 1;
    const float EyeHeight = 1.7f;

    public Gameplay gameplay;

    /// <summary>Splinters of windows, and what runs out of tubes.</summary>
    public SceneObject? splinters, spills;

    Markers marks;
    readonly Dictionary<string, Transform> ledges = [];

    protected override void OnCreated()
    {
        if (SceneObject.FindFirst<BattlePlace>() is not { Markers: { } found } place)
        {
            Log.Error($"{SceneObject} has no battle place to stand on");
            return;
        }
        marks = found;
        SurfaceMarks.Mask = GlobalLayersMask.GroundMask;        // blood on a zombie's box would hang in the air
        foreach (var mark in marks.List("way_points"))
            if (mark.Text("jump", "none") is not "none" and var jump)
                ledges[mark.Text("name")] = MakeLedge(mark, jump);
        gameplay.zombieSpawnPoints = [.. marks.List("spawn_points").Select(MakeEntrance)];
        MakeRoutes<CrawlRouteManager>("crawl_routes");
        MakeRoutes<FlyRouteManager>("fly_routes");
        MakeRoutes<TrollRouteManager>("troll_routes");
        MakeArena();
        MakeHoles();
        MakeStands();
        foreach (var mark in marks.List("barriers"))
            MakeBarrier(place, mark);
        foreach (var mark in marks.List("breakables"))
            MakeBreakable(place, mark);
    }

    protected override void OnFirstFrame()
    {
        var game = QSystem.instance;
        if (SceneObject.FindFirst<CutSceneManager>() != null
            || ConfigManager.instance.configPlayerPos.GetConfigBySceneId((ushort)game.curSceneID, game.GetPlayerPosIndex()) is not { } stand)
            return;
        var feet = new Vector3(stand.PosX, stand.PosY, stand.PosZ);
        if (Array.Find(gameplay.zombieSpawnPoints, entrance => IsInView(entrance, feet)) is { } shown)
            OpeningScene.Write(Transform, shown, feet, stand.PlayerY);
    }

    /// <summary>The dead walk in there, before the player's eyes.</summary>
    static bool IsInView(Transform entrance, Vector3 stand)
    {
        var (from, to) = (stand + Vector3.UnitY * EyeHeight, entrance.Position + Vector3.UnitY * EyeHeight);
        return entrance.GetComponent<ZombiePlacement>()!.appearanceType == (int)AppearanceType.Normal
            && !Physics.Ray(from, to - from, out _, Vector3.Distance(from, to));
    }

    SceneObject Make(string name, Markers mark, Transform? parent = null)
    {
        var made = new SceneObject(name, parent ?? Transform);
        made.Transform.SetPose(mark.Vector("at"), Angles.ToRotation(new Vector3(0, mark.Number("yaw"), 0)));
        return made;
    }

    Transform MakeLedge(Markers mark, string jump)
    {
        var ledge = Make(mark.Text("name"), mark);
        ledge.AddComponent<ZombieWayPoint>().ActionType = jump == "climb" ? OverRailing : Downwards;
        return ledge.Transform;
    }

    Transform MakeEntrance(Markers mark)
    {
        var entrance = Make(mark.Text("name"), mark);
        float[] size = mark.Numbers("size");
        entrance.Transform.LocalScale = new Vector3(size[0], 1, size[1]);
        var placement = entrance.AddComponent<ZombiePlacement>();
        placement.appearanceType = (int)Enum.Parse<AppearanceType>(mark.Text("entry"));
        placement.zombieRotate = mark.Number("yaw");
        placement.longRangeAttack = mark.Text("long_range") == "true";
        placement.Target = [.. mark.Texts("way").Where(ledges.ContainsKey).Select(name => ledges[name])];
        return entrance.Transform;
    }

    void MakeRoutes<T>(string key) where T : Component, new()
    {
        var manager = new SceneObject(typeof(T).Name, Transform).AddComponent<T>();
        foreach (var mark in marks.List(key))
        {
            var route = new SceneObject(mark.Text("name"), manager.Transform);
            route.AddComponent<Spline>().Points = [.. mark.Vectors("points")];
            route.AddComponent<QRoute>();
        }
    }

    /// <summary>Only some places have room for the butcher.</summary>
    void MakeArena()
    {
        if (!marks.List("butcher_points").Any(static mark => mark.Text("kind") == "stall"))
            return;
        var arena = new SceneObject(nameof(ButcherPositionManager), Transform).AddComponent<ButcherPositionManager>();
        arena.AppearPos = All("appears")[0];
        (arena.GunAttackPos, arena.MovingCheckPoint) = (All("stall"), All("middle"));

        Transform[] All(string kind) =>
            [.. marks.List("butcher_points").Where(mark => mark.Text("kind") == kind).Select(mark => Make($"Butcher {kind}", mark, arena.Transform).Transform)];
    }

    void MakeHoles()
    {
        var manager = new SceneObject(nameof(HoleManager), Transform).AddComponent<HoleManager>();
        foreach (var mark in marks.List("holes"))
            Make(mark.Text("kind"), mark, manager.Transform).AddComponent<QHole>().holeType = mark.Text("kind") == "up" ? QHole.Up : QHole.Down;
    }

    /// <summary>The scene's stands, side by side.</summary>
    void MakeStands()
    {
        var stands = ConfigManager.instance.configPlayerPos.GetStands((ushort)QSystem.instance.curSceneID);
        if (stands.Count == 0)
            return;
        var grid = new SceneObject(PointStandOnScene.ObjectName, Transform).AddComponent<PointStandOnScene>();
        foreach (var stand in stands.OrderBy(stand => stand.PosX))
        {
            var place = new SceneObject($"Stand {stand.PosIndex}", grid.Transform).Transform;
            place.Position = new Vector3(stand.PosX, stand.PosY, stand.PosZ);
            grid.arrPointStand.Add(place);
        }
        (grid.maxLine, grid.maxColum, grid.defaultLine, grid.defaultColum) = (1, stands.Count, 0, stands.Count / 2);
    }
}
