namespace QProject;

/// <summary>The player's progress in one mini game of the crossbow trial.</summary>
public sealed partial class MiniEventStoreData
{
    /// <summary>Represents an empty list in saved texts.</summary>
    internal const string Nothing = "null";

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
            ? string.Concat(rankclaimed.Select(rank => $"{SavedText.Of(rank)}:"))
            : Nothing;
        string times = timenextfree is { Count: > 0 }
            ? string.Concat(timenextfree.Select(time => $"{SavedText.Of(time.Key)}:{SavedText.Of(time.Value)}:"))
            : Nothing;
        string counts = $"{SavedText.Of(token)};{SavedText.Of(ticket)};{SavedText.Of(buytime)}";
        return $"{counts};{(haveplayminievent ? 1 : 0)};{ranks};{times}";
    }

    /// <summary>Parses the saved text. Throws if it is invalid.</summary>
    internal static MiniEventStoreData Parse(string text)
    {
        string[] pieces = text.Split(';');
        var progress = new MiniEventStoreData
        {
            token = SavedText.Int(pieces[0]),
            ticket = SavedText.Int(pieces[1]),
            buytime = SavedText.Int(pieces[2]),
            haveplayminievent = pieces[3] == "1",
            rankclaimed = pieces[4] == Nothing ? [] : [.. Filled(pieces[4]).Select(SavedText.Int)],
        };
        // Saved texts may end here.
        string[] times = pieces.Length > 5 && pieces[5] != Nothing ? Filled(pieces[5]) : [];
        for (int i = 0; i + 1 < times.Length; i += 2)
            progress.timenextfree!.Add(SavedText.Int(times[i]), SavedText.Long(times[i + 1]));
        return progress;
    }

    static string[] Filled(string text) => text.Split(':', StringSplitOptions.RemoveEmptyEntries);
}
