using Morvane.Engine;
using QProject;

namespace Morvane.Balance;

/// <summary>
/// Simulates one day: the automatic player fights a few battles. Prints one line for each window that opens over the map by
/// itself, with the seconds for which it was open. A paying player buys the first pack of each offer.
/// </summary>
sealed class Visits : Component
{
    /// <summary>Events start after this mission has been won. Until then, more battles are fought per day.</summary>
    const int FirstMission = 10, BattlesAtFirst = 6;

    /// <summary>Seconds to wait on the map after the last battle.</summary>
    const float Rest = 8;

    [Runtime] public bool pays;
    [Runtime] public int battlesADay = 3;
    [Runtime] public int day;

    /// <summary>Number of offers for money or gold that opened by themselves.</summary>
    [Runtime] public int sales;

    PopupObject? open;
    float opened, rested;
    int battles;
    bool isFighting, hasBought, isBankAsking;

    protected override void OnFrame()
    {
        if (SceneObject.FindFirst<QSystem>() == null || !GuiManager.IsInstanceValid() || PopupController.Instance is not { } queue)
            return;
        Watch(queue);
        WatchBank();
        if (pays)
            Buy();
        bool isOn = Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE && Game.isGameStarted && !Game.isGameEnded;
        battles += isFighting && !isOn && Game.isGameEnded ? 1 : 0;
        isFighting = isOn;
        if (battles < (Record.curIndexMission < FirstMission ? BattlesAtFirst : battlesADay) || Game.gameCurState != GameState.GAME_STATE_MAP)
            return;
        rested += Clock.Delta;
        if (rested <= Rest || open != null)
            return;
        TellOfEvent();
        Host.Current!.Quit();
    }

    void Watch(PopupController queue)
    {
        if (CountWindows() is > 1 and var count)
            Write($"{count} windows at once");
        if (queue.CurPopup == open)
            return;
        if (open != null)
            Write($"{open.PopupName} closed after {Clock.Time - opened:F1} s");
        (open, opened, hasBought) = (queue.CurPopup, Clock.Time, false);
        if (open == null)
            return;
        sales += open.IsPack || open.PopupName is PopupController.POPUP_NAME.SALEOFFBOOST or PopupController.POPUP_NAME.SALEOFFGUN ? 1 : 0;
        Write($"{open.PopupName} {string.Join(' ', open.Parameters)}");
    }

    void WatchBank()
    {
        bool isAsking = Screens.piggyBankUI is { SceneObject.ActiveSelf: true, PiggyPopup.ActiveSelf: true };
        if (isAsking && !isBankAsking)
        {
            sales++;
            Write($"piggy bank {(SceneObject.FindFirst<ControlResult>() is { goBtnQuit.ActiveInHierarchy: true } ? "after" : "before")} the end of the result");
        }
        isBankAsking = isAsking;
    }

    /// <summary>Counts the open windows of offers. Windows that a purchase opens over its offer do not count.</summary>
    static int CountWindows()
    {
        int count = 0;
        foreach (var screen in Screens._UIcamera!)
            if (screen is { SceneObject.ActiveSelf: true, LocalScale.X: > 0.01f } && screen.GetComponent<OfferDialog>() is { IsOpen: true }
                || screen is { SceneObject.ActiveSelf: true, LocalScale.X: > 0.01f } && (screen.GetComponent<DialogDailyPack>() ?? screen.GetComponent<SaleUI>() ?? (Component?)screen.GetComponent<DailyBonusGui>()) != null)
                count++;
        return count;
    }

    void Buy()
    {
        if (Screens.paymentWindow.SceneObject.ActiveSelf)
        {
            Screens.paymentWindow.OnPay();
        }
        else if (!hasBought && Screens.dialogPromoPackController is { IsOpen: true } offer && offer.GetComponentInChildren<PromoPackObject>() is { } pack)
        {
            hasBought = true;
            Write($"buys {pack.promoPackTitle.Text} for {pack.promoPackPrice.Text}");
            pack.BtnBuyPack();
        }
    }

    /// <summary>
    /// Prints the event's progress. The player claims nothing during the event, because all rewards are paid at its end.
    /// </summary>
    void TellOfEvent()
    {
        foreach (string error in Log.Errors)
            Write($"ERROR {error}");
        var record = Record;
        if (LocalServer.Current is { } live)
            Write($"{live}: coins {record.lazyEventTokens}, score {record.lazyEventFrankensteinScore}, things {record.eventItems.GetValueOrDefault(live.ToString())}, "
                + $"trial {string.Join(' ', record.crossbowminieventdata.Select(static game => game.token))}");
    }

    void Write(string what) => Console.WriteLine($"{day}\t{Clock.Time:F0}\t{Game.level}\t{Record.curIndexMission}\t{what}");
}
