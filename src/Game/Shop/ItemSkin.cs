using Morvane.Engine;

namespace QProject;

/// <summary>
/// The card of a skin, or of the gun's default look. A click selects it, and a click on the selected card shows its details.
/// </summary>
public sealed class ItemSkin : Component
{
    const float LockedLight = 0.7f;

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
        Image.Color = isUsable ? Color.White : new Color(LockedLight, LockedLight, LockedLight);
        state.Text = QUtil.GetString(isInUse ? TextId.SkinInUse : isUsable ? TextId.Owned : TextId.Locked);
        state.Color = isInUse ? Ink.HiVis : Ink.Fog;
    }

    [Message]
    public void OnOpenSkinDetailClick()
    {
        var shelf = GetComponentInParent<ControlItemSkin>()!;
        int index = shelf.SkinList.IndexOf(SkinRecord);
        if (index != shelf.CurrentShopIndex)
            shelf.SetSkinInfo(index);
        else
            Screens.controlShop.goSkinDetail.SetData(ItemConfig, SkinRecord, false);
    }
}
