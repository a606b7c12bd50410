using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A skin in the list of challenges.</summary>
public sealed class GuiChallengeSkinItem : Component
{
    const float SkinScale = 0.35f;

    public Sprite Skin;
    public Label SkinName, SkinMission, SkinInfo;

    /// <summary>The gun's name, because guns share the names of their skins.</summary>
    public Label GunName;

    /// <summary>Markers for an owned skin, the selected one, and a locked one.</summary>
    public SceneObject Check, SelectedBorder, goLocked;
    public Tweener lbLockedInfoTween;

    /// <summary>Shown instead of the picture while it is downloading, and if that has failed.</summary>
    public SceneObject Waiting, ErrorObj;
    public SceneObject btnCheatPiece;

    [Runtime] public GuiChallengeEvent? parentHandler;
    [Runtime] public int Index, LevelUnlocked;
    [Runtime] public bool isUnlocked;
    [Runtime] public WeaponSkinRecord SkinRecord = null!;

    string SpriteName => $"{SkinRecord.picName}_{SkinRecord.index}";

    public bool IsOwner => Game.HasSkin(SkinRecord.picName, SkinRecord.index);

    public bool IsDataDownloaded => Atlas.FindContaining(SpriteName) != null;

    public void UpdateInfo(bool isOpen)
    {
        isUnlocked = isOpen;
        ShowSkin();
        SkinName.TextId = SkinRecord.nameID;
        GunName.TextId = GuiChallengeEvent.GunOf(SkinRecord)?.idName ?? 0;
        SkinInfo.Text = $"{SkinData.GetPieces(SkinRecord)}/{SkinRecord.numOfPart}";
        SkinMission.Text = Game.GetChallengeMissionDes(GuiChallengeEvent.GunOf(SkinRecord)?.idItem ?? 0);
        SkinMission.SceneObject.SetActive(isOpen);
        Check.SetActive(IsOwner);
        goLocked.SetActive(!isOpen);
        lbLockedInfoTween.Enabled = false;
        btnCheatPiece.SetActive(Game.isUseCheat);
    }

    void ShowSkin()
    {
        bool isLoaded = QUtil.ShowSprite(Skin, SpriteName, new Vector3(SkinScale));
        ErrorObj.SetActive(false);
        Waiting.SetActive(!isLoaded);
        if (isLoaded)
            return;
        Game.RequestDownloadSkinFromCDN(SpriteName, ShowSkin, _ =>
        {
            Waiting.SetActive(false);
            ErrorObj.SetActive(true);
        }, silentDownload: true);
    }

    [Message]
    public void OnSkinItemClick()
    {
        if (isUnlocked)
            parentHandler.OrNull()?.SetIndex(Index);
        else
            lbLockedInfoTween.Replay();
    }

    [Message]
    public void OnBtnCheatClick() => parentHandler.OrNull()?.cheatpiecepopup.Show(SkinRecord);
}
