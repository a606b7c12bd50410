using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace Morvane.Pictures;

/// <summary>Shop pictures of guns, their skins, and gloves, by the names that the game looks up: "Magnum", "Magnum_6", "HandGold".</summary>
static class Guns
{
    const int PixelsAUnit = 2, Larger = 2;
    static readonly Vector2 gunUnits = new(254, 95), gloveUnits = new(100, 100);

    /// <summary>Even light from all sides: what a gun looks like, not where it is.</summary>
    static readonly Air air = new()
    {
        Ambient = new Vector3(0.245f, 0.25f, 0.265f),
        Suns =
        [
            new Sun(Vector3.Normalize(new Vector3(-0.9f, 1.2f, -0.5f)), new Vector3(0.62f, 0.58f, 0.54f)),
            new Sun(Vector3.Normalize(new Vector3(-0.5f, -0.5f, 0.7f)), new Vector3(0.20f, 0.21f, 0.24f)),
        ],
    };

    public static void Take(Sheets sheets, string[] wanted)
    {
        var models = Rows("Config/AllItem/ConfigWeaponAnimation").ToDictionary(row => row["id"], row => row["modelName"]);
        var guns = Rows("Config/AllItem/ConfigWeapon_4.15").ToDictionary(row => row["picName"], row => models[row["idItem"]]);
        const CompareOptions Loosely = CompareOptions.IgnoreCase | CompareOptions.IgnoreSymbols;
        bool IsWanted(string gun) =>
            wanted.Length == 0 || wanted.Any(name => string.Compare(name, gun, CultureInfo.InvariantCulture, Loosely) == 0);
        var shots = (
            from gun in guns
            where IsWanted(gun.Key)
            from skin in Rows("Guns/skins").Where(skin => skin["picName"] == gun.Key).Prepend(null)
            let name = skin == null ? gun.Key : $"{gun.Key}_{skin["skin"]}"
            select new Shot(name, stage => Side(stage, gun.Value, skin)) { Shines = skin?["glow"] is { Length: > 0 } }).ToList();
        Print(sheets, shots, "guns", gunUnits);
        foreach (var shot in shots.Where(shot => shot.Name.Contains('_')))          // the shop lays an effect over each skin
            sheets.Set(sheets["Empty"] with { Name = shot.Name.Replace("_", "_effect_") });
        Print(sheets, [.. from glove in Rows("DataEvents/ConfigHandSkin")
                          where IsWanted(glove["picName"])
                          select new Shot(glove["picName"], stage => Gloves(stage, "DataEvents/" + glove["matName"]))], "gloves", gloveUnits);
    }

    static void Print(Sheets sheets, List<Shot> shots, string sheet, Vector2 units)
    {
        var pixels = units * PixelsAUnit;
        if (shots.Count == 0)
            return;
        foreach (var (shot, picture) in new Studio((int)pixels.X * Larger, (int)pixels.Y * Larger).Take(shots))
        {
            var small = Finish.Shrink(picture, (int)pixels.X, (int)pixels.Y);
            sheets.Set(new Sprite(shot.Name, sheet, shot.Shines ? Finish.Halo(small) : small, units.X, units.Y, "own"));
        }
    }

    static Action<Camera> Side(Transform stage, string model, Dictionary<string, string>? skin)
    {
        var figure = Show(stage, model);
        if (skin != null)
            (figure.ColourPicture, figure.GlowPicture, figure.Gloss) = (skin["colours"], skin["glow"], float.Parse(skin["gloss"]));
        var corners = figure.File.Surfaces.SelectMany(surface => surface.Vertices).Select(vertex => vertex.Place).ToList();
        Vector3 low = corners.Aggregate(Vector3.Min), high = corners.Aggregate(Vector3.Max), size = high - low;
        bool isWide = size.X > 0.25f;                       // a crossbow shows its limbs: seen from above
        float height = MathF.Max(size.Y, size.Z * gunUnits.Y / gunUnits.X) * (isWide ? 1.22f : 1.06f);
        return camera => Look(camera, (low + high) / 2, isWide ? new Vector3(-1, 0.75f, -0.30f) : -Vector3.UnitX, Vector3.UnitY, height);
    }

    static Action<Camera> Gloves(Transform stage, string colours)
    {
        Show(stage, "Guns/hands").ColourPicture = colours;
        return camera => Look(camera, new Vector3(0.131f, 0, 0.068f), new Vector3(0.30f, 1, -0.16f), new Vector3(0.16f, 0, 1), 0.272f);
    }

    static Figure Show(Transform stage, string model)
    {
        var figure = new SceneObject(model, stage).AddComponent<Figure>();
        figure.Model = model;
        return figure;
    }

    static void Look(Camera camera, Vector3 middle, Vector3 from, Vector3 up, float height)
    {
        (camera.Air, camera.Orthographic, camera.Size) = (air, true, height / 2);
        camera.Transform.Position = middle + Vector3.Normalize(from) * 2;
        camera.Transform.Rotation = Angles.Look(-from, up);
    }

    static IEnumerable<Dictionary<string, string>> Rows(string table)
    {
        string[][] lines = [.. Resources.Text(table)!.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split('\t'))];
        return lines.Skip(1).Select(line => lines[0].Zip(line).ToDictionary(cell => cell.First, cell => cell.Second));
    }
}
