namespace QProject;

public static partial class QUtil
{
    /// <summary>The player's upgrade level of a gun.</summary>
    public static int GetLevelItem(int idItem) =>
        Record.inventory.GetValueOrDefault(idItem, DataPlayerDefault.Default_LevelGun);
}
