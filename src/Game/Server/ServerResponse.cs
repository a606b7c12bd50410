using System.Globalization;

namespace QProject;

/// <summary>
/// Reads a response of the server. If a value is missing or invalid, the old value
/// is kept. Invalid values are also reported.
/// </summary>
/// <param name="invalidKeys">Receives the keys of the invalid values.</param>
sealed class ServerResponse(FBDecode message, List<int> invalidKeys)
{
    /// <summary>Maximum duration of anything that the server opens: ten years in milliseconds.</summary>
    const long MaxMilliseconds = 10 * 365 * 86_400_000L;

    public bool Has(int key) => message.containsKey(key);

    public int GetInt(int key, int oldValue, int min = 0, int max = int.MaxValue)
    {
        int value = message.getInt(key, oldValue);
        return value == oldValue || (value >= min && value <= max) ? value : ReportInvalid(key, oldValue);
    }

    public bool GetFlag(int key, bool oldValue) => Has(key) ? message.getInt(key, 0) == 1 : oldValue;

    /// <param name="minCount">Minimum number of values.</param>
    public int[] GetInts(int key, int[] oldValue, int minCount = 1) =>
        !Has(key) ? oldValue
        : message.getArrayInt(key) is { } values && values.Length >= minCount && Array.TrueForAll(values, static value => value >= 0) ? values
        : ReportInvalid(key, oldValue);

    public string? GetText(int key) => message.getString(key, null);

    /// <summary>Throws an exception if the value is not a valid time.</summary>
    public DateTime Time(int key) => ServerConfigManager.TryReadTime(GetText(key), out var time)
        ? time
        : throw new FormatException($"'{GetText(key)}' under {key.ToString(CultureInfo.InvariantCulture)} is no time");

    /// <summary>Returns a duration in milliseconds; -1 if it is missing or invalid.</summary>
    public long GetMilliseconds(int key)
    {
        long milliseconds = message.getLong(key);
        return milliseconds <= MaxMilliseconds ? Math.Max(milliseconds, -1) : ReportInvalid(key, -1L);
    }

    /// <summary>Returns a nested message; null if it is missing or invalid.</summary>
    public ServerResponse? GetNested(int key)
    {
        if (!Has(key))
            return null;
        var nested = new FBDecode();
        return nested.decode(message.getBinary(key)) ? new ServerResponse(nested, invalidKeys) : ReportInvalid<ServerResponse?>(key, null);
    }

    /// <summary>Reports the value of a key as invalid.</summary>
    public void ReportInvalid(int key) => invalidKeys.Add(key);

    T ReportInvalid<T>(int key, T oldValue)
    {
        ReportInvalid(key);
        return oldValue;
    }
}
