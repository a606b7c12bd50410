namespace QProject;

/// <summary>A prize of the gift machine.</summary>
public sealed class ConfigTGItemData
{
    [Unique] public byte idItem;

    /// <summary>The reel, from 0. Its prizes are in the order of the rows.</summary>
    public byte spinPanelID;
    public string iconName;
    public int amount;
    public byte colorID;

    /// <summary>What it gives, such as AddGameMoney.</summary>
    public string giftType;
    public short giftTypeId;

    /// <summary>Chances in percent, on the first free spin and on later ones.</summary>
    public float freeSpinRate0, freeSpinRate1;

    /// <summary>Chances in percent, on the first spin that is paid in gold and on later ones.</summary>
    public float goldSpinRate0, goldSpinRate1;
}
