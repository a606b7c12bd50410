using Morvane.Engine;

namespace QProject;

/// <summary>
/// The card of a skin, or of the gun's default look. A click selects it, and a click on the selected card shows its details.
/// </summary>
public sealed class ItemSkin : Component
{
    const float LockedBrightness = 0.7f;

    public Label Name_, state;
    public Sprite Image;
    public SceneObject Lock;

    [Runtime] public ItemConfig ItemConfig;
    [Runtime] public WeaponSkinRecord? SkinRecord;
    [Runtime] public int SkinIndex;

    public void SetData(ItemConfig itemConfig, WeaponSkinRecord? skinRecord)
    {
        (ItemConfig, SkinRecord, SkinIndex) = (itemConfig, skinRecord, skinRecord?.index ?? 0);
        Name_.Text = QUtil.GetString(skinRecord?.nameID ?? itemConfig.idName);
        Image.SpriteName = SkinIndex == 0 ? itemConfig.picName : $"{itemConfig.picName}_{SkinIndex}";
        Refresh();
    }

    public void Refresh()
    {
        bool isUsable = ItemSkinDetail.IsOwned(ItemConfig, SkinIndex), isInUse = isUsable && Game.SkinInUse(ItemConfig.picName) == SkinIndex;
        Lock.SetActive(!isUsable);
        Image.Color = isUsable ? Color.White : new Color(LockedBrightness, LockedBrightness, LockedBrightness);
        state.Text = QUtil.GetString(isInUse ? TextId.SkinInUse : isUsable ? TextId.Owned : TextId.Locked);
        state.Color = isInUse ? Palette.HiVis : Palette.Fog;
    }

    [Message]
    public void OnOpenSkinDetailClick()
    {
        var skins = GetComponentInParent<ControlItemSkin>()!;
        int index = skins.SkinList.IndexOf(SkinRecord);
        if (index != skins.CurrentShopIndex)
            skins.SetSkinInfo(index);
        else
            Screens.controlShop.goSkinDetail.SetData(ItemConfig, SkinRecord, viewOnly: false);
    }
}
