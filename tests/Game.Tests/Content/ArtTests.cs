using System.Buffers.Binary;
using Morvane.Engine;
using Morvane.Game.Tests.Config.Rules;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Content;

/// <summary>
/// Checks every file of art that ships with the game: whether it can be read, and whether its bones, parts, clips, events
/// and markers have the names that the code uses.
/// </summary>
public class ArtTests : TableRules
{
    const string Clips = "Zombies/Animation/";

    static readonly string[] limbs = ["RightLeg", "Body", "RightArm", "Head", "LeftLeg", "LeftArm"];
    static readonly string[] loose = ["Head", "HandL", "HandR", "LegL", "LegR"];

    /// <summary>Returns the paths of all resources with one of these extensions.</summary>
    static IEnumerable<string> All(string folder, params string[] endings) =>
        from file in Directory.EnumerateFiles(Path.Combine(Resources.Folder, folder), "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        where endings.Contains(Path.GetExtension(file))
        select Path.ChangeExtension(Path.GetRelativePath(Resources.Folder, file).Replace('\\', '/'), null);

    static Dictionary<string, string>[] Rows(string path)
    {
        string[][] lines = [.. Resources.Text(path)!.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split('\t'))];
        return [.. lines.Skip(1).Select(line => lines[0].Zip(line).ToDictionary(cell => cell.First, cell => cell.Second))];
    }

    static ModelFile Model(string path) => Resources.Model(path)!;

    [Fact]
    public void Every_model_is_valid_and_finds_its_textures()
    {
        Sound(
            from path in All("", ".glb")
            let model = Resources.Model(path)
            from fault in model == null ? ["cannot be read"] : Faults(model)
            select $"{path}: {fault}");
        Sound(Log.Errors);
    }

    static IEnumerable<string> Faults(ModelFile model)
    {
        if (model.Surfaces.Count == 0 && model.Clips.Names.Count == 0)
            yield return "holds neither surfaces nor clips";
        if (model.JointNodes.Length > 64)
            yield return $"has {model.JointNodes.Length} joints; there is room for 64";
        foreach (var picture in model.Surfaces.SelectMany(surface => new[] { surface.Colour, surface.Normal }).OfType<PictureSource>())
            if (picture.Content == null && !File.Exists(picture.Key))
                yield return $"has no picture {picture.Key}";
    }

    [Fact]
    public void Every_picture_sound_and_effect_can_be_read()
    {
        foreach (string path in All("", ".png", ".jpg"))
            Assert.NotNull(Resources.Picture(path));
        foreach (string path in All("Effects", ".yaml").Concat(All("Guns", ".yaml")).Where(IsEffect))
            foreach (var sound in Resources.Effect(path).Sounds)
                Assert.NotNull(Resources.Sound(sound.Path));
        Assert.Equal(All("Sound", ".ogg"), Rows("Sound/index").Select(row => row["path"]).Order(StringComparer.Ordinal));
        Assert.All(Rows("Sound/index"), row => Assert.Equal(float.Parse(row["seconds"]), Seconds(row["path"]), 0.002f));
        Assert.All(Rows("Pictures/photos"), row => Assert.True(File.Exists(Path.Combine(Resources.Folder, "Pictures", row["file"]))));
        Sound(Log.Errors);
    }

    /// <summary>Whether the file is an effect, and not an object in the same folder that is composed of effects.</summary>
    static bool IsEffect(string path) => path is not ("Effects/emitters" or "Effects/pictures")
        && File.ReadLines(Path.Combine(Resources.Folder, path + ".yaml")).Any(line => line.StartsWith("emitters:") || line.StartsWith("like:"));

    /// <summary>Returns the length of an Ogg file: its last page contains the number of samples, at 48,000 per second.</summary>
    static float Seconds(string path)
    {
        byte[] file = File.ReadAllBytes(Path.Combine(Resources.Folder, path + ".ogg"));
        return BinaryPrimitives.ReadInt64LittleEndian(file.AsSpan(file.AsSpan().LastIndexOf("OggS"u8) + 6)) / 48000f;
    }

    [Fact]
    public void Human_bodies_have_the_same_bones_and_severable_parts()
    {
        string[] bodies = [.. All("Zombies", ".glb").Where(path => !path.StartsWith(Clips) && !loose.Any(part => path.EndsWith("_" + part)))];
        string[] bones = Model("Zombies/policeman").Skeleton.Names;
        Sound(
            from path in bodies
            let model = Model(path)
            let parts = model.Surfaces.Single().Parts.Select(part => part.Name).ToArray()
            from fault in new (bool Right, string What)[]
            {
                (model.Skeleton.Names[..^1].SequenceEqual(bones[..^1]), "bones"),
                (parts is ["Body"] || parts.SequenceEqual(limbs), "parts " + string.Join(' ', parts)),
            }
            where !fault.Right
            select $"{path}: {fault.What}");
        Assert.All(
            from body in bodies
            where loose.Any(part => Resources.FindFile($"{body}_{part}", ".glb") != null)
            from part in loose
            select $"{body}_{part}",
            path => Assert.NotNull(Resources.Model(path)));
    }

    [Theory]
    [InlineData("Zombies/policeman", "Zombies/Animation/Walk Zombies/Animation/Crawl Zombies/Animation/BringShield Zombies/Animation/Scientist Zombies/Animation/CrawlCeiling")]
    [InlineData("Guns/hands", "Guns/AK47/AK47_hands Guns/Sniper/Sniper_hands Guns/Crossbow001/Crossbow001_hands Guns/Grenades/Grenades_hands")]
    public void Clips_move_bones_that_the_body_has(string body, string clips) =>
        Assert.All(clips.Split(' '), path => Assert.Empty(Model(path).Skeleton.Names.Except(Model(body).Skeleton.Names)));

