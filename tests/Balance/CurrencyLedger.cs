using System.Text;
using System.Text.RegularExpressions;

namespace Morvane.Balance;

/// <summary>
/// Receives the trace of a game, and sums up its rewards and purchases by source, and all changes of gold and cash
/// under the source "balance".
/// </summary>
sealed partial class CurrencyLedger : TextWriter
{
    readonly Dictionary<(string Source, string Kind), long> sums = [];

    public override Encoding Encoding => Encoding.UTF8;

    public long this[string source, string kind] => sums.GetValueOrDefault((source, kind));

    public long GetTotal(string kind) => sums.Where(entry => entry.Key.Kind == kind).Sum(static entry => entry.Value);

    public override void WriteLine(string? value)
    {
        if (value == null)
            return;
        if (RewardRegex().Match(value) is { Success: true } reward)
            Add(reward.Groups[1].Value, reward.Groups[2].Value, long.Parse(reward.Groups[3].Value));
        else if (PurchaseRegex().Match(value) is { Success: true } purchase)
            Add($"bought {purchase.Groups[1].Value}", purchase.Groups[3].Value == "GOLD" ? "Gold spent" : "Cash spent", long.Parse(purchase.Groups[2].Value));
        else if (ChangeRegex().Match(value) is { Success: true } change)
            Add("balance", change.Groups[1].Value + (change.Groups[2].Value == "-" ? " out" : " in"), long.Parse(change.Groups[3].Value));
    }

    public void Add(string source, string kind, long amount) => sums[(source, kind)] = this[source, kind] + amount;

    public void Print(TextWriter output)
    {
        foreach (var ((source, kind), amount) in sums.OrderBy(static entry => entry.Key.Kind).ThenByDescending(static entry => entry.Value))
            output.WriteLine($"{kind}\t{source}\t{amount}");
    }

    [GeneratedRegex(@" reward source=(.+?)(?: \d+)? kind=(\w+) id=\S+ amount=(\d+)")]
    private static partial Regex RewardRegex();

    [GeneratedRegex(@" purchase what=(\w+) item=.* price=(\d+) (\w+)")]
    private static partial Regex PurchaseRegex();

    [GeneratedRegex(@" (gold|cash) change=(-?)(\d+)")]
    private static partial Regex ChangeRegex();
}
