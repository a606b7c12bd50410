using Morvane.Engine;

namespace QProject;

/// <summary>Keys of an offer wall. None is connected, so the table is empty.</summary>
public static partial class TapjoyKey
{
    static readonly PerRun<ConfigKey?> keys = new(() => null);

    public static void LoadParam() => keys.Value = Tables.configTapjoyKey;
}
