using Morvane.Engine;

namespace QProject;

/// <summary>
/// The weapon shop: one gun large, with its numbers and prices, below it a shelf with all of them. The skins of a gun take the
/// place of its numbers and of the shelf.
/// </summary>
public sealed partial class ControlShop : Component, ICatchesUp
{
    public ControlInfoItemShop ctrInfoItemShop;

    /// <summary>Numbers, prices and shelf, which the skins replace.</summary>
    public SceneObject mainInfo, shelf;
    public ControlItemSkin goSkin;
    public ItemSkinDetail goSkinDetail;
    public SceneObject goUpgradeInfo;
    public OverHeatUIControl overHeatUIControl;

    /// <summary>Whoever leaves the skins leaves the shop: the equipment screen had sent the player there.</summary>
    [Runtime] public bool needToCloseShop;

    bool wasShown;

    /// <summary>Called once, when the screen is made.</summary>
    public void Init()
    {
        InitShopAllItem();
        SceneObject.SetActiveWithChildren(false);
    }

    /// <summary>Opens it on the gun that was selected last, at first on the one in hand.</summary>
    public void ShowShop() => ShowShop(wasShown ? ctrItmShopLastClick?.itemConfig?.idItem ?? -1
        : Record.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1, -1));

    /// <summary>Opens it on a gun; one that is not sold here changes nothing.</summary>
    public void ShowShop(int idGunRecommend)
    {
        wasShown = true;
        if (Game.subMapState == SubMapState.MAP_STATE_NONE)
            Game.subMapState = SubMapState.MAP_STATE_SHOP;
        Screens.ShowShow(SceneObject);
        obDialogEquip.SetActive(false);
        goSkin.SceneObject.SetActive(false);
        goSkinDetail.SceneObject.SetActive(false);
        goUpgradeInfo.SetActive(false);
        ctrInfoItemShop.upgradeeffect.Hide();
        SetDisplayMainInfo(true);
        needToCloseShop = false;
        RefreshAllItem();
        ShowItem(listControlItemShop.FindIndex(cell => cell.itemConfig.idItem == idGunRecommend));
        dragablePanel.Enabled = !QTutorialManager.isTutorialPlay;
        ctrInfoItemShop.PlayPicEff();
    }

    /// <summary>While a gun is being upgraded the shop stays open.</summary>
    [Message]
    public void HideShop()
    {
        if (ctrInfoItemShop.upgradeeffect.IsPlaying)
            return;
        if (Game.subMapState == SubMapState.MAP_STATE_SHOP)
            Game.subMapState = SubMapState.MAP_STATE_NONE;
        Screens.HideHide(SceneObject);
    }

    /// <summary>Reads the record again for everything on show.</summary>
    public void RefreshAllItem()
    {
        foreach (var cell in listControlItemShop)
            cell.Refresh();
        ctrInfoItemShop.Refresh();
        overHeatUIControl.ForceRefreshView();
    }

    public void CatchUp()
    {
        RefreshAllItem();
        if (goSkin.SceneObject.ActiveSelf)
            goSkin.OpenAgain();
    }

    public void RefreshAllItem(float delay) => StartRoutine(RefreshLater(delay));

    IEnumerator<Wait> RefreshLater(float delay)
    {
        yield return Wait.Seconds(delay);
        RefreshAllItem();
    }

    public void SetDisplayMainInfo(bool visible)
    {
        mainInfo.SetActive(visible);
        shelf.SetActive(visible);
        ShowWays();
        Touching.RestHere();        // where other buttons lie now
    }

    [Message] public void ShowUpgradeInfo() => goUpgradeInfo.SetActive(true);
    [Message] public void HideUpgradeInfo() => goUpgradeInfo.SetActive(false);

    /// <summary>One step back: out of the skins, then out of the shop.</summary>
    [Message]
    public void OnExitClick()
    {
        if (!goSkin.SceneObject.ActiveSelf)
        {
            HideShop();
            return;
        }
        ctrInfoItemShop.OnCloseSkinClick();
        if (needToCloseShop)
            HideShop();
    }
}
