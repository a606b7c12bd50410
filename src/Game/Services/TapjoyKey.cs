using Morvane.Engine;

namespace QProject;

/// <summary>The keys of an offer wall. None is attached, so the table holds none.</summary>
public static class TapjoyKey
{
    static readonly PerRun<ConfigKey?> keys = new(() => null);

    public static string APP_ID_ANDROID => Key(1);

    public static string SECRET_ID_ANDROID => Key(2);

    public static string APP_ID_IOS => Key(3);

    public static string SECRET_ID_IOS => Key(4);

    public static void LoadParam() => keys.Value = ConfigManager.instance.configTapjoyKey;

    static string Key(byte id) => keys.Value?.GetValue(id) ?? "";
}
