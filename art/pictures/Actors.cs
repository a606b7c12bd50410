using System.Numerics;
using Morvane.Engine;

namespace Morvane.Pictures;

/// <summary>Places figures and lamps in a scene, as portraits.yaml and views.yaml describe them.</summary>
static class Actors
{
    const string Clips = "Zombies/Animation/";

    /// <summary>Adds a figure and its equipment. `position` is x, z or x, y, z. Without `yaw` the figure faces the player.</summary>
    public static Figure AddFigure(YamlBlock row, Transform stage, Vector3 player)
    {
        var figure = new SceneObject(row.Text("model"), stage).AddComponent<Figure>();
        var transform = figure.Transform;
        transform.Position = row.Numbers("position") switch
        {
            [var x, var z] => new Vector3(x, player.Y, z),
            [var x, var y, var z] => new Vector3(x, y, z),
            _ => Vector3.Zero,
        };
        var offset = player - transform.Position;
        transform.EulerAngles = new Vector3(0, row.Number("yaw", MathF.Atan2(offset.X, offset.Z) * 180 / MathF.PI), row.Number("roll"));
        transform.LocalScale = new Vector3(row.Number("scale", 1));
        figure.Model = row.Text("model");
        figure.HiddenParts = row.Texts("hidden_parts");
        foreach (string equipment in row.Texts("equipment"))
        {
            var equipmentFigure = new SceneObject(equipment, stage).AddComponent<Figure>();
            equipmentFigure.Model = "Prefab/Equipment/" + equipment;
            figure.AttachToBone(equipmentFigure);
        }
        if (row.Has("clip"))
            Pose(figure, row.Text("clip"), row.Number("clip_time"));
        return figure;
    }

    /// <summary>
    /// Freezes a figure at one moment of a clip. A name with a slash is a clip of the humans, such as "Walk/Normal.Idle".
    /// Others are clips of the creature's own model, such as "Idle".
    /// </summary>
    static void Pose(Figure figure, string name, float time)
    {
        if (Resources.Clip(name.Contains('/') ? Clips + name : $"{figure.Model}/{name}") is not { } clip)
            return;
        var player = figure.AddComponent<ClipPlayer>();
        var state = player.Add(clip);
        player.Play(clip.Name);
        (state.Time, state.Speed) = (time, 0);
    }

    public static void AddLight(YamlBlock row, Transform stage)
    {
        var light = new SceneObject("Lamp", stage).AddComponent<PointLight>();
        var colour = row.Vector("colour");
        float strength = MathF.Max(colour.X, MathF.Max(colour.Y, colour.Z));
        light.Transform.Position = row.Vector("position");
        (light.Intensity, light.Range) = (strength, row.Number("range"));
        if (row.Has("direction"))
            (light.Transform.Forward, light.Cone) = (row.Vector("direction"), row.Number("cone"));
        float ToScreen(float linear) => MathF.Pow(linear / strength, 1 / 2.2f);
        light.Color = new Color(ToScreen(colour.X), ToScreen(colour.Y), ToScreen(colour.Z), 1);
    }
}
