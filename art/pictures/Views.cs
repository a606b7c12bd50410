using System.Numerics;
using Morvane.Engine;
using SkiaSharp;

namespace Morvane.Pictures;

/// <summary>
/// Photographs of battles, for the banners of the battle places and the backgrounds of the loading screen and
/// other screens. views.yaml describes them.
/// </summary>
static class Views
{
    const float PixelsPerUnit = 1.5f;

    /// <summary>The folder of each group of photographs, and their default size in interface units.</summary>
    static readonly Dictionary<string, (string Folder, float[] Units)> groups = new()
    {
        ["banners"] = ("places", [900, 178]), ["loading"] = ("loading", [1067, 600]), ["grounds"] = ("grounds", [1067, 600]),
    };

    /// <summary>One photograph. What it does not define itself comes from its horde.</summary>
    readonly record struct View(string Name, string File, YamlBlock Settings, YamlBlock? Horde, float[] Units)
    {
        public YamlBlock GetSource(string key) => Settings.Has(key) || Horde == null ? Settings : Horde;

        public (int Width, int Height) Pixels => Settings.Numbers("pixels") is [var width, var height]
            ? ((int)width, (int)height)
            : ((int)MathF.Round(Units[0] * PixelsPerUnit), (int)MathF.Round(Units[1] * PixelsPerUnit));
    }

    public static void Photograph(string picturesFolder, YamlBlock file, YamlBlock hordes, string[] requested)
    {
        var views = (
            from kind in groups
            from settings in file.List(kind.Key)
            let name = settings.Text("name")
            select new View(name, $"{kind.Value.Folder}/{name}.jpg", settings, settings.Has("horde") ? hordes.Block(settings.Text("horde")) : null,
                settings.Numbers("units") is { Length: 2 } units ? units : kind.Value.Units)).ToList();
        Requests.Check(requested, views.Select(view => view.Name));
        File.WriteAllLines(Path.Combine(picturesFolder, "photos.tsv"),
            views.Select(view => $"{view.Name}\t{view.File}\t{view.Units[0]}\t{view.Units[1]}").Prepend("name\tfile\twidth\theight"));

        foreach (var size in views.Where(view => requested.Length == 0 || requested.Contains(view.Name)).GroupBy(view => view.Pixels))
        {
            var byName = size.ToDictionary(view => view.Name);
            var shots = size.Select(view => new Shot(view.Name, stage => BuildScene(stage, view)) { HasBackground = true }).ToList();
            foreach (var (shot, bitmap) in new Studio(size.Key.Width, size.Key.Height).Photograph(shots))
                Save(Finish(bitmap, byName[shot.Name].Settings), Path.Combine(picturesFolder, byName[shot.Name].File));
        }
    }

    static Action<Camera> BuildScene(Transform stage, View view)
    {
        var place = new SceneObject("Place", stage).AddComponent<BattlePlace>();
        place.Path = "Places/" + view.GetSource("place").Text("place");
        var standPoint = place.Markers!.List("stand_points").ElementAt((int)view.Settings.Number("stand_point"));
        var playerPosition = standPoint.Vector("position");
        foreach (string actors in (string[])["zombies", "objects"])
            foreach (var row in view.GetSource(actors).List(actors))
                Actors.AddFigure(row, stage, playerPosition);
        foreach (var lamp in view.Settings.List("lamps"))
            Actors.AddLight(lamp, stage);
        return camera =>
        {
            camera.FieldOfView = view.GetSource("field_of_view").Number("field_of_view", 55);
            camera.Transform.Position = playerPosition + Vector3.UnitY * standPoint.Number("eye_height");
            camera.Transform.EulerAngles = new Vector3(-view.GetSource("pitch").Number("pitch"),
                view.GetSource("yaw").Number("yaw", standPoint.Number("yaw")), 0);
        };
    }

    /// <summary>Sharpens a photograph or, if it serves as a background, blurs and darkens it.</summary>
    static SKBitmap Finish(SKBitmap bitmap, YamlBlock view)
    {
        if (!view.Has("blur"))
            return PhotoEffects.Sharpen(bitmap, 1, 0.4f);
        var soft = PhotoEffects.Blur(bitmap, view.Number("blur"));
        using var canvas = new SKCanvas(soft);
        canvas.DrawColor(SKColors.Black.WithAlpha((byte)((1 - view.Number("brightness", 1)) * 255)), SKBlendMode.SrcOver);
        return soft;
    }

    static void Save(SKBitmap bitmap, string file)
    {
        using var image = SKImage.FromBitmap(bitmap);
        File.WriteAllBytes(file, image.Encode(SKEncodedImageFormat.Jpeg, 85).ToArray());
    }
}
