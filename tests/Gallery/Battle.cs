using System.Numerics;
using Morvane.Engine;
using QProject;

namespace Morvane.Gallery;

/// <summary>Builds a scene from a battle place, the player's camera and posed zombies.</summary>
static class Battle
{
    public readonly record struct Zombie(string Model, string Clip, float X, float Z, float Late = 0)
    {
        public string[] Lost { get; init; } = [];
        public string[] Carries { get; init; } = [];
        public float Y { get; init; }
    }

    public static Camera Open(string place)
    {
        var shown = new SceneObject("Place").AddComponent<BattlePlace>();
        shown.Path = "Places/" + place;
        var solid = new SceneObject("Solid").AddComponent<MeshCollider>();
        solid.Model = $"Places/{place}_solid";
        var eye = new SceneObject("Eye") { Tag = Camera.MainTag };
        if (shown.Markers?.List("stand_points").FirstOrDefault() is { } stand)
        {
            eye.Transform.Position = stand.Vector("at") + Vector3.UnitY * stand.Number("eye");
            eye.Transform.EulerAngles = new Vector3(0, stand.Number("yaw"), 0);
        }
        var camera = eye.AddComponent<Camera>();
        camera.FieldOfView = 55;
        return camera;
    }

    /// <summary>Adds a navigation grid to the place.</summary>
    public static void AddGrid(string place)
    {
        var ground = new SceneObject("walk").AddComponent<MeshCollider>();
        (ground.Model, ground.Node) = ($"Places/{place}_solid", "walk");
        new SceneObject("Grid").AddComponent<NavigationGrid>().Ground = [ground];
    }

    /// <summary>
    /// Adds the routes through the place that do not lead over the ground, and the butcher's arena. The battle must exist.
    /// </summary>
    public static void AddWays()
    {
        var marks = new SceneObject("Marks", null, active: false);
        marks.AddComponent<BattleGround>().gameplay = Gameplay.instance;
        marks.SetActive(true);
        CrawlRouteManager.instance.Init();
        FlyRouteManager.instance.Init();
        TrollRouteManager.instance.Init();
    }

    public static Figure Add(Zombie zombie, Vector3 player)
    {
        bool isHuman = zombie.Clip.Contains('/');
        var place = new SceneObject(zombie.Model);
        place.Transform.Position = new Vector3(zombie.X, zombie.Y, zombie.Z);
        var way = player - place.Transform.Position;
        place.Transform.Forward = way with { Y = 0 };
        var figure = place.AddComponent<Figure>();
        figure.Model = zombie.Model.Contains('/') ? zombie.Model : (isHuman ? "Zombies/" : "Zombies/Animation/") + zombie.Model;
        figure.Hidden = zombie.Lost;
        foreach (string thing in zombie.Carries)
        {
            var carried = new SceneObject(thing).AddComponent<Figure>();
            carried.Model = "Prefab/Equipment/" + thing;
            figure.AttachToBone(carried);
        }
        string clip = isHuman ? "Zombies/Animation/" + zombie.Clip : $"Zombies/Animation/{zombie.Model}/{zombie.Clip}";
        var clips = place.AddComponent<ClipPlayer>();
        clips.Wrap = WrapMode.Loop;
        if (Resources.Clip(clip) is { } found)
        {
            clips.Add(found).Time = zombie.Late;
            clips.Play(found.Name);
            clips[found.Name]!.Time = zombie.Late;
        }
        return figure;
    }
}
