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
    static readonly string[] severableParts = ["Head", "HandL", "HandR", "LegL", "LegR"];

    /// <summary>Returns the paths of all resources with one of these extensions.</summary>
    static IEnumerable<string> FindResources(string folder, params string[] extensions) =>
        from file in Directory.EnumerateFiles(Path.Combine(Resources.Folder, folder), "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        where extensions.Contains(Path.GetExtension(file))
        select Path.ChangeExtension(Path.GetRelativePath(Resources.Folder, file).Replace('\\', '/'), null);

    static Dictionary<string, string>[] ReadRows(string path)
    {
        string[][] lines = [.. Resources.Text(path)!.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split('\t'))];
        return [.. lines.Skip(1).Select(line => lines[0].Zip(line).ToDictionary(cell => cell.First, cell => cell.Second))];
    }

    static ModelFile LoadModel(string path) => Resources.Model(path)!;

    [Fact]
    public void Every_model_is_valid_and_finds_its_textures()
    {
        AssertNoFaults(
            from path in FindResources("", ".glb")
            let model = Resources.Model(path)
            from fault in model == null ? ["cannot be read"] : FindFaults(model)
            select $"{path}: {fault}");
        AssertNoFaults(Log.Errors);
    }

    static IEnumerable<string> FindFaults(ModelFile model)
    {
        if (model.Surfaces.Count == 0 && model.Clips.Names.Count == 0)
            yield return "contains neither surfaces nor clips";
        if (model.JointNodes.Length > 64)
            yield return $"has {model.JointNodes.Length} joints; the maximum is 64";
        foreach (var texture in model.Surfaces.SelectMany(surface => new[] { surface.Colour, surface.Normal }).OfType<TextureSource>())
            if (texture.Content == null && !File.Exists(texture.Key))
                yield return $"refers to the missing texture {texture.Key}";
    }

    [Fact]
    public void Every_image_sound_and_effect_can_be_read()
    {
        foreach (string path in FindResources("", ".png", ".jpg"))
            Assert.NotNull(Resources.Texture(path));
        foreach (string path in FindResources("Effects", ".yaml").Concat(FindResources("Guns", ".yaml")).Where(IsEffect))
            foreach (var sound in Resources.Effect(path).Sounds)
                Assert.NotNull(Resources.Sound(sound.Path));
        Assert.Equal(FindResources("Sound", ".ogg"), ReadRows("Sound/index").Select(row => row["path"]).Order(StringComparer.Ordinal));
        Assert.All(ReadRows("Sound/index"), row => Assert.Equal(float.Parse(row["seconds"]), GetSeconds(row["path"]), 0.002f));
        Assert.All(ReadRows("Pictures/photos"), row => Assert.True(File.Exists(Path.Combine(Resources.Folder, "Pictures", row["file"]))));
        AssertNoFaults(Log.Errors);
    }

    /// <summary>Whether the file is an effect, and not an object in the same folder that is composed of effects.</summary>
    static bool IsEffect(string path) => path is not ("Effects/emitters" or "Effects/pictures")
        && File.ReadLines(Path.Combine(Resources.Folder, path + ".yaml")).Any(line => line.StartsWith("emitters:") || line.StartsWith("extends:"));

    /// <summary>Returns the length of an Ogg file: its last page contains the number of samples, at 48,000 per second.</summary>
    static float GetSeconds(string path)
    {
        byte[] file = File.ReadAllBytes(Path.Combine(Resources.Folder, path + ".ogg"));
        return BinaryPrimitives.ReadInt64LittleEndian(file.AsSpan(file.AsSpan().LastIndexOf("OggS"u8) + 6)) / 48000f;
    }

    [Fact]
    public void Human_bodies_have_the_same_bones_and_severable_parts()
    {
        string[] bodies = [.. FindResources("Zombies", ".glb")
            .Where(path => !path.StartsWith(Clips) && !severableParts.Any(part => path.EndsWith("_" + part)))];
        string[] bones = LoadModel("Zombies/policeman").Skeleton.Names;
        AssertNoFaults(
            from path in bodies
            let model = LoadModel(path)
            let parts = model.Surfaces.Single().Parts.Select(part => part.Name).ToArray()
            from fault in new (bool IsValid, string Problem)[]
            {
                (model.Skeleton.Names[..^1].SequenceEqual(bones[..^1]), "bones"),
                (parts is ["Body"] || parts.SequenceEqual(limbs), "parts " + string.Join(' ', parts)),
            }
            where !fault.IsValid
            select $"{path}: {fault.Problem}");
        Assert.All(
            from body in bodies
            where severableParts.Any(part => Resources.FindFile($"{body}_{part}", ".glb") != null)
            from part in severableParts
            select $"{body}_{part}",
            path => Assert.NotNull(Resources.Model(path)));
    }

    [Theory]
    [InlineData("Zombies/policeman", "Zombies/Animation/Walk Zombies/Animation/Crawl Zombies/Animation/BringShield Zombies/Animation/Scientist Zombies/Animation/CrawlCeiling")]
    [InlineData("Guns/hands", "Guns/AK47/AK47_hands Guns/Sniper/Sniper_hands Guns/Crossbow001/Crossbow001_hands Guns/Grenades/Grenades_hands")]
    public void Clips_move_bones_that_the_body_has(string body, string clips) =>
        Assert.All(clips.Split(' '), path => Assert.Empty(LoadModel(path).Skeleton.Names.Except(LoadModel(body).Skeleton.Names)));

    /// <summary>Otherwise feet would slide over the ground, and attacks would hit before or after the hand does.</summary>
    [Fact]
    public void Speeds_and_attack_times_in_tables_match_the_clips()
    {
        var speeds = ReadRows(Clips + "clips").Where(row => row["speed"] != "")
            .ToDictionary(row => $"{row["set"]}/{row["clip"]}", row => float.Parse(row["speed"]));
        AssertNoFaults(
            from set in new[] { "Walk", "Crawl", "BringShield", "CrawlCeiling", "Scientist", "Boss", "Troll", "Butcher", "Dog", "Desmodus", "Boomer", "Toad" }
            let files = ReadRows($"Config/Animation/{set}_Animations")
            from state in ReadRows($"Config/Animation/{set}_States")
            let path = files[int.Parse(state["animID"])]["fileName"]
            let clip = Resources.Clip(Clips + path)
            let type = state["type"].Split('|')
            let attackEvent = clip.Events.FirstOrDefault(clipEvent => clipEvent.Method == type[0])
            where type[0] == "Move" && speeds.TryGetValue(path, out float speed) && MathF.Abs(float.Parse(type[1]) - speed) > 0.02f
                || attackEvent.Method != null && type.Length > 1 && MathF.Abs(float.Parse(type[1]) * clip.Seconds - attackEvent.Time) > 0.05f
            select $"{set}: {state["name"]} {state["type"]}");
    }

    [Fact]
    public void Places_have_the_parts_and_routes_that_their_markers_refer_to()
    {
        AssertNoFaults(
            from path in FindResources("Places", ".yaml")
            let markers = Resources.Markers(path)
            let model = "Places/" + markers.Text("model")
            let nodes = LoadModel(model).Surfaces.Select(surface => surface.Name).ToHashSet()
            let waypoints = markers.List("waypoints").Select(waypoint => waypoint.Text("name")).ToHashSet()
            from fault in new List<string>
            ([
                .. markers.List("barriers").Concat(markers.List("breakables")).Select(piece => piece.Text("node")).Where(node => !nodes.Contains(node)),
                .. markers.List("spawn_points").SelectMany(spawn => spawn.Texts("waypoints")).Where(waypoint => !waypoints.Contains(waypoint)),
                .. markers.List("spawn_points").Select(spawn => spawn.Text("entry")).Where(entry => !Enum.TryParse<AppearanceType>(entry, out _)),
                .. new[] { "walk", "wall" }.Except(LoadModel(model + "_solid").Surfaces.Select(surface => surface.Name)),
                .. new[] { "stand_points", "spawn_points", "crawl_routes", "fly_routes", "lights" }.Where(list => !markers.List(list).Any()),
            ])
            select $"{path}: {fault}");
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Guns_have_a_muzzle_and_every_skin_its_colours()
    {
        AssertNoFaults(
            from gun in Tables.configWeaponAnim
            where Resources.Model(gun.modelName)?.Skeleton.Find("PosEffOnGun") is null or < 0
            select $"{gun.modelName} has no PosEffOnGun");
        Assert.All(new[] { "CifiEffects", "BodyEffects", "Cube" }, bone => Assert.True(LoadModel("Guns/AS50/AS50").Skeleton.Find(bone) >= 0, bone));
        var skinRows = ReadRows("Guns/skins").ToDictionary(row => (row["picName"], int.Parse(row["skin"])));
        AssertNoFaults(
        [
            .. from skin in Tables.configItemSkin
               where skin.index > 0 && !skinRows.ContainsKey((skin.picName, skin.index))
               select $"{skin.picName} {skin.index} has no colours: add a row to art/guns/skins.tsv, and run art/build skins",
            .. from skin in skinRows.Values
               from texture in new[] { skin["colours"], skin["glow"] }
               where texture != "" && Resources.FindFile(texture, ".jpg") == null
               select texture,
            .. from glove in Tables.configHandSkin
               where Resources.FindFile("DataEvents/" + glove.matName, ".jpg") == null
               select glove.matName,
        ]);
    }

    [Fact]
    public void Guns_have_attachment_points_for_the_effects_of_their_skins() =>
        AssertNoFaults(
            from effects in EventStatics.BodyEffectInfo
            let gun = Tables.configWeaponAnim.GetConfigGunByID(Tables.configItem.GetAllConfig().Find(item => item.picName == effects.Key)!.idItem)!.modelName
            where Resources.Template(gun)!.Create().GetComponent<GunAnimEvent>()!.BodyEffects == null
                || effects.Value.Any(effect => effect != "" && Resources.Template(effect) == null)
            select gun);

    [Fact]
    public void Characters_to_protect_have_the_bones_of_the_hiding_clips() =>
        Assert.All(ReadRows("Config/ZombieBehavior/ConfigVictim"), victim =>
            Assert.Empty(LoadModel(Clips + "People").Skeleton.Names.Except(LoadModel("People/" + victim["Name"]).Skeleton.Names)));

    [Fact]
    public void Event_equipment_and_decorations_exist()
    {
        Assert.All(
            ["Pumpkin/Zombie_pumpkin_001", "Anniversary/Laurel_Wreath_001", "HandEquip/Hammer_001", "HandEquip/Spanner_001"],
            path => Assert.NotNull(LoadModel("Prefab/Equipment/" + path).AttachmentBone));
        Assert.All(ReadRows("DataEvents/Configs/EventEquip"), row =>
        {
            Assert.NotNull(Resources.Model("DataEvents/" + row["MeshName"]));
            Assert.NotNull(Resources.Texture("DataEvents/" + row["MaterialName"]));
        });
        Assert.All(ReadRows("DataEvents/Configs/EventSkin"), row => Assert.NotNull(Resources.Texture("DataEvents/" + row["SkinName"])));
        Assert.All(ReadRows("DataEvents/MapDecor/ConfigDecor"), row => Assert.NotNull(Resources.Model("DataEvents/" + row["decorName"])));
    }
}
