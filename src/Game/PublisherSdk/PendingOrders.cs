using Morvane.Engine;

namespace QProject;

/// <summary>
/// Products that were paid, but whose content is not saved yet. They are removed in the same save that adds the content. If
/// the game closes before that, each is granted at the next start, exactly once.
/// </summary>
public static class PendingOrders
{
    const string Key = "unfinishedOrders";

    /// <summary>Granted since the last save.</summary>
    static readonly PerRun<List<string>> granted = new(() => []);

    public static List<string> All => [.. Preferences.GetText(Key).Split(';', StringSplitOptions.RemoveEmptyEntries)];

    /// <summary>Called when the player has paid. Saves the product immediately, so that it cannot be lost.</summary>
    public static void Add(string product)
    {
        Write([.. All, product]);
        Preferences.Save();
    }

    public static void MarkAsGranted(string product) => granted.Value.Add(product);

    /// <summary>Called when everything that was granted is in the save entries.</summary>
    public static void RemoveGranted()
    {
        if (granted.Value.Count == 0)
            return;
        var remaining = All;
        granted.Value.ForEach(product => remaining.Remove(product));
        granted.Value.Clear();
        Write(remaining);
    }

    static void Write(List<string> orders) => Preferences.SetText(Key, string.Join(';', orders));
}
