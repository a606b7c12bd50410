using Morvane.Engine;

namespace QProject;

/// <summary>
/// The weapon shop. Shows one large gun with its stats and prices, and a list of all guns below. The skins
/// of a gun replace its stats and the list.
/// </summary>
public sealed partial class ControlShop : Component, IRefreshable
{
    public ControlInfoItemShop ctrInfoItemShop;

    /// <summary>Stats with prices, and the list. The skins replace both.</summary>
    public SceneObject mainInfo, shelf;
    public ControlItemSkin goSkin;
    public ItemSkinDetail goSkinDetail;
    public SceneObject goUpgradeInfo;
    public OverHeatUIControl overHeatUIControl;

    /// <summary>Whether leaving the skins also closes the shop, because the player came from the equipment screen.</summary>
    [Runtime] public bool needToCloseShop;

    bool wasOpened;

    /// <summary>Called once, when the screen is created.</summary>
    public void Init()
    {
        InitShopAllItem();
        SceneObject.SetActiveWithChildren(false);
    }

    /// <summary>Opens the shop with the gun that was selected last, or at first with the gun in the first slot.</summary>
    public void ShowShop() => ShowShop(wasOpened ? ctrItmShopLastClick?.itemConfig?.idItem ?? -1
        : Record.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1, -1));

    /// <summary>Opens the shop with a gun selected. A gun that is not sold here does not change the selection.</summary>
    public void ShowShop(int idGunRecommend)
    {
        wasOpened = true;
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

    /// <summary>Closes the shop, but not while a gun is being upgraded.</summary>
    [Message]
    public void HideShop()
    {
        if (ctrInfoItemShop.upgradeeffect.IsPlaying)
            return;
        if (Game.subMapState == SubMapState.MAP_STATE_SHOP)
            Game.subMapState = SubMapState.MAP_STATE_NONE;
        Screens.HideHide(SceneObject);
    }

    /// <summary>Updates everything on the screen from the record.</summary>
    public void RefreshAllItem()
    {
        foreach (var cell in listControlItemShop)
            cell.Refresh();
        ctrInfoItemShop.Refresh();
        overHeatUIControl.ForceRefreshView();
    }

    public void RefreshContents()
    {
        RefreshAllItem();
        if (goSkin.SceneObject.ActiveSelf)
            goSkin.Reopen();
    }

    public void RefreshAllItem(float delay) => StartRoutine(RefreshAfterDelay(delay));

    IEnumerator<Wait> RefreshAfterDelay(float delay)
    {
        yield return Wait.Seconds(delay);
        RefreshAllItem();
    }

    public void SetDisplayMainInfo(bool visible)
    {
        mainInfo.SetActive(visible);
        shelf.SetActive(visible);
        UpdateArrows();
        PointerEvents.IgnoreDoubleClick();        // other buttons are under the pointer now
    }

    [Message] public void ShowUpgradeInfo() => goUpgradeInfo.SetActive(true);
    [Message] public void HideUpgradeInfo() => goUpgradeInfo.SetActive(false);

    /// <summary>Goes one step back: out of the skins, then out of the shop.</summary>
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
