using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The piggy bank beside the result of a battle. Each won battle of the campaign adds gold to it. The player can open it for
/// real money, and is asked about that from time to time.
/// </summary>
public sealed class PiggyBankUI : Component
{
    const float FlightSeconds = 0.75f;

    /// <summary>Time in which all coins start, one after the other.</summary>
    const float CoinsSeconds = 1.5f;

    /// <summary>Duration of the number's pulse when a coin arrives.</summary>
    const float PulseSeconds = 0.25f;

    public SceneObject PiggyIcon, PiggyPopup;
    public Label PiggyIcon_GoldNum, PiggyPopup_GoldNum, PiggyPopup_Text;

    /// <summary>Opens the bank, and shows the price.</summary>
    public TagButton PiggyPopup_Open;
    public TweenScale PiggyIcon_GoldTweenScale, PiggyPopup_TweenScale;

    /// <summary>Shines while coins fly.</summary>
    public SceneObject PiggyIcon_TransBG;

    /// <summary>The coin from which the others are copied.</summary>
    public SceneObject PiggyIcon_GoldIcon;

    /// <summary>Start and end of the flight of the coins.</summary>
    public Transform PiggyIcon_PosSource, PiggyIcon_PosTarget;

    readonly List<SceneObject> coins = [];

    /// <summary>The amount that the icon displays. It increases with each coin that arrives.</summary>
    int PreGoldNum;

    /// <summary>The amount in the bank.</summary>
    int CurGoldNum;

    static ConfigPiggyBankRecord Bank => Tables.configPiggyBankInfo.GetPiggyBankInfoByLevel(Record.piggyBank_PigLevel);

    /// <summary>Called after the result of a battle was shown. Shows what the battle has added, if anything.</summary>
    public static void Check()
    {
        if (AddsGold())
            Screens.piggyBankUI.Show();
    }

    /// <summary>
    /// Whether the last battle adds gold. For some days after a bank was opened, nothing is added to the next one.
    /// </summary>
    static bool AddsGold() => Game.IsPiggyBankUnlock() && Game.Mode.IsCampaign && Game.isWin
        && (Clock.LocalNow.Ticks - Record.piggyBank_BuyingTime) / (double)TimeSpan.TicksPerDay > Bank.ShowingDayDistance;

    /// <summary>
    /// Whether the bank will ask to be opened after the battle that was just won.
    /// Then no other dialog may ask for something.
    /// </summary>
    public static bool WillShowPopup => AddsGold() && Bank.CanShowPiggyBankPopup(Record.piggyBank_CurStep + 1);

    public void Show()
    {
        SceneObject.SetActive(true);
        RemoveAllGoldIconClone();
        PreGoldNum = Record.piggyBank_CurGoldAmount;
        int step = ++Record.piggyBank_CurStep;      // this increases the amount, which is computed from it
        CurGoldNum = Record.piggyBank_CurGoldAmount;
        Game.isGameResourceChanged = true;
        Trace.Event("piggybank", $"step={step} gold={CurGoldNum}");
        bool showsPopup = Bank.CanShowPiggyBankPopup(step);
        if (showsPopup)
            GuiWatchVideo2.WasOfferedAfterBattle = true;
        ShowPopup(showsPopup);
        PiggyIcon_GoldNum.Text = QUtil.GetStringFormatNum(PreGoldNum);
        PiggyPopup_GoldNum.Text = QUtil.GetStringFormatNum(CurGoldNum);
        PiggyPopup_Text.Text = QUtil.GetString(CurGoldNum < Bank.GoldMax ? TextId.PiggyBank : TextId.PiggyBankIsFull);
        string price = PaymentController.GetLocalizedPrice(Bank.Price.ToString(CultureInfo.InvariantCulture));
        PiggyPopup_Open.Text = $"{QUtil.GetString(TextId.BreakItOpen)}  {price}";
        if (PiggyIcon.ActiveSelf)
            ThrowCoins(CurGoldNum - PreGoldNum);
    }

    /// <summary>Shows either the dialog that offers to open the bank, or the icon with the amount.</summary>
    void ShowPopup(bool isPopup)
    {
        PiggyIcon.SetActive(!isPopup);
        PiggyPopup.SetActive(isPopup);
        if (isPopup)
            PiggyPopup_TweenScale.Replay();
    }

    void ThrowCoins(int count)
    {
        PiggyIcon_TransBG.SetActive(count > 0);
        for (int i = 0; i < count; i++)
        {
            var coin = PiggyIcon_GoldIcon.Copy(PiggyIcon_GoldIcon.Transform.Parent);
            coin.SetActive(true);
            coins.Add(coin);
            var flight = coin.GetComponent<TweenPosition>()!;
            (flight.From, flight.To) = (PiggyIcon_PosSource.LocalPosition, PiggyIcon_PosTarget.LocalPosition);
            flight.Finished += () => DestroyGoldIcon(coin);
            Start(flight, CoinsSeconds * i / count);
            Start(coin.GetComponent<TweenAlpha>()!, CoinsSeconds * i / count);
        }
    }

    static void Start(Tweener tween, float delay)
    {
        (tween.Duration, tween.Delay) = (FlightSeconds, delay);
        tween.Replay();
    }

    void DestroyGoldIcon(SceneObject coin)
    {
        coins.Remove(coin);
        coin.Destroy();
        PiggyIcon_GoldNum.Text = QUtil.GetStringFormatNum(++PreGoldNum);
        PiggyIcon_GoldTweenScale.Duration = PulseSeconds;
        PiggyIcon_GoldTweenScale.Replay();
        PiggyIcon_TransBG.SetActive(coins.Count > 0);
    }

    void RemoveAllGoldIconClone()
    {
        foreach (var coin in coins)
            coin.Destroy();
        coins.Clear();
        PiggyIcon_TransBG.SetActive(false);
        PiggyIcon_GoldNum.Text = QUtil.GetStringFormatNum(CurGoldNum);
    }

    public void Hide()
    {
        RemoveAllGoldIconClone();
        SceneObject.SetActive(false);
    }

    [Message]
    void IconPiggy_OnClick()
    {
        RemoveAllGoldIconClone();
        ShowPopup(true);
    }

    [Message]
    void PopupPiggy_CloseButton_OnClick()
    {
        RemoveAllGoldIconClone();
        ShowPopup(false);
    }

    [Message] void PopupPiggy_OpenButton_OnClick() => PaymentController.instance.purchaseItemClick((PurchaseItems)Bank.PurchaseID);
}
