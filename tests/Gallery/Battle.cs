using System.Numerics;
using Morvane.Engine;
using QProject;

namespace Morvane.Gallery;

/// <summary>Builds a scene from a battle place, the player's camera and posed zombies.</summary>
static class Battle
{
    public readonly record struct Zombie(string Model, string Clip, float X, float Z, float ClipTime = 0)
    {
        public string[] HiddenParts { get; init; } = [];
        public string[] Equipment { get; init; } = [];
        public float Y { get; init; }
    }

    public static Camera Open(string place)
    {
        var battlePlace = new SceneObject("Place").AddComponent<BattlePlace>();
        battlePlace.Path = "Places/" + place;
        var solid = new SceneObject("Solid").AddComponent<MeshCollider>();
        solid.Model = $"Places/{place}_solid";
        var cameraObject = new SceneObject("Camera") { Tag = Camera.MainTag };
        if (battlePlace.Markers?.List("stand_points").FirstOrDefault() is { } standPoint)
        {
            cameraObject.Transform.Position = standPoint.Vector("position") + Vector3.UnitY * standPoint.Number("eye_height");
            cameraObject.Transform.EulerAngles = new Vector3(0, standPoint.Number("yaw"), 0);
        }
        var camera = cameraObject.AddComponent<Camera>();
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
    public static void AddRoutes()
    {
        var markers = new SceneObject("Marks", null, active: false);
        markers.AddComponent<BattleGround>().gameplay = Gameplay.instance;
        markers.SetActive(true);
        CrawlRouteManager.instance.Init();
        FlyRouteManager.instance.Init();
        TrollRouteManager.instance.Init();
    }

    public static Figure Add(Zombie zombie, Vector3 player)
    {
        bool isHuman = zombie.Clip.Contains('/');
        var sceneObject = new SceneObject(zombie.Model);
        sceneObject.Transform.Position = new Vector3(zombie.X, zombie.Y, zombie.Z);
        var offset = player - sceneObject.Transform.Position;
        sceneObject.Transform.Forward = offset with { Y = 0 };
        var figure = sceneObject.AddComponent<Figure>();
        figure.Model = zombie.Model.Contains('/') ? zombie.Model : (isHuman ? "Zombies/" : "Zombies/Animation/") + zombie.Model;
        figure.HiddenParts = zombie.HiddenParts;
        foreach (string equipment in zombie.Equipment)
        {
            var equipmentFigure = new SceneObject(equipment).AddComponent<Figure>();
            equipmentFigure.Model = "Prefab/Equipment/" + equipment;
            figure.AttachToBone(equipmentFigure);
        }
        string clip = isHuman ? "Zombies/Animation/" + zombie.Clip : $"Zombies/Animation/{zombie.Model}/{zombie.Clip}";
        var clips = sceneObject.AddComponent<ClipPlayer>();
        clips.Wrap = WrapMode.Loop;
        if (Resources.Clip(clip) is { } found)
        {
            clips.Add(found).Time = zombie.ClipTime;
            clips.Play(found.Name);
            clips[found.Name]!.Time = zombie.ClipTime;
        }
        return figure;
    }
}
