using System.Text.Json.Nodes;
using Morvane.Engine;

namespace QProject;

// Reads the list of skins with special materials, projectiles and effects. One list is part
// of the game, an event may bring another.
public static partial class EventStatics
{
    const string AffectResource = "eventAffectResource";

    /// <summary>Reads the list that is part of the game, and unloads the tables of skins, which may depend on it.</summary>
    public static void LoadSomethingPrerequisites()
    {
        string path = Game.GetAsbAssetPath<string>(AffectResource);
        if (Resources.Text(path != QSystem.noFindPath ? path : "DataEvents/" + AffectResource) is { Length: > 0 } text)
            DoLoadAffectResourceConfig(text);
        BundleUtil.LoadSkinConfig(isReload: true);
        BundleUtil.LoadResourceString();
    }

    /// <summary>
    /// Reads the event's list, if it has one. It replaces the previous list, except for <see cref="skinEffectDataInfo"/>.
    /// </summary>
    public static void LoadConfigResourceAffects(AssetBundle bundle)
    {
        if (bundle.Text(AffectResource) is { Length: > 0 } text)
            DoLoadAffectResourceConfig(text, []);
    }

    public static void DoLoadAffectResourceConfig(string text) => DoLoadAffectResourceConfig(text, SoundBreakerLightInfo);

    /// <summary>Reads a list. If any part of it is invalid, nothing changes.</summary>
    /// <param name="lightning">Paths for the sound gun's lightning, used if the list has no table of them.</param>
    static void DoLoadAffectResourceConfig(string text, Dictionary<string, string[]> lightning)
    {
        try
        {
            var tables = JsonNode.Parse(text)!.AsObject();
            var effects = new SkinEffects
            {
                Materials = ConvertStringToDictionaryStringListInt(Json(tables, "MATERIAL_PATHINFOS")),
                Flames = ConvertStringToDictionaryStringListInt(Json(tables, "FLAME_BULLET_INFOS")),
                Lightning = tables.ContainsKey("SOUNDBREAKER_LIGHT")
                    ? ConvertStringToDictionaryStringArrayString(Json(tables, "SOUNDBREAKER_LIGHT"))
                    : lightning,
                Trails = ConvertStringToDictionaryStringListInt(Json(tables, "TRAIL_BULLET_INFOS")),
                Cubes = ConvertStringToDictionaryStringListInt(Json(tables, "CUBE_BULLET_INFOS")),
                Cifi = ConvertStringToDictionaryStringListInt(Json(tables, "CIFI_EFFECT_INFOS")),
                Rings = ConvertStringToDictionaryStringListInt(Json(tables, "RING_MATERIAL_INFOS")),
                GunEffects = ConvertStringToDictionaryStringArrayString(Json(tables, "BODY_EFFECT_INFOS")),
                ShotEffects = ConvertStringToDictionaryStringArrayString(Json(tables, "BULLET_EFFECT_INFOS")),
            };
            foreach (var (asset, skin) in skinEffectDataInfo)
                effects.Bundles[asset] = skin;
            AddBundles(effects);
            skinEffects.Value = effects;
        }
        catch (Exception error) when (EventDescription.IsInvalidInput(error))
        {
            Log.Error($"{AffectResource} cannot be read: {error.Message}");
        }
    }

    static string Json(JsonObject tables, string name) => tables[name]!.ToJsonString();

    /// <summary>Returns skin numbers by the picture names of their guns.</summary>
    public static Dictionary<string, List<int>> ConvertStringToDictionaryStringListInt(string text) =>
        ParseTable(text, static skins => skins.Select(static skin => SavedText.ParseInt(skin!.ToString())).ToList());

    /// <summary>Returns asset paths by the picture names of guns, one for each skin number.</summary>
    public static Dictionary<string, string[]> ConvertStringToDictionaryStringArrayString(string text) =>
        ParseTable(text, static paths => paths.Select(static path => FilterStringByMyRule(path!.ToString())).ToArray());

    static Dictionary<string, T> ParseTable<T>(string text, Func<JsonArray, T> convert) =>
        JsonNode.Parse(text)!.AsArray().ToDictionary(static entry => entry!["key"]!.ToString(), entry => convert(entry!["value"]!.AsArray()));

    /// <summary>"empty" means no path, and "Guns/{0}/Glow&amp;MGL" is a path in the folder of that gun.</summary>
    static string FilterStringByMyRule(string path) => path.Split('&') switch
    {
        [var pattern, var gun] => pattern.Replace("{0}", GunController.PicNameToFolderName[gun]),
        ["empty"] => "",
        _ => path,
    };

    /// <summary>Adds to <see cref="SkinEffects.Bundles"/> which skin's bundle contains each asset of the tables.</summary>
    static void AddBundles(SkinEffects effects)
    {
        foreach (var (gun, skins) in effects.Flames)
            if (gun is "FlameThrower" or "Sound Breaker")
                AddSkins(gun, skins, gun == "FlameThrower" ? "EF_Flame_" : "EF_ShockWave_");
        AddPaths(effects.Lightning);
        foreach (var (gun, skins) in effects.Trails)
        {
            AddSkins(gun, skins, "MyTrail_AS50_");
            if (skins.Contains(6))                  // this skin has three trails
                effects.Bundles["MyTrail_AS50_6b"] = effects.Bundles["MyTrail_AS50_6c"] = $"{gun}_6";
        }
        foreach (var (gun, skins) in effects.Cubes)
            AddSkins(gun, skins, "Mat_EF_AC13_");
        foreach (var (gun, skins) in effects.Cifi)
            AddSkins(gun, skins, "");
        foreach (var (gun, skins) in effects.Rings)
            AddSkins(gun, skins, "IceFog 2_");
        AddPaths(effects.GunEffects);
        AddPaths(effects.ShotEffects);

        void AddSkins(string gun, List<int> skins, string asset)
        {
            foreach (int skin in skins)
                effects.Bundles[asset + SavedText.Format(skin)] = $"{gun}_{SavedText.Format(skin)}";
        }

        void AddPaths(Dictionary<string, string[]> table)
        {
            foreach (var (gun, paths) in table)
                for (int skin = 1; skin < paths.Length; skin++)
                    if (paths[skin][(paths[skin].LastIndexOf('/') + 1)..].Split(';')[0] is { Length: > 0 } asset)
                        effects.Bundles[asset] = $"{gun}_{SavedText.Format(skin)}";
        }
    }
}
