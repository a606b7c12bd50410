using Morvane.Engine;

namespace QProject;

// The dialog that puts a new gun into a slot if both are taken. The gun "in hand" is the one without a slot: first the new
// one, then the one that it has replaced.
public sealed partial class ControlShop
{
    public SceneObject obDialogEquip;
    public ControlItemEquiped controlItemEquiped1, controlItemEquiped2;
    /// <summary>Enabled once the new gun is in a slot.</summary>
    public TagButton btnSlotsDone;

    /// <summary>Tells what happens to the gun in hand.</summary>
    public Label lbInHand;

    int newGun;

    /// <summary>Opens the dialog for a new gun.</summary>
    public void EquipItem(int itemID)
    {
        newGun = itemID;
        controlItemEquiped1.SetGunInHand(itemID);
        obDialogEquip.SetActive(true);
        EquipItemRefresh();
    }

    public void EquipItemRefresh()
    {
        controlItemEquiped1.Refresh();
        controlItemEquiped2.Refresh();
        RefreshAllItem();
    }

    /// <summary>Called when a click has swapped the gun of a slot with the one in hand.</summary>
    public void OnGunInHandChanged(int gunInHand)
    {
        bool isPlaced = gunInHand != newGun;
        btnSlotsDone.GetComponent<Button>()!.Enabled = isPlaced;
        lbInHand.TextId = isPlaced ? TextId.GunIsReplaced : TextId.ChooseGunToReplace;
    }

    /// <summary>Closes the dialog without changing the slots.</summary>
    [Message]
    public void CloseSlots()
    {
        controlItemEquiped1.curIDNeedEquip = controlItemEquiped2.curIDNeedEquip = 0;
        obDialogEquip.SetActive(false);
    }

    /// <summary>Equips the guns that the slots show.</summary>
    [Message]
    public void OnOKDialogEqui()
    {
        controlItemEquiped1.OnOkEquip();
        controlItemEquiped2.OnOkEquip();
        obDialogEquip.SetActive(false);
        RefreshAllItem();
    }
}
