using System.Globalization;

namespace QProject;

/// <summary>
/// Reads an answer of the server. What is missing leaves the old value; so does a number that makes no sense, and that is noted.
/// </summary>
/// <param name="faults">Takes the keys whose values made no sense.</param>
sealed class ServerAnswer(FBDecode message, List<int> faults)
{
    /// <summary>Ten years in milliseconds: nothing that the server opens lasts longer.</summary>
    const long LongestTime = 10 * 365 * 86_400_000L;

    public bool Has(int key) => message.containsKey(key);

    public int Int(int key, int old, int least = 0, int most = int.MaxValue)
    {
        int value = message.getInt(key, old);
        return value == old || (value >= least && value <= most) ? value : Refuse(key, old);
    }

    public bool Flag(int key, bool old) => Has(key) ? message.getInt(key, 0) == 1 : old;

    /// <param name="fewest">How many there must be at least.</param>
    public int[] Ints(int key, int[] old, int fewest = 1) =>
        !Has(key) ? old
        : message.getArrayInt(key) is { } values && values.Length >= fewest && Array.TrueForAll(values, static value => value >= 0) ? values
        : Refuse(key, old);

    public string? Text(int key) => message.getString(key, null);

    /// <summary>Fails when there is no sound time.</summary>
    public DateTime Time(int key) => ServerConfigManager.TryReadTime(Text(key), out var time)
        ? time
        : throw new FormatException($"'{Text(key)}' under {key.ToString(CultureInfo.InvariantCulture)} is no time");

    /// <summary>How long something lasts, in milliseconds; below 0 when the answer does not say.</summary>
    public long Milliseconds(int key) => message.getLong(key) is var time && time <= LongestTime ? Math.Max(time, -1) : Refuse(key, -1L);

    /// <summary>An answer within this one; null when there is none, or none that can be read.</summary>
    public ServerAnswer? Part(int key)
    {
        if (!Has(key))
            return null;
        var part = new FBDecode();
        return part.decode(message.getBinary(key)) ? new ServerAnswer(part, faults) : Refuse<ServerAnswer?>(key, null);
    }

    /// <summary>Notes that the value makes no sense.</summary>
    public void Refuse(int key) => faults.Add(key);

    T Refuse<T>(int key, T old)
    {
        Refuse(key);
        return old;
    }
}
