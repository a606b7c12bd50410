using Morvane.Engine;

namespace QProject;

/// <summary>The keys of an offer wall. None is attached, so the table holds none.</summary>
public static partial class TapjoyKey
{
    static readonly PerRun<ConfigKey?> keys = new(() => null);

    public static void LoadParam() => keys.Value = Tables.configTapjoyKey;
}
