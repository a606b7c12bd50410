using Morvane.Engine;

namespace QProject;

/// <summary>A gun whose skins the store sells.</summary>
public sealed class BankSkinItem : Component
{
    public Sprite gunicon;

    /// <summary>Marks the selected gun.</summary>
    public SceneObject select;

    [Runtime] public string picname = "";

    BankSkinUI bankskinui;

    public void Init(string picName, BankSkinUI ui)
    {
        (this.picname, bankskinui) = (picName, ui);
        gunicon.SpriteName = picName;
        select.SetActive(false);
    }

    public void SetSeclect(bool isSelect) => select.SetActive(isSelect);

    [Message]
    void OnItemClick()
    {
        if (!select.ActiveSelf)
            bankskinui.ChangeGunSelect(this);
    }
}
