using Morvane.Engine;

namespace QProject;

// Videos for gold: the player can request one, and the map sometimes offers one.
public sealed partial class ControlMap2D
{
    [Message]
    public void FreeCashOpen()
    {
        if (IsInputBlocked || QTutorialManager.isTutorialPlay || QTutorialManager.isActiveTutorial2)
            return;
        QMessageBox.instance.ShowFreeGold(QMessageType.CustomOfferWall, QUtil.GetString(TextId.FreeGold), "", null, null, static () =>
        {
            GuiWatchVideo2.isAdsFromPopupOffer = false;
            AdsManager.instance.RequestVideo(AdsManager.MEDIATION_STATE.WORLDMAP);
        });
        Report("FreeGold");
    }

    /// <summary>
    /// Called when the map opens. Offers a video, unless the player was already asked after this battle or wants no more
    /// offers today. Advice after a defeat takes precedence.
    /// </summary>
    void CheckVideoOffer()
    {
        bool isAdvised = PopupController.Instance?.HavePopup(PopupController.POPUP_NAME.UPGRADEGUN) == true;
        if (!isAdvised && !GuiWatchVideo2.WasOfferedAfterBattle && EndBattleVideoAdsPopup.IsEnabledToday && GuiWatchVideo2.IsShowOfferWorldMap())
            StartRoutine(OfferVideo());
        GuiWatchVideo2.WasOfferedAfterBattle = false;
    }

    static IEnumerator<Wait> OfferVideo()
    {
        yield return Wait.Seconds(GuiWatchVideo2.Delay);
        if (AdsManager.instance.IsAdsAvailable(AdsManager.MEDIATION_TYPE.REWARDED_VIDEO, AdsManager.MEDIATION_STATE.WORLDMAP))
            Queue(PopupController.POPUP_NAME.WATCHVIDEOADS, static () => Screens.guiWatchVideo2.ShowWatchVideoOffer());
    }
}
