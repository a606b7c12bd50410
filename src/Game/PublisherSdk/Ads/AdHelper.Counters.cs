using System.Globalization;
using Morvane.Engine;

namespace LAdModule;

// How often videos were watched today. Each day has entries of its own, so that nothing has to begin anew.
public sealed partial class AdHelper
{
    public static string GetDayKey() => Clock.LocalNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    public static string GetUniqueKey(AdDetail item) => $"{GetDayKey()}_pushitem_{item.mAdUnitType}_{item.mAdAppID}_{item.mAdUnitID}";

    /// <summary>Written once a day: windows ask in each frame.</summary>
    readonly Dictionary<int, (DateTime Day, string Key)> keys = [];

    static string KeyOf(int position)
    {
        var today = Clock.LocalNow.Date;
        if (Instance.keys.TryGetValue(position, out var known) && known.Day == today)
            return known.Key;
        string key = string.Create(CultureInfo.InvariantCulture, $"position_{position}_{GetDayKey()}");
        Instance.keys[position] = (today, key);
        return key;
    }

    /// <summary>The video may be shown once more today.</summary>
    public static bool isPushItemHasPlayTimeToday(AdDetail item) => GetPushItemAlreadyPlayTimesToday(item) < item.mAdUnitLimit;

    public static int GetPushItemAlreadyPlayTimesToday(AdDetail item) => Preferences.GetInt(GetUniqueKey(item));

    public static void AddPushItemAlreadyPlayTimesToday(AdDetail item) => Count(GetUniqueKey(item));

    public static int GetAdPlayedTimesToDayAtPosition(int position) => Preferences.GetInt(KeyOf(position));

    public static void AddAdPlayedTimesToDayAtPosition(int position) => Count(KeyOf(position));

    /// <summary>How many videos a place still has today; null where there is no limit.</summary>
    public static int? GetPlaysLeftToday(int position) => PushDataManager.findConvertParam(position) is { } rule
        ? Math.Max(0, rule.maxPlayTimeOneDay + 1 - GetAdPlayedTimesToDayAtPosition(position))
        : null;

    /// <summary>Adds 1 to an entry that must survive a crash, and answers what it is then.</summary>
    internal static int Count(string key)
    {
        int count = Preferences.GetInt(key) + 1;
        Preferences.SetInt(key, count);
        Preferences.Save();
        return count;
    }

    /// <summary>Sets a mark that lasts; false when it was there before.</summary>
    internal static bool Mark(string key) => Preferences.GetInt(key) != 1 && Count(key) == 1;
}
