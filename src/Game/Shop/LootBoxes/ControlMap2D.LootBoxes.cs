using Morvane.Engine;

namespace QProject;

// The row of crates on the map.
public sealed partial class ControlMap2D
{
    public UILootBox[] lootboxs = [];
    public UILootBoxDetail? lootboxdetail;

    /// <summary>Shows the player's crates in their slots.</summary>
    public void UpdateLootBoxSlot()
    {
        lootboxdetail.OrNull()?.Hide();
        for (int index = 0; index < lootboxs.Length; index++)
            lootboxs[index].SetLootBox(Record.lootboxs.ElementAtOrDefault(index));
    }

    public void MakeAllLootBoxBlack(bool isBlack)
    {
        foreach (var slot in lootboxs)
            slot.Black.SetActive(isBlack);
    }
}
