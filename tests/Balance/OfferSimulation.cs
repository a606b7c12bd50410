using Morvane.Engine;
using QProject;

namespace Morvane.Balance;

/// <summary>
/// Simulates one day: the automatic player fights a few battles. Prints one line for each window that opens over the map by
/// itself, with the seconds for which it was open. A paying player buys the first pack of each offer.
/// </summary>
sealed class OfferSimulation : Component
{
    /// <summary>Events start after this mission has been won.</summary>
    const int FirstMission = 10;

    /// <summary>Battles per day until events start.</summary>
    const int BattlesBeforeEvents = 6;

    /// <summary>Seconds to wait on the map after the last battle.</summary>
    const float FinalWaitSeconds = 8;

    [Runtime] public bool isPaying;
    [Runtime] public int battlesPerDay = 3;
    [Runtime] public int day;

    /// <summary>Number of offers for money or gold that opened by themselves.</summary>
    [Runtime] public int sales;

    PopupObject? openPopup;
    float openedAt, waitedSeconds;
    int battles;
    bool isFighting, hasBought, isBankPopupOpen;

    protected override void OnFrame()
    {
        if (SceneObject.FindFirst<QSystem>() == null || !GuiManager.IsInstanceValid() || PopupController.Instance is not { } queue)
            return;
        CheckPopup(queue);
        CheckPiggyBank();
        if (isPaying)
            Buy();
        bool isInBattle = Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE && Game.isGameStarted && !Game.isGameEnded;
        battles += isFighting && !isInBattle && Game.isGameEnded ? 1 : 0;
        isFighting = isInBattle;
        if (battles < (Record.curIndexMission < FirstMission ? BattlesBeforeEvents : battlesPerDay) || Game.gameCurState != GameState.GAME_STATE_MAP)
            return;
        waitedSeconds += Clock.Delta;
        if (waitedSeconds <= FinalWaitSeconds || openPopup != null)
            return;
        PrintEventProgress();
        Host.Current!.Quit();
    }

    void CheckPopup(PopupController queue)
    {
        if (CountWindows() is > 1 and var count)
            PrintLine($"{count} windows at once");
        if (queue.CurPopup == openPopup)
            return;
        if (openPopup != null)
            PrintLine($"{openPopup.PopupName} closed after {Clock.Time - openedAt:F1} s");
        (openPopup, openedAt, hasBought) = (queue.CurPopup, Clock.Time, false);
        if (openPopup == null)
            return;
        sales += openPopup.IsPack || openPopup.PopupName is PopupController.POPUP_NAME.SALEOFFBOOST or PopupController.POPUP_NAME.SALEOFFGUN ? 1 : 0;
        PrintLine($"{openPopup.PopupName} {string.Join(' ', openPopup.Parameters)}");
    }

    void CheckPiggyBank()
    {
        bool isOpen = Screens.piggyBankUI is { SceneObject.ActiveSelf: true, PiggyPopup.ActiveSelf: true };
        if (isOpen && !isBankPopupOpen)
        {
            sales++;
            string moment = SceneObject.FindFirst<ControlResult>() is { goBtnQuit.ActiveInHierarchy: true } ? "after" : "before";
            PrintLine($"piggy bank {moment} the end of the result");
        }
        isBankPopupOpen = isOpen;
    }

    /// <summary>Counts the open windows of offers. Windows that a purchase opens over its offer do not count.</summary>
    static int CountWindows()
    {
        int count = 0;
        foreach (var screen in Screens._UIcamera!)
        {
            bool isVisible = screen is { SceneObject.ActiveSelf: true, LocalScale.X: > 0.01f };
            if (isVisible && (screen.GetComponent<OfferDialog>() is { IsOpen: true } || screen.GetComponent<DialogDailyPack>() != null
                || screen.GetComponent<SaleUI>() != null || screen.GetComponent<DailyBonusGui>() != null))
                count++;
        }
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
            PrintLine($"buys {pack.promoPackTitle.Text} for {pack.promoPackPrice.Text}");
            pack.BtnBuyPack();
        }
    }

    /// <summary>
    /// Prints the event's progress. The player claims nothing during the event, because all rewards are paid at its end.
    /// </summary>
    void PrintEventProgress()
    {
        foreach (string error in Log.Errors)
            PrintLine($"ERROR {error}");
        var record = Record;
        if (LocalServer.Current is { } liveEvent)
        {
            int eventItems = record.eventItems.GetValueOrDefault(liveEvent.ToString());
            PrintLine($"{liveEvent}: coins {record.lazyEventTokens}, score {record.lazyEventFrankensteinScore}, event items {eventItems}, "
                + $"trial {string.Join(' ', record.crossbowminieventdata.Select(static game => game.token))}");
        }
    }

    void PrintLine(string text) => Console.WriteLine($"{day}\t{Clock.Time:F0}\t{Game.level}\t{Record.curIndexMission}\t{text}");
}
