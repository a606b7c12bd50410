using Morvane.Engine;

namespace QProject;

/// <summary>A view with the details of a pair of gloves.</summary>
public sealed class ItemGloveDetail : Component
{
    public Label glovename, Hint, Detail;
    public Sprite pic;

    public void SetData(HandSkinRecord glove)
    {
        SceneObject.SetActive(true);
        glovename.Text = QUtil.GetString(glove.nameID);
        pic.SpriteName = glove.picName;
        Hint.Text = SkinHint.GetText(glove);
        Detail.Text = glove.GetDetailString();
    }

    [Message] public void Hide() => SceneObject.SetActive(false);
}
