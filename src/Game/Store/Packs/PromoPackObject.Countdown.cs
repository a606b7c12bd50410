using Morvane.Engine;

namespace QProject;

public sealed partial class PromoPackObject
{
    /// <summary>End of the offer by the calendar, which also continues while the panel is hidden or the game is paused.</summary>
    DateTime end;
    int shownSecond = -1;

    void StartCountdown(long lifeTime)
    {
        SetPosition(lifeTimeObj, cofPack_temp.timerX, cofPack_temp.timerY);
        if (lifeTime < 1)
            return;
        end = Clock.LocalNow.AddTicks(lifeTime);
        lifeTimeText.SceneObject.SetActive(true);
        if (cofPack_temp.timerColor != "")
            lifeTimeText.Color = QUtil.HexToColor(cofPack_temp.timerColor);
        lifeTimeText.FontSize = cofPack_temp.timerSize;
        ShowTimeLeft();
    }

    double SecondsLeft => (end - Clock.LocalNow).TotalSeconds;

    void ShowTimeLeft()
    {
        int second = (int)SecondsLeft;
        if (second == shownSecond)
            return;
        shownSecond = second;
        lifeTimeText.Text = QUtil.TimeToString(second);
    }

    protected override void OnFrame()
    {
        if (!lifeTimeText.SceneObject.ActiveSelf)
            return;
        if (SecondsLeft > 0)
        {
            ShowTimeLeft();
            return;
        }
        lifeTimeText.SceneObject.SetActive(false);
        SceneObject.SetActive(false);
        EndOffer();
        RefreshSkinPacks();
        RefreshStore();
    }

    void EndOffer()
    {
        switch (crtType)
        {
            case RecommendPackMng.TYPE.SPECIALOFFERSFORM2: Server.hasSpecialOfferForm2FromServer = false; break;
            case RecommendPackMng.TYPE.SPECIALOFFERS: Server.hasSpecialOfferFromServer = false; break;
            case RecommendPackMng.TYPE.SPEICAL_CASH: Game.ResetHistorySpecialCashPack(); break;
        }
        if (purchaseIdOfBtn == NoReloadProductId)
            Game.idBoostSale = (int)BoostItems.None;
    }

    /// <summary>When the sale of event skins is over, offers them at full price.</summary>
    void RefreshSkinPacks()
    {
        if (crtType != RecommendPackMng.TYPE.EVENT_SKIN)
            return;
        if (Game.subMapState == SubMapState.MAP_STATE_RECOMMENDPACK)
            GetComponentInParent<GuiRecommendPackEvent>()?.Init();
        else
            GetComponentInParent<DialogSkinPack>()?.SetUp();
    }

    void RefreshStore()
    {
        if (Screens.ExistingStore is not { SceneObject.ActiveInHierarchy: true } store)
            return;
        if (purchaseIdOfBtn == NoReloadProductId)
            store.RefreshContents();
        else if (crtType == RecommendPackMng.TYPE.SPEICAL_CASH)
            store.StartInitCashPackWithDelay();
        else
            store.StartInitRecommendPackWithDelay();
    }
}
