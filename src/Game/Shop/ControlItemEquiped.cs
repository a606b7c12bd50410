using Morvane.Engine;

namespace QProject;

/// <summary>
/// A slot in the dialog that replaces an equipped gun. A click swaps its gun with the one in hand. The
/// old gun can then go into the other slot.
/// </summary>
public sealed partial class ControlItemEquiped : Component
{
    public Sprite pic, picInHand;
    public Label name;

    /// <summary>Key of the slot in the record's equipped guns.</summary>
    public int indexEquip;

    /// <summary>The other slot of the dialog.</summary>
    public ControlItemEquiped controlItemEquiped;

    /// <summary>The gun in the slot, and the gun in hand; 0 for none.</summary>
    [Runtime] public int curItemID, curIDNeedEquip;

    public void Refresh()
    {
        if (Record.equipedItems.TryGetValue(indexEquip, out int gun))
            SetPic(curItemID = gun);
    }

    void SetPic(int id)
    {
        pic.SpriteName = GunSkinManager.instance.GetSpriteName(id, -1);
        name.Text = QUtil.GetString(GunSkinManager.instance.GetNameID(id, -1));
    }

    [Message]
    public void OnSlotClick()
    {
        if (curIDNeedEquip == 0)
            return;
        int previous = curItemID;
        SetPic(curItemID = curIDNeedEquip);
        SetGunInHand(previous);
        PointerEvents.IgnoreDoubleClick();        // the second half of a double click would swap the guns back
    }

    /// <summary>Sets the gun in hand, for both slots.</summary>
    public void SetGunInHand(int gun)
    {
        curIDNeedEquip = controlItemEquiped.curIDNeedEquip = gun;
        picInHand.SpriteName = GunSkinManager.instance.GetSpriteName(gun, -1);
        Screens.controlShop.OnGunInHandChanged(gun);
    }

    public void OnOkEquip()
    {
        Game.EquipedItems(indexEquip, curItemID);
        curIDNeedEquip = 0;
    }
}
