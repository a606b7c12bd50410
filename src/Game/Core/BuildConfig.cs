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
    /// Reads the resource. After an error, the stores that were read before it are kept, and the first one is current.
    /// </summary>
    public void LoadConfig(string resource)
    {
        dicConfigStore = Enum.GetNames<Store>().ToDictionary(name => name, _ => MakeDefault());
        currentConfigStore = dicConfigStore[nameof(Store.GOOGLE)];
        try
        {
            var root = XDocument.Parse(Resources.Text(resource) ?? throw new FileNotFoundException("it is missing")).Root!;
            foreach (var element in root.Elements("store"))
                Read(element, Find(Text(element, "ID")));
            if (dicConfigStore.TryGetValue(Text(root, "curstore"), out var current))
                currentConfigStore = current;
        }
        catch (Exception error)
        {
            Log.Error($"Fail to read configuration file: {resource}: {error.Message}");
        }
    }

    static ConfigStore MakeDefault() => new()
    {
        bundleIdentifier = "r.undead",
        bundleVersion = "1.0.0",
        bundleVersionCode = "1",
        buildName = "Morvane",
        buildVersion = "000",
        timeStamp = "0.0",
    };

    ConfigStore Find(string key)
    {
        if (!dicConfigStore.TryGetValue(key, out var store))
            dicConfigStore[key] = store = new ConfigStore();
        return store;
    }

    static void Read(XElement element, ConfigStore store)
    {
        store.bundleIdentifier = Text(element, "bundle_identifier");
        store.bundleVersion = Text(element, "bundle_version");
        store.bundleVersionCode = Text(element, "bundle_version_code");
        store.buildName = Text(element, "apk_name");
        store.buildVersion = Text(element, "build_version");
        store.deviceFilter = uint.Parse(Text(element, "device_filter"), CultureInfo.InvariantCulture);
        store.isDebug = bool.Parse(Text(element, "is_debug"));
        store.splitBuild = Optional(element, "split_build");
        store.isLowRes = Optional(element, "low_res");
        store.timeStamp = Text(element, "time_stamp");
        store.isGoldSpin = bool.Parse(Text(element, "is_goldspin"));
        store.isRateInStore = bool.Parse(Text(element, "is_rateinstore"));
        store.linkRateInStore = Text(element, "linkrateinstore");
        store.idFanpapeFacebook = Text(element, "idfanpapefacebook");
        store.isTapjoy = bool.Parse(Text(element, "is_tapjoy"));
        store.defaultLanguage = int.Parse(Text(element, "defaultlanguage"), CultureInfo.InvariantCulture);
        store.isChoiseLanguage = bool.Parse(Text(element, "ischoiselanguage"));
    }

    static string Text(XElement parent, string name) =>
        parent.Element(name)?.Value ?? throw new FormatException($"{parent.Name} has no {name}");

    static int Optional(XElement parent, string name) =>
        parent.Element(name) is { } element ? int.Parse(element.Value, CultureInfo.InvariantCulture) : 0;
}
