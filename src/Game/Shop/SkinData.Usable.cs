namespace QProject;

public sealed partial class SkinData
{
    /// <summary>Whether the player may put a skin on: the gun's own look always, others once all their pieces are there.</summary>
    public bool IsEnable(int skinIndex) =>
        skinIndex > 0 && Tables.configItem.GetConfigByID(GunID) is { } gun
            && Tables.configItemSkin.GetSkinRecords(gun.picName).TryGetValue(skinIndex, out var skin)
            && PartInfo.TryGetValue(skinIndex, out int pieces)
                ? pieces >= skin.numOfPart
                : skinIndex == 0;
}
