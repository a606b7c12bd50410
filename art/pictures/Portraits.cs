using System.Numerics;
using Morvane.Engine;

namespace Morvane.Pictures;

/// <summary>
/// Photographs of single zombies and a few objects, for the mission window, the tips and the
/// map. portraits.yaml describes their poses.
/// </summary>
static class Portraits
{
    const int Drawn = 1280, PixelsAUnit = 2;

    public static void Take(Sheets sheets, Markers file, string[] wanted)
    {
        var air = new Atmosphere
        {
            Ambient = file.Vector("ambient"), Exposure = file.Number("exposure"),
            Suns = [.. from light in file.List("lights")
                       where light.Text("kind") == "sun"
                       select new Sun(Vector3.Normalize(light.Vector("towards")), light.Vector("colour"))],
        };
        var rows = file.List("portraits").Where(row => wanted.Length == 0 || wanted.Contains(row.Text("name"))).ToDictionary(row => row.Text("name"));
        var shots = rows.Select(row => new Shot(row.Key, stage =>
        {
            foreach (var lamp in file.List("lights").Where(light => light.Text("kind") == "lamp"))
                Actors.Light(lamp, stage);
            var figure = Actors.Place(row.Value, stage, Vector3.Zero);
            return camera => Aim(camera, air, row.Value, figure);
        })).ToList();
        foreach (var (shot, picture) in new Studio(Drawn, Drawn).Take(shots))
        {
            var row = rows[shot.Name];
            float units = row.Number("units", 160);
            var print = Finish.Portrait(picture, (int)(units * PixelsAUnit));
            sheets.Set(new Sprite(shot.Name, row.Text("sheet", "portraits"), print, units, units, "own"));
        }
    }

    static void Aim(Camera camera, Atmosphere air, Markers row, Figure figure)
    {
        float view = row.Number("view", 26), distance = row.Number("span", 1) / 2 / MathF.Tan(view * MathF.PI / 360);
        var middle = row.Has("clip") ? figure.Bone(row.Text("look", "Bip001 Head"))!.Position : figure.Transform.Position;
        if (row.Numbers("shift") is [var x, var y])
            middle += new Vector3(x, y, 0);
        (camera.Atmosphere, camera.FieldOfView) = (air, view);
        camera.Transform.EulerAngles = new Vector3(-row.Number("pitch"), 0, 0);
        camera.Transform.Position = middle - camera.Transform.Forward * distance;
    }
}
