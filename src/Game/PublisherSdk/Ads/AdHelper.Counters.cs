using System.Globalization;
using Morvane.Engine;

namespace LAdModule;

// Counts the videos watched today. Each day has its own entries, so that no counter has to be reset.
public sealed partial class AdHelper
{
    public static string GetDayKey() => Clock.LocalNow.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    public static string GetUniqueKey(AdDetail item) => $"{GetDayKey()}_pushitem_{item.mAdUnitType}_{item.mAdAppID}_{item.mAdUnitID}";

    /// <summary>Today's keys, cached because windows need them in every frame.</summary>
    readonly Dictionary<int, (DateTime Day, string Key)> keys = [];

    static string GetKey(int position)
    {
        var today = Clock.LocalNow.Date;
        if (Instance.keys.TryGetValue(position, out var cached) && cached.Day == today)
            return cached.Key;
        string key = string.Create(CultureInfo.InvariantCulture, $"position_{position}_{GetDayKey()}");
        Instance.keys[position] = (today, key);
        return key;
    }

    /// <summary>Whether the video may be shown again today.</summary>
    public static bool isPushItemHasPlayTimeToday(AdDetail item) => GetPushItemAlreadyPlayTimesToday(item) < item.mAdUnitLimit;

    public static int GetPushItemAlreadyPlayTimesToday(AdDetail item) => Preferences.GetInt(GetUniqueKey(item));

    public static void AddPushItemAlreadyPlayTimesToday(AdDetail item) => Count(GetUniqueKey(item));

    public static int GetAdPlayedTimesToDayAtPosition(int position) => Preferences.GetInt(GetKey(position));

    public static void AddAdPlayedTimesToDayAtPosition(int position) => Count(GetKey(position));

    /// <summary>Returns the number of videos that a place has left today; null if there is no limit.</summary>
    public static int? GetPlaysLeftToday(int position) => PushDataManager.findConvertParam(position) is { } rule
        ? Math.Max(0, rule.maxPlayTimeOneDay + 1 - GetAdPlayedTimesToDayAtPosition(position))
        : null;

    /// <summary>Increments an entry, saves it immediately so that it survives a crash, and returns the new value.</summary>
    internal static int Count(string key)
    {
        int count = Preferences.GetInt(key) + 1;
        Preferences.SetInt(key, count);
        Preferences.Save();
        return count;
    }

    /// <summary>Sets a permanent flag. Returns false if it was set before.</summary>
    internal static bool TrySetFlag(string key) => Preferences.GetInt(key) != 1 && Count(key) == 1;
}
