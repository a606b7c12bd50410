using System.Globalization;
using System.Xml.Linq;
using Morvane.Engine;

namespace QProject;

/// <summary>The build settings of each store, read from the shipped build file, and those of the current store.</summary>
public sealed class BuildConfig
{
    public Dictionary<string, ConfigStore> dicConfigStore = [];
    public ConfigStore currentConfigStore = new();

    /// <summary>
    /// Reads the resource. After an error, the stores that were read before it are kept, and GOOGLE is the current one.
    /// </summary>
    public void LoadConfig(string resource)
    {
        dicConfigStore = Enum.GetNames<Store>().ToDictionary(name => name, _ => CreateDefault());
        currentConfigStore = dicConfigStore[nameof(Store.GOOGLE)];
        try
        {
            var root = XDocument.Parse(Resources.Text(resource) ?? throw new FileNotFoundException("it is missing")).Root!;
            foreach (var element in root.Elements("store"))
                ReadStore(element, GetOrAddStore(GetText(element, "ID")));
            if (dicConfigStore.TryGetValue(GetText(root, "curstore"), out var current))
                currentConfigStore = current;
        }
        catch (Exception error)
        {
            Log.Error($"Fail to read configuration file: {resource}: {error.Message}");
        }
    }

    static ConfigStore CreateDefault() => new()
    {
        bundleIdentifier = "r.undead",
        bundleVersion = "1.0.0",
        bundleVersionCode = "1",
        buildName = "Morvane",
        buildVersion = "000",
        timeStamp = "0.0",
    };

    ConfigStore GetOrAddStore(string key)
    {
        if (!dicConfigStore.TryGetValue(key, out var store))
            dicConfigStore[key] = store = new ConfigStore();
        return store;
    }

    static void ReadStore(XElement element, ConfigStore store)
    {
        store.bundleIdentifier = GetText(element, "bundle_identifier");
        store.bundleVersion = GetText(element, "bundle_version");
        store.bundleVersionCode = GetText(element, "bundle_version_code");
        store.buildName = GetText(element, "apk_name");
        store.buildVersion = GetText(element, "build_version");
        store.deviceFilter = uint.Parse(GetText(element, "device_filter"), CultureInfo.InvariantCulture);
        store.isDebug = bool.Parse(GetText(element, "is_debug"));
        store.splitBuild = GetOptionalNumber(element, "split_build");
        store.isLowRes = GetOptionalNumber(element, "low_res");
        store.timeStamp = GetText(element, "time_stamp");
        store.isGoldSpin = bool.Parse(GetText(element, "is_goldspin"));
        store.isRateInStore = bool.Parse(GetText(element, "is_rateinstore"));
        store.linkRateInStore = GetText(element, "linkrateinstore");
        store.idFanpapeFacebook = GetText(element, "idfanpapefacebook");
        store.isTapjoy = bool.Parse(GetText(element, "is_tapjoy"));
        store.defaultLanguage = int.Parse(GetText(element, "defaultlanguage"), CultureInfo.InvariantCulture);
        store.isChoiseLanguage = bool.Parse(GetText(element, "ischoiselanguage"));
    }

    static string GetText(XElement parent, string name) =>
        parent.Element(name)?.Value ?? throw new FormatException($"{parent.Name} has no {name}");

    static int GetOptionalNumber(XElement parent, string name) =>
        parent.Element(name) is { } element ? int.Parse(element.Value, CultureInfo.InvariantCulture) : 0;
}