    /// <summary>Otherwise feet would slide over the ground, and attacks would hit before or after the hand does.</summary>
    [Fact]
    public void Speeds_and_attack_times_in_tables_match_the_clips()
    {
        var speeds = Rows(Clips + "clips").Where(row => row["speed"] != "")
            .ToDictionary(row => $"{row["set"]}/{row["clip"]}", row => float.Parse(row["speed"]));
        Sound(
            from set in new[] { "Walk", "Crawl", "BringShield", "CrawlCeiling", "Scientist", "Boss", "Troll", "Butcher", "Dog", "Desmodus", "Boomer", "Toad" }
            let files = Rows($"Config/Animation/{set}_Animations")
            from state in Rows($"Config/Animation/{set}_States")
            let path = files[int.Parse(state["animID"])]["fileName"]
            let clip = Resources.Clip(Clips + path)
            let type = state["type"].Split('|')
            let blow = clip.Events.FirstOrDefault(moment => moment.Method == type[0])
            where type[0] == "Move" && speeds.TryGetValue(path, out float speed) && MathF.Abs(float.Parse(type[1]) - speed) > 0.02f
                || blow.Method != null && type.Length > 1 && MathF.Abs(float.Parse(type[1]) * clip.Seconds - blow.Time) > 0.05f
            select $"{set}: {state["name"]} {state["type"]}");
    }

    [Fact]
    public void Places_have_the_parts_and_routes_that_their_markers_refer_to()
    {
        Sound(
            from path in All("Places", ".yaml")
            let markers = Resources.Markers(path)
            let model = "Places/" + markers.Text("model")
            let nodes = Model(model).Surfaces.Select(surface => surface.Name).ToHashSet()
            let ways = markers.List("way_points").Select(way => way.Text("name")).ToHashSet()
            from fault in new List<string>
            ([
                .. markers.List("barriers").Concat(markers.List("breakables")).Select(piece => piece.Text("node")).Where(node => !nodes.Contains(node)),
                .. markers.List("spawn_points").SelectMany(spawn => spawn.Texts("way")).Where(way => !ways.Contains(way)),
                .. markers.List("spawn_points").Select(spawn => spawn.Text("entry")).Where(entry => !Enum.TryParse<AppearanceType>(entry, out _)),
                .. new[] { "walk", "wall" }.Except(Model(model + "_solid").Surfaces.Select(surface => surface.Name)),
                .. new[] { "stand_points", "spawn_points", "crawl_routes", "fly_routes", "lights" }.Where(list => !markers.List(list).Any()),
            ])
            select $"{path}: {fault}");
        Sound(Log.Errors);
    }

    [Fact]
    public void Guns_have_a_muzzle_and_every_skin_its_colours()
    {
        Sound(
            from gun in Tables.configWeaponAnim
            where Resources.Model(gun.modelName)?.Skeleton.Find("PosEffOnGun") is null or < 0
            select $"{gun.modelName} has no PosEffOnGun");
        Assert.All(new[] { "CifiEffects", "BodyEffects", "Cube" }, place => Assert.True(Model("Guns/AS50/AS50").Skeleton.Find(place) >= 0, place));
        var painted = Rows("Guns/skins").ToDictionary(row => (row["picName"], int.Parse(row["skin"])));
        Sound(
        [
            .. from skin in Tables.configItemSkin
               where skin.index > 0 && !painted.ContainsKey((skin.picName, skin.index))
               select $"{skin.picName} {skin.index} has no colours: a row in art/guns/skins.tsv, and art/build skins",
            .. from skin in painted.Values
               from picture in new[] { skin["colours"], skin["glow"] }
               where picture != "" && Resources.FindFile(picture, ".jpg") == null
               select picture,
            .. from glove in Tables.configHandSkin
               where Resources.FindFile("DataEvents/" + glove.matName, ".jpg") == null
               select glove.matName,
        ]);
    }

    [Fact]
    public void Guns_have_attachment_points_for_the_effects_of_their_skins() =>
        Sound(
            from worn in EventStatics.BodyEffectInfo
            let gun = Tables.configWeaponAnim.GetConfigGunByID(Tables.configItem.GetAllConfig().Find(item => item.picName == worn.Key)!.idItem)!.modelName
            where Resources.Template(gun)!.Create().GetComponent<GunAnimEvent>()!.BodyEffects == null || worn.Value.Any(effect => effect != "" && Resources.Template(effect) == null)
            select gun);

    [Fact]
    public void Characters_to_protect_have_the_bones_of_the_hiding_clips() =>
        Assert.All(Rows("Config/ZombieBehavior/ConfigVictim"), victim =>
            Assert.Empty(Model(Clips + "People").Skeleton.Names.Except(Model("People/" + victim["Name"]).Skeleton.Names)));

    [Fact]
    public void Event_equipment_and_decorations_exist()
    {
        Assert.All(
            ["Pumpkin/Zombie_pumpkin_001", "Anniversary/Laurel_Wreath_001", "HandEquip/Hammer_001", "HandEquip/Spanner_001"],
            path => Assert.NotNull(Model("Prefab/Equipment/" + path).AttachmentBone));
        Assert.All(Rows("DataEvents/Configs/EventEquip"), row =>
        {
            Assert.NotNull(Resources.Model("DataEvents/" + row["MeshName"]));
            Assert.NotNull(Resources.Picture("DataEvents/" + row["MaterialName"]));
        });
        Assert.All(Rows("DataEvents/Configs/EventSkin"), row => Assert.NotNull(Resources.Picture("DataEvents/" + row["SkinName"])));
        Assert.All(Rows("DataEvents/MapDecor/ConfigDecor"), row => Assert.NotNull(Resources.Model("DataEvents/" + row["decorName"])));
    }
}
