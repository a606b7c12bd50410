using Morvane.Engine;

namespace QProject;

/// <summary>The window about an event's gloves. It also says whether the player already owns them.</summary>
public sealed class GuiHandSkinInfo : Component
{
    public Tag txtTitle;
    public Label txtDes1, txtDes2, txtGunInfo;
    public Sprite iconHand;

    public void Show(bool isHandSkin)
    {
        if (Tables.configHandSkin.GetConfigByName(EventStatics.eventGlove) is not { } glove)
            return;
        SceneObject.SetActive(true);
        iconHand.SpriteName = glove.picName;
        txtTitle.Text = QUtil.GetString(glove.nameID);
        txtDes1.Text = QUtil.GetString(glove.hintID);
        txtDes2.Text = QUtil.GetString(isHandSkin ? TextId.GlovesAreOwned : TextId.GlovesAreMissing);
        txtDes2.Color = isHandSkin ? Palette.Bone : Palette.Blood;
        txtGunInfo.Text = glove.GetDetailString();
    }

    [Message] public void OnBtnOk() => SceneObject.SetActive(false);
}
