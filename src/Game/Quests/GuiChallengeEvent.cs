using Morvane.Engine;

namespace QProject;

/// <summary>
/// The challenges screen: the player chooses a skin, then a difficulty. After the battle the screen shows the result. The
/// other files of this class contain the list of skins and the page of one challenge.
/// </summary>
public sealed partial class GuiChallengeEvent : Component, IRefreshable
{
    /// <summary>The three pages of the screen, one of which is visible.</summary>
    public SceneObject Screen_UnlockInfo, Screen_SelectSkin, Screen_SelectDifficulty;
    public Label UnlockInfo1, UnlockInfo2;

    /// <summary>Shows the skin pieces that were won.</summary>
    public GuiChallengePopupEvent GetPiecePopup;

    /// <summary>For developers.</summary>
    public GuiChallengeCheatPiecePopup cheatpiecepopup;

    public void Show()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_NONE)
            Game.subMapState = SubMapState.MAP_STATE_CHALLENGE;
        Screens.ShowShow(SceneObject);
        GetPiecePopup.SceneObject.SetActive(false);
        cheatpiecepopup.SceneObject.SetActive(false);
        if (Game.CM_IsActive)
        {
            Update_Screen_Skin();
            FocusSelectMission();
        }
        else
        {
            Init_Screen_Unlock();
        }
        ShowResult();
    }

    public void RefreshContents()
    {
        if (Screen_SelectSkin.ActiveSelf)
            Update_Screen_Skin();
    }

    void Init_Screen_Unlock()
    {
        ShowView(Screen_UnlockInfo);
        UnlockInfo1.Text = QUtil.ParseString(TextId.UnlocksAtRank, QDefine.LEVEL_UNLOCK_CHALLENGE_MODE);
        UnlockInfo2.TextId = TextId.HowToReachRank;
    }

    void ShowView(SceneObject view)
    {
        foreach (var other in (ReadOnlySpan<SceneObject>)[Screen_UnlockInfo, Screen_SelectSkin, Screen_SelectDifficulty])
            other.SetActive(other == view);
    }

    /// <summary>Shows the result of a challenge, only once. After a win, closing the pop-up resets the selected skin.</summary>
    void ShowResult()
    {
        if (Game.currentSkinRecord is not { } skin)
            return;
        if (Game.IsWin)
        {
            GetPiecePopup.ShowPopup();
            return;
        }
        Game.currentSkinRecord = null;
        OfferShop(TextId.ChallengeLost, TextId.GunShop, skin);
    }

    /// <summary>Shows why the challenge was lost or cannot start, and offers to open the shop.</summary>
    /// <param name="question">Id of the text.</param>
    /// <param name="yes">Id of the text on the button that opens the shop.</param>
    static void OfferShop(int question, int yes, WeaponSkinRecord skin) => QMessageBox.instance.ShowCustom(QMessageType.Question,
        QUtil.GetString(TextId.ChallengeWarning), QUtil.GetString(question), () => OpenShop(skin), QMessageBox.instance.Hide,
        QUtil.GetString(yes), QUtil.GetString(TextId.Cancel));

    static void OpenShop(WeaponSkinRecord skin)
    {
        Screens.controlShop.ShowShop(GunOf(skin)?.idItem ?? -1);
        QMessageBox.instance.Hide();
    }

    internal static ItemConfig? GunOf(WeaponSkinRecord skin) => Tables.configItem.GetConfigByName(skin.picName);

    /// <summary>Opens the shop with the skins of the gun, and selects this one.</summary>
    internal static void OpenSkins(WeaponSkinRecord skin)
    {
        var shop = Screens.controlShop;
        shop.ShowShop(GunOf(skin)?.idItem ?? -1);
        shop.goSkin.SetForceDisplaySkinIndex(skin.index);
        shop.ctrInfoItemShop.OnOpenSkinClick();
    }

    /// <summary>Goes back to the list of skins, or closes the screen.</summary>
    [Message]
    public void OnBtnExitClick()
    {
        if (Screen_SelectDifficulty.ActiveSelf)
            ShowView(Screen_SelectSkin);
        else
            Hide();
    }

    void Hide()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_CHALLENGE)
            Game.subMapState = SubMapState.MAP_STATE_NONE;
        Screens.HideHide(SceneObject);
    }
}
