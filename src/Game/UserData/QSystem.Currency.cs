using Morvane.Engine;

namespace QProject;

// Adding and spending money. If the player cannot afford a payment, nothing changes, and the player is told what is missing.
// Callers rely on this instead of checking first.
public sealed partial class QSystem
{
    /// <summary>
    /// Whether the last <see cref="AddPayMoney"/> has spent gold. It is false after a payment that the player
    /// could not afford, and not changed by a gain.
    /// </summary>
    public bool isSpentGoldSuccess;

    /// <summary>Adds cash, or spends it if the value is negative.</summary>
    /// <param name="openNotEnoughPopupFrom">An <see cref="ePopupNotEnoughResourceOpenFrom"/>.</param>
    public void AddGameMoney(int value, int openNotEnoughPopupFrom)
    {
        TextChangeEff.gamemoney = value;
        if (value == 0)
            return;
        if (value < 0 && userData.gameMoney + (long)value < 0)
        {
            ShowNotEnough(DialogNotEnough.eTypeMoney.GameMoney, value, openNotEnoughPopupFrom);
            return;
        }
        gameMoney = AddClamped(userData.gameMoney, value);
        if (value > 0)
            PlayerActions.CashEarned(value);
        isGameResourceChanged = true;
        Trace.Event("cash", $"change={value} balance={userData.gameMoney}");
    }

    /// <summary>
    /// Adds gold, or spends it if the value is negative. <see cref="isSpentGoldSuccess"/> tells whether this was possible.
    /// </summary>
    public void AddPayMoney(int value)
    {
        TextChangeEff.paymoney = value;
        if (value <= 0)
            isSpentGoldSuccess = false;
        if (value == 0)
            return;
        if (value < 0 && userData.payMoney + (long)value < 0)
        {
            ShowNotEnough(DialogNotEnough.eTypeMoney.PayMoney, value);
            return;
        }
        payMoney = AddClamped(userData.payMoney, value);
        if (value > 0)
            PlayerActions.GoldEarned(value);
        else
            isSpentGoldSuccess = true;
        isGameResourceChanged = true;
        Trace.Event("gold", $"change={value} balance={userData.payMoney}");
    }

    public int GetBalance(PriceType currency) => currency == PriceType.PriceTypePay ? userData.payMoney : userData.gameMoney;

    /// <summary>Whether the player can afford a price. If not, offers what is missing.</summary>
    /// <param name="from">What the money is for, which determines the offer.</param>
    public bool CanPay(int price, PriceType currency, ePopupNotEnoughResourceOpenFrom from = ePopupNotEnoughResourceOpenFrom.Default) =>
        price <= GetBalance(currency) || Pay(price, currency, from);

    /// <summary>
    /// Spends an amount of a currency. Returns false if the player cannot afford it. Then
    /// nothing has changed, and the player was told.
    /// </summary>
    public bool Pay(int price, PriceType currency, ePopupNotEnoughResourceOpenFrom from = ePopupNotEnoughResourceOpenFrom.Default)
    {
        bool isCovered = price <= GetBalance(currency);
        if (currency == PriceType.PriceTypePay)
            AddPayMoney(-price);
        else
            AddGameMoney(-price, (int)from);
        return isCovered;
    }

    /// <summary>Adds cash without the rising label.</summary>
    public void AddGameMoneyInvi(int value)
    {
        userData.gameMoney = AddClamped(userData.gameMoney, value);
        Raise(GamemoneyChangeInvi);
        PlayerActions.CashEarned(value);
        isGameResourceChanged = true;
        Trace.Event("cash", $"change={value} balance={userData.gameMoney}");
    }

    /// <summary>Adds gold without the rising label.</summary>
    public void AddPayMoneyInvi(int value)
    {
        userData.payMoney = AddClamped(userData.payMoney, value);
        PlayerActions.GoldEarned(Math.Max(0, value));
        isGameResourceChanged = true;
        Raise(PaymoneyChangeInvi);
        Trace.Event("gold", $"change={value} balance={userData.payMoney}");
    }

    /// <summary>Adds tokens of the event, or spends them. If there are too few, nothing changes.</summary>
    public void AddLazyEventTokens(int value, bool invi)
    {
        if (value == 0 || (value < 0 && lazyEventTokens + (long)value < 0))
            return;
        if (value > 0 && !invi)
            TextChangeEff.tokenamount = value;
        lazyEventTokens = AddClamped(lazyEventTokens, value);
        isGameResourceChanged = true;
    }

    /// <summary>
    /// Returns the new balance, which never drops below 0 or exceeds the largest integer. A balance that
    /// was already negative does not drop further.
    /// </summary>
    static int AddClamped(int balance, int value) => (int)Math.Clamp(balance + (long)value, Math.Min(balance, 0), int.MaxValue);

    /// <summary>Reports to analytics what a purchase gave, and what it cost.</summary>
    internal void ReportPurchase(DNATransactionBuy action, DNAPackageReward received, params List<DNAPackageReward> spent)
    {
        deltaDNATrackingManager.OrNull()?.Transaction_BuySomethings(action, level, "", [received], spent, -1);
        Trace.Event("purchase", $"what={action} item={received.itemName} price={spent[0].itemAmount} {spent[0].itemName}");
    }
}
