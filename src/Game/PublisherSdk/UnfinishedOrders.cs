using Morvane.Engine;

namespace QProject;

/// <summary>
/// Products that were paid, and that no save holds yet. They leave with the very save that has what they gave, so that a game that ends
/// in between grants each of them at its next start, once.
/// </summary>
public static class UnfinishedOrders
{
    const string Key = "unfinishedOrders";

    /// <summary>Granted since the last save.</summary>
    static readonly PerRun<List<string>> granted = new(() => []);

    public static List<string> All => [.. Preferences.GetText(Key).Split(';', StringSplitOptions.RemoveEmptyEntries)];

    /// <summary>The player has paid: whatever happens now, this is remembered.</summary>
    public static void Add(string product)
    {
        Write([.. All, product]);
        Preferences.Save();
    }

    public static void NoteGranted(string product) => granted.Value.Add(product);

    /// <summary>All that was granted stands in the entries now.</summary>
    public static void RemoveGranted()
    {
        if (granted.Value.Count == 0)
            return;
        var open = All;
        granted.Value.ForEach(product => open.Remove(product));
        granted.Value.Clear();
        Write(open);
    }

    static void Write(List<string> orders) => Preferences.SetText(Key, string.Join(';', orders));
}
