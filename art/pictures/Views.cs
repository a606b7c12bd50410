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
    const float PixelsAUnit = 1.5f;

    /// <summary>The folder of each group of photographs, and their default size in interface units.</summary>
    static readonly Dictionary<string, (string Folder, float[] Units)> groups = new()
    {
        ["banners"] = ("places", [900, 178]), ["loading"] = ("loading", [1067, 600]), ["grounds"] = ("grounds", [1067, 600]),
    };

    /// <summary>One photograph. What it does not define itself comes from its horde.</summary>
    readonly record struct View(string Name, string File, Markers Own, Markers? Horde, float[] Units)
    {
        public Markers With(string key) => Own.Has(key) || Horde == null ? Own : Horde;

        public (int Width, int Height) Pixels => Own.Numbers("pixels") is [var width, var height]
            ? ((int)width, (int)height)
            : ((int)MathF.Round(Units[0] * PixelsAUnit), (int)MathF.Round(Units[1] * PixelsAUnit));
    }

    public static void Take(string pictures, Markers file, Markers hordes, string[] wanted)
    {
        var views = (
            from kind in groups
            from own in file.List(kind.Key)
            let name = own.Text("name")
            select new View(name, $"{kind.Value.Folder}/{name}.jpg", own, own.Has("horde") ? hordes.Block(own.Text("horde")) : null,
                own.Numbers("units") is { Length: 2 } units ? units : kind.Value.Units)).ToList();
        File.WriteAllLines(Path.Combine(pictures, "photos.tsv"),
            views.Select(view => $"{view.Name}\t{view.File}\t{view.Units[0]}\t{view.Units[1]}").Prepend("name\tfile\twidth\theight"));

        foreach (var size in views.Where(view => wanted.Length == 0 || wanted.Contains(view.Name)).GroupBy(view => view.Pixels))
        {
            var byName = size.ToDictionary(view => view.Name);
            var shots = size.Select(view => new Shot(view.Name, stage => Set(stage, view)) { HasGround = true }).ToList();
            foreach (var (shot, picture) in new Studio(size.Key.Width, size.Key.Height).Take(shots))
                Save(Print(picture, byName[shot.Name].Own), Path.Combine(pictures, byName[shot.Name].File));
        }
    }

    static Action<Camera> Set(Transform stage, View view)
    {
        var place = new SceneObject("Place", stage).AddComponent<BattlePlace>();
        place.Path = "Places/" + view.With("place").Text("place");
        var stand = place.Markers!.List("stand_points").ElementAt((int)view.Own.Number("stand"));
        var feet = stand.Vector("at");
        foreach (string actors in (string[])["zombies", "things"])
            foreach (var row in view.With(actors).List(actors))
                Actors.Place(row, stage, feet);
        foreach (var lamp in view.Own.List("lamps"))
            Actors.Light(lamp, stage);
        return camera =>
        {
            camera.FieldOfView = view.With("view").Number("view", 55);
            camera.Transform.Position = feet + Vector3.UnitY * stand.Number("eye");
            camera.Transform.EulerAngles = new Vector3(-view.With("pitch").Number("pitch"), view.With("yaw").Number("yaw", stand.Number("yaw")), 0);
        };
    }

    /// <summary>Sharpens a photograph or, if it serves as a background, blurs and darkens it.</summary>
    static SKBitmap Print(SKBitmap picture, Markers view)
    {
        if (!view.Has("blur"))
            return Finish.Sharpen(picture, 1, 0.4f);
        var soft = Finish.Blur(picture, view.Number("blur"));
        using var canvas = new SKCanvas(soft);
        canvas.DrawColor(SKColors.Black.WithAlpha((byte)((1 - view.Number("light", 1)) * 255)), SKBlendMode.SrcOver);
        return soft;
    }

    static void Save(SKBitmap picture, string file)
    {
        using var image = SKImage.FromBitmap(picture);
        File.WriteAllBytes(file, image.Encode(SKEncodedImageFormat.Jpeg, 85).ToArray());
    }
}
