using System.Globalization;

namespace QProject;

/// <summary>
/// Reads a response of the server. If a value is missing or invalid, the old value
/// is kept. Invalid values are also reported.
/// </summary>
/// <param name="faults">Receives the keys of the invalid values.</param>
sealed class ServerAnswer(FBDecode message, List<int> faults)
{
    /// <summary>Maximum duration of anything that the server opens: ten years in milliseconds.</summary>
    const long LongestTime = 10 * 365 * 86_400_000L;

    public bool Has(int key) => message.containsKey(key);

    public int Int(int key, int old, int least = 0, int most = int.MaxValue)
    {
        int value = message.getInt(key, old);
        return value == old || (value >= least && value <= most) ? value : Refuse(key, old);
    }

    public bool Flag(int key, bool old) => Has(key) ? message.getInt(key, 0) == 1 : old;

    /// <param name="fewest">Minimum number of values.</param>
    public int[] Ints(int key, int[] old, int fewest = 1) =>
        !Has(key) ? old
        : message.getArrayInt(key) is { } values && values.Length >= fewest && Array.TrueForAll(values, static value => value >= 0) ? values
        : Refuse(key, old);

    public string? Text(int key) => message.getString(key, null);

    /// <summary>Throws an exception if the value is not a valid time.</summary>
    public DateTime Time(int key) => ServerConfigManager.TryReadTime(Text(key), out var time)
        ? time
        : throw new FormatException($"'{Text(key)}' under {key.ToString(CultureInfo.InvariantCulture)} is no time");

    /// <summary>Returns a duration in milliseconds; -1 if it is missing or invalid.</summary>
    public long Milliseconds(int key) => message.getLong(key) is var time && time <= LongestTime ? Math.Max(time, -1) : Refuse(key, -1L);

    /// <summary>Returns a nested message; null if it is missing or invalid.</summary>
    public ServerAnswer? Part(int key)
    {
        if (!Has(key))
            return null;
        var part = new FBDecode();
        return part.decode(message.getBinary(key)) ? new ServerAnswer(part, faults) : Refuse<ServerAnswer?>(key, null);
    }

    /// <summary>Reports the value of a key as invalid.</summary>
    public void Refuse(int key) => faults.Add(key);

    T Refuse<T>(int key, T old)
    {
        Refuse(key);
        return old;
    }
}
