using Morvane.Engine;

namespace QProject;

/// <summary>Both slots are taken: a dialog lets the player put the new gun into one of them.</summary>
public sealed partial class ControlShop
{
    public SceneObject obDialogEquip;
    public ControlItemEquiped controlItemEquiped1, controlItemEquiped2;
    /// <summary>Can be clicked once the new gun lies in a slot.</summary>
    public TagButton btnSlotsDone;

    /// <summary>What the gun in hand is there for.</summary>
    public Label lbInHand;

    int newGun;

    /// <summary>Opens the dialog with a gun in hand.</summary>
    public void EquipItem(int itemID)
    {
        newGun = itemID;
        controlItemEquiped1.Take(itemID);
        obDialogEquip.SetActive(true);
        EquipItemRefresh();
    }

    public void EquipItemRefresh()
    {
        controlItemEquiped1.Refresh();
        controlItemEquiped2.Refresh();
        RefreshAllItem();
    }

    public void OnHandChanged(int gunInHand)
    {
        bool isPlaced = gunInHand != newGun;
        btnSlotsDone.GetComponent<Button>()!.Enabled = isPlaced;
        lbInHand.TextId = isPlaced ? TextId.GunLaidAside : TextId.ChooseWhatItReplaces;
    }

    /// <summary>Leaves both slots as they were.</summary>
    [Message]
    public void CloseSlots()
    {
        controlItemEquiped1.curIDNeedEquip = controlItemEquiped2.curIDNeedEquip = 0;
        obDialogEquip.SetActive(false);
    }

    /// <summary>Takes over what the slots show.</summary>
    [Message]
    public void OnOKDialogEqui()
    {
        controlItemEquiped1.OnOkEquip();
        controlItemEquiped2.OnOkEquip();
        obDialogEquip.SetActive(false);
        RefreshAllItem();
    }
}
