using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The reward of a won challenge: pieces of a skin, or the completed skin.</summary>
public sealed class GuiChallengePopupEvent : Component
{
    const float SkinScale = 0.65f, PieceGap = 22;

    public Label Title, Note, Amount, Notice_Num;
    public Sprite Image;
    public Widget PieceIcon;
    public ProgressBar Progress;

    /// <summary>Shown if the skin is complete.</summary>
    public SceneObject Flash, BtnOpenSkin;

    /// <summary>The number of new pieces.</summary>
    public SceneObject Notice;

    /// <summary>Opens it over the map, as a separate window.</summary>
    public void Show()
    {
        if (Game.currentSkinRecord == null)
            return;
        if (Game.subMapState == SubMapState.MAP_STATE_NONE)
            Game.subMapState = SubMapState.MAP_STATE_CHALLENGEPOPUP;
        Screens.ShowShow(SceneObject);
        ShowPopup();
    }

    /// <summary>Opens it over the challenges screen.</summary>
    public void ShowPopup()
    {
        if (Game.currentSkinRecord is not { } skin)
            return;
        SceneObject.SetActiveWithChildren(true);
        int pieces = SkinData.GetPieces(skin);
        bool isComplete = Game.HasSkin(skin.picName, skin.index);
        string name = QUtil.GetString(skin.nameID);
        Title.Text = isComplete ? QUtil.GetString(TextId.Congratulations) : name;
        Note.Text = isComplete ? QUtil.ParseString(TextId.SkinOrGlovesWon, name) : "";
        QUtil.ShowSprite(Image, $"{skin.picName}_{skin.index}", new Vector3(SkinScale));
        Progress.Value = (float)pieces / skin.numOfPart;
        Amount.Text = $"{pieces}/{skin.numOfPart}";
        PieceIcon.Transform.LocalPosition = Amount.Transform.LocalPosition + new Vector3(Amount.Width / 2 + PieceGap, 0, 0);
        Progress.SceneObject.SetActive(!isComplete);
        BtnOpenSkin.SetActive(isComplete);
        Flash.SetActive(isComplete);
        Notice_Num.Text = $"+{ControlResult.gunpiece}";
        foreach (var tween in Notice.GetComponentsInChildren<Tweener>())
            tween.Replay();
    }

    [Message]
    public void OnBtnCloseClick()
    {
        Game.currentSkinRecord = null;
        if (Game.subMapState == SubMapState.MAP_STATE_CHALLENGEPOPUP)
            Game.subMapState = SubMapState.MAP_STATE_NONE;
        if (Screens.curDialogShow == SceneObject)
            Screens.HideHide(SceneObject);
        else
            SceneObject.SetActive(false);
    }

    [Message]
    public void OnBtnOpenSkinClick()
    {
        var skin = Game.currentSkinRecord;
        OnBtnCloseClick();
        if (skin != null)
            GuiChallengeEvent.OpenSkins(skin);
    }
}
