using System.Numerics;
using Morvane.Engine;

namespace Morvane.Pictures;

/// <summary>
/// Photographs of single zombies and a few objects, for the mission window, the tips and the
/// map. portraits.yaml describes their poses.
/// </summary>
static class Portraits
{
    const int RenderSize = 1280, PixelsPerUnit = 2;

    public static void Photograph(SpriteAtlases atlases, YamlBlock file, string[] requested)
    {
        var atmosphere = new Atmosphere
        {
            Ambient = file.Vector("ambient"), Exposure = file.Number("exposure"),
            Suns = [.. from light in file.List("lights")
                       where light.Text("kind") == "sun"
                       select new Sun(Vector3.Normalize(light.Vector("towards")), light.Vector("colour"))],
        };
        Requests.Check(requested, file.List("portraits").Select(row => row.Text("name")));
        var rows = file.List("portraits").Where(row => requested.Length == 0 || requested.Contains(row.Text("name"))).ToDictionary(row => row.Text("name"));
        var shots = rows.Select(row => new Shot(row.Key, stage =>
        {
            foreach (var lamp in file.List("lights").Where(light => light.Text("kind") == "lamp"))
                Actors.AddLight(lamp, stage);
            var figure = Actors.AddFigure(row.Value, stage, Vector3.Zero);
            return camera => AimCamera(camera, atmosphere, row.Value, figure);
        })).ToList();
        foreach (var (shot, bitmap) in new Studio(RenderSize, RenderSize).Photograph(shots))
        {
            var row = rows[shot.Name];
            float units = row.Number("units", 160);
            var portrait = PhotoEffects.Portrait(bitmap, (int)row.Number("pixels", units * PixelsPerUnit));
            atlases.AddOrReplace(new Sprite(shot.Name, row.Text("sheet", "portraits"), portrait, units, units, "own"));
        }
    }

    static void AimCamera(Camera camera, Atmosphere atmosphere, YamlBlock row, Figure figure)
    {
        float view = row.Number("field_of_view", 26), distance = row.Number("visible_height", 1) / 2 / MathF.Tan(view * MathF.PI / 360);
        var center = row.Has("clip") ? figure.GetBone(row.Text("target_bone", "Bip001 Head"))!.Position : figure.Transform.Position;
        if (row.Numbers("shift") is [var x, var y])
            center += new Vector3(x, y, 0);
        (camera.Atmosphere, camera.FieldOfView) = (atmosphere, view);
        camera.Transform.EulerAngles = new Vector3(-row.Number("pitch"), 0, 0);
        camera.Transform.Position = center - camera.Transform.Forward * distance;
    }
}
