using QProject;

namespace Morvane.Monkey;

/// <summary>
/// Checks the player's currency balances against the changes in the trace. A balance must equal the sum
/// of its changes, and must not be negative.
/// </summary>
sealed class Money
{
    sealed class Account(string name)
    {
        public long Balance;

        public string? Compare(long balance, string where) => balance == Balance && balance >= 0 ? null
            : $"{name}: {where} says {balance}, by all changes it were {Balance}";
    }

    readonly Account cash = new("cash"), gold = new("gold");
    bool isOpen;

    /// <summary>Resets the balances to those of the next start, because unsaved changes are lost in a crash.</summary>
    public void Forget() => isOpen = false;

    /// <summary>Checks an event of the trace. Returns what is wrong, or null.</summary>
    public string? Hear(string what, string details)
    {
        if (what == "session")
        {
            var balances = (Cash: Number(details, "cash="), Gold: Number(details, "gold="));
            string? wrong = isOpen ? cash.Compare(balances.Cash, "the new start") ?? gold.Compare(balances.Gold, "the new start") : null;
            (cash.Balance, gold.Balance, isOpen) = (balances.Cash, balances.Gold, true);
            return wrong;
        }
        if (what == "record")
            isOpen = false;
        if (what is not ("cash" or "gold"))
            return null;
        var account = what == "cash" ? cash : gold;
        account.Balance += Number(details, "change=");
        return isOpen ? Match(account, Number(details, "balance="), "the trace") : null;
    }

    public string? Check(QSystem game) => !isOpen ? null
        : Match(cash, game.userData.gameMoney, "the record") ?? Match(gold, game.userData.payMoney, "the record");

    static string? Match(Account account, long balance, string where)
    {
        string? wrong = account.Compare(balance, where);
        account.Balance = balance;
        return wrong;
    }

    static long Number(string details, string name)
    {
        int begin = details.IndexOf(name, StringComparison.Ordinal) + name.Length, end = details.IndexOf(' ', begin);
        return long.Parse(end < 0 ? details[begin..] : details[begin..end]);
    }
}
