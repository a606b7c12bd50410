namespace QProject;

public sealed partial class SkinData
{
    /// <summary>The player's pieces of a skin, as far as it takes them: the last battle for it may bring more.</summary>
    public static int PiecesOf(WeaponSkinRecord skin) =>
        Math.Min(Game.GetCurrentSkinPiece(skin.picName, skin.index), skin.numOfPart);

    /// <summary>Whether the player may put a skin on: the gun's own look always, others once all their pieces are there.</summary>
    public bool IsEnable(int skinIndex) =>
        skinIndex > 0 && Tables.configItem.GetConfigByID(GunID) is { } gun
            && Tables.configItemSkin.GetSkinRecords(gun.picName).TryGetValue(skinIndex, out var skin)
            && PartInfo.TryGetValue(skinIndex, out int pieces)
                ? pieces >= skin.numOfPart
                : skinIndex == 0;
}
