namespace QProject;

/// <summary>The player's progress in one mini game of the crossbow trial.</summary>
public sealed partial class MiniEventStoreData
{
    /// <summary>Represents an empty list in saved texts.</summary>
    internal const string EmptyList = "null";

    public int token;
    public int ticket;
    /// <summary>Ticket purchases made today.</summary>
    public int buytime;
    public bool haveplayminievent;
    public List<int>? rankclaimed = [];
    /// <summary>Maps a crate to the ticks from which it is free again.</summary>
    public Dictionary<int, long>? timenextfree = [];

    /// <summary>
    /// Returns the saved text. In "120;3;0;1;1:2:;5:900:" the ranks 1 and 2 were claimed, and crate 5 is free again at 900.
    /// </summary>
    public override string ToString()
    {
        string ranks = rankclaimed is { Count: > 0 }
            ? string.Concat(rankclaimed.Select(rank => $"{SavedText.Format(rank)}:"))
            : EmptyList;
        string times = timenextfree is { Count: > 0 }
            ? string.Concat(timenextfree.Select(time => $"{SavedText.Format(time.Key)}:{SavedText.Format(time.Value)}:"))
            : EmptyList;
        string counts = $"{SavedText.Format(token)};{SavedText.Format(ticket)};{SavedText.Format(buytime)}";
        return $"{counts};{(haveplayminievent ? 1 : 0)};{ranks};{times}";
    }

    /// <summary>Parses the saved text. Throws if it is invalid.</summary>
    internal static MiniEventStoreData Parse(string text)
    {
        string[] parts = text.Split(';');
        var progress = new MiniEventStoreData
        {
            token = SavedText.ParseInt(parts[0]),
            ticket = SavedText.ParseInt(parts[1]),
            buytime = SavedText.ParseInt(parts[2]),
            haveplayminievent = parts[3] == "1",
            rankclaimed = parts[4] == EmptyList ? [] : [.. SplitParts(parts[4]).Select(SavedText.ParseInt)],
        };
        // Saved texts may end here.
        string[] times = parts.Length > 5 && parts[5] != EmptyList ? SplitParts(parts[5]) : [];
        for (int i = 0; i + 1 < times.Length; i += 2)
            progress.timenextfree!.Add(SavedText.ParseInt(times[i]), SavedText.ParseLong(times[i + 1]));
        return progress;
    }

    static string[] SplitParts(string text) => text.Split(':', StringSplitOptions.RemoveEmptyEntries);
}
