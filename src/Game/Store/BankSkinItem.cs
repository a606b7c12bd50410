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

    public void Init(string picname, BankSkinUI ui)
    {
        (this.picname, bankskinui) = (picname, ui);
        gunicon.SpriteName = picname;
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
