using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Offers that the map itself never opens.
public sealed partial class ControlMap2D
{
    /// <summary>Seconds between two checks of whether the map is free.</summary>
    const float UntilNextLook = 1, UntilNextLookOfFirstPurchase = 0.1f;

    /// <summary>The button for the extra rewards of the first purchase; null if the map has none.</summary>
    public Button? firstPurchaseBtn;

    public void ShowFirstPurchasePackBtn() => TurnFirstPurchaseBtn(isSeen: true);

    public void HideFirstPurchasePackBtn() => TurnFirstPurchaseBtn(isSeen: false);

    void TurnFirstPurchaseBtn(bool isSeen)
    {
        if (firstPurchaseBtn.OrNull() is not { } button)
            return;
        button.Enabled = isSeen;
        button.Transform.LocalEulerAngles = new Vector3(isSeen ? 0 : 90, 0, 0);
    }

    public IEnumerator<Wait> TryOpenFirstPurchaseDialog(float waitTime)
    {
        yield return Wait.Seconds(waitTime);
        while (IsInputBlocked || QTutorialManager.isTutorialPlay || Game.gameCurState != GameState.GAME_STATE_MAP)
            yield return Wait.Seconds(UntilNextLookOfFirstPurchase);
        Screens.dialogFirstPurchaseController.ShowMe();
        ShowFirstPurchasePackBtn();
        Game.deltaDNATrackingManager.OrNull()?.UiInteraction(Game.level, DNAUIAction.AUTO, DNAUILocation.WORLDMAP, "FirstPurchase", DNAUIType.BUTTON);
    }

    public void HideButtonSaleoffEvent() => saleofPackButton.SetActive(false);

    public void ShowButtonSaleoffEvent()
    {
        saleofPackButton.SetActive(true);
        rightButtons.Reposition();
        StartRoutine(TryToOpenDialogEventSaleOff(delayToTryOpenEventPackSaleoff));
    }

    /// <summary>Opens the sale as soon as the map is free, unless the player has opened it before.</summary>
    public IEnumerator<Wait> TryToOpenDialogEventSaleOff(float wait)
    {
        yield return Wait.Seconds(wait);
        while (!Screens.eventSaleoff.SceneObject.ActiveSelf)
            if (PopupController.CanOpenOnMap)
                Screens.eventSaleoff.Show();
            else
                yield return Wait.Seconds(UntilNextLook);
    }

    /// <param name="waitTime">Not used, because the dialog waits in a queue.</param>
    public void TryToOpenSpecialOfferForm2Dialog(float waitTime) =>
        Queue(PopupController.POPUP_NAME.SPECIALOFFER, static () => Screens.dialogSpeicalOfferForm2Controller.ShowMe());

    /// <summary>
    /// If the player has just fought the last battle with the boost against reloading, offers more of them at a lower price.
    /// </summary>
    public void CheckSaleOffBoost()
    {
        if (Game.boostUsedInBattle.Contains(BoostItems.NeverReload) && Game.GetTimeOfTrialBoost(BoostItems.NeverReload) == 0)
            Queue(PopupController.POPUP_NAME.SALEOFFBOOST, static () => Screens.boostSaleUIController.ShowSale(BoostItems.NeverReload));
    }
}
