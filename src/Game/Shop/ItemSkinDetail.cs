using Morvane.Engine;

namespace QProject;

/// <summary>The details of a skin: its bonuses, and how to get it.</summary>
public sealed partial class ItemSkinDetail : Component
{
    /// <summary>In units: height of the picture, gap after each text, and height of the buttons.</summary>
    const float ImageHeight = 190, Gap = 14, ButtonsHeight = 86;

    public Slab box;
    public Tag Title;
    public Sprite GunPic;
    public Label Hint, Detail;
    public TagButton BtnUse;

    /// <summary>Opens the place where the skin can be obtained. Null in screens that only announce skins.</summary>
    public TagButton? BtnGo;

    [Runtime] public ItemConfig ItemConfig;
    [Runtime] public WeaponSkinRecord? SkinRecord;

    int SkinIndex => SkinRecord?.index ?? 0;

    /// <param name="viewOnly">Whether to hide the buttons, in screens that only announce the skin.</param>
    public void SetData(ItemConfig itemConfig, WeaponSkinRecord? skinRecord, bool viewOnly)
    {
        (ItemConfig, SkinRecord) = (itemConfig, skinRecord);
        SceneObject.SetActive(true);
        Title.Text = QUtil.GetString(skinRecord?.nameID ?? itemConfig.idName);
        GunPic.SpriteName = SkinIndex == 0 ? itemConfig.picName : $"{itemConfig.picName}_{SkinIndex}";
        Hint.Text = skinRecord == null ? "" : SkinHint.GetText(skinRecord);
        Detail.Text = skinRecord == null ? "" : GunSkinManager.instance.GetSkinDetail(skinRecord.picName, SkinIndex);
        box.Height = ImageHeight + GetHeight(Hint) + GetHeight(Detail) + ButtonsHeight;
        bool isUsable = IsOwned(itemConfig, SkinIndex);
        BtnUse.SceneObject.SetActive(isUsable && !viewOnly);
        BtnUse.GetComponent<Button>()!.Enabled = Game.SkinInUse(itemConfig.picName) != SkinIndex;
        BtnGo.OrNull()?.SceneObject.SetActive(!isUsable && !viewOnly && GetSourceAction(SkinRecord) != null);
    }

    /// <summary>Whether the player has the skin, or, for the default look, the gun.</summary>
    internal static bool IsOwned(ItemConfig gun, int skin) =>
        skin == 0 ? Game.CheckHaveGun(gun.idItem) : Game.HasSkin(gun.picName, skin);

    static float GetHeight(Label text) => text.Text == "" ? 0 : text.Height + Gap;

    [Message]
    public void BtnUseClick()
    {
        var shop = Screens.controlShop;
        BtnCloseClick();
        shop.goSkin.EquipSkin(SkinIndex);
        shop.ctrInfoItemShop.OnCloseSkinClick();
        shop.ctrInfoItemShop.PlayPicEff();
    }

    [Message]
    public void BtnGoClick()
    {
        if (GetSourceAction(SkinRecord) is not { } openSource)
            return;
        BtnCloseClick();
        openSource();
    }

    [Message] public void BtnCloseClick() => SceneObject.SetActive(false);
}
