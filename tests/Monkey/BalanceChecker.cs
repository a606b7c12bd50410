using QProject;

namespace Morvane.Monkey;

/// <summary>
/// Checks the player's currency balances against the changes in the trace. A balance must equal the sum
/// of its changes, and must not be negative.
/// </summary>
sealed class BalanceChecker
{
    sealed class Account(string name)
    {
        public long Balance;

        public string? Compare(long balance, string source) => balance == Balance && balance >= 0 ? null
            : $"{name}: {source} has {balance}, but the sum of all changes is {Balance}";
    }

    readonly Account cash = new("cash"), gold = new("gold");
    bool isInitialised;

    /// <summary>Resets the balances to those of the next start, because unsaved changes are lost in a crash.</summary>
    public void Reset() => isInitialised = false;

    /// <summary>Checks an event of the trace. Returns what is wrong, or null.</summary>
    public string? ProcessEvent(string eventName, string details)
    {
        if (eventName == "session")
        {
            var balances = (Cash: ParseNumber(details, "cash="), Gold: ParseNumber(details, "gold="));
            string? fault = isInitialised ? cash.Compare(balances.Cash, "the restarted game") ?? gold.Compare(balances.Gold, "the restarted game") : null;
            (cash.Balance, gold.Balance, isInitialised) = (balances.Cash, balances.Gold, true);
            return fault;
        }
        if (eventName == "record")
            isInitialised = false;
        if (eventName is not ("cash" or "gold"))
            return null;
        var account = eventName == "cash" ? cash : gold;
        account.Balance += ParseNumber(details, "change=");
        return isInitialised ? CompareAndSet(account, ParseNumber(details, "balance="), "the trace") : null;
    }

    public string? Check(QSystem game) => !isInitialised ? null
        : CompareAndSet(cash, game.userData.gameMoney, "the record") ?? CompareAndSet(gold, game.userData.payMoney, "the record");

    static string? CompareAndSet(Account account, long balance, string source)
    {
        string? fault = account.Compare(balance, source);
        account.Balance = balance;
        return fault;
    }

    static long ParseNumber(string details, string name)
    {
        int start = details.IndexOf(name, StringComparison.Ordinal) + name.Length, end = details.IndexOf(' ', start);
        return long.Parse(end < 0 ? details[start..] : details[start..end]);
    }
}
