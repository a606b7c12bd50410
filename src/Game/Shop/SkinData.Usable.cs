namespace QProject;

public sealed partial class SkinData
{
    /// <summary>
    /// Returns the player's pieces of a skin, but not more than it needs. The last battle for it may give more.
    /// </summary>
    public static int GetPieces(WeaponSkinRecord skin) =>
        Math.Min(Game.GetCurrentSkinPiece(skin.picName, skin.index), skin.numOfPart);

    /// <summary>
    /// Whether the player can use a skin. The default look is always available, other
    /// skins once all of their pieces are there.
    /// </summary>
    public bool IsEnable(int skinIndex) =>
        skinIndex > 0 && Tables.configItem.GetConfigByID(GunID) is { } gun
            && Tables.configItemSkin.GetSkinRecords(gun.picName).TryGetValue(skinIndex, out var skin)
            && PartInfo.TryGetValue(skinIndex, out int pieces)
                ? pieces >= skin.numOfPart
                : skinIndex == 0;
}
