using Morvane.Engine;

namespace QProject;

// The progress of the crossbow, which is built and upgraded with pieces from all mini games.
public sealed partial class EventGunTrial
{
    const int GUNID_CROSSBOW_HARDCODE = (int)GunInfos.GUNID.Crossbow_001;

    public ProgressBar processPiece;
    public Label lbPiece, lbLevelUpgrade;

    void UpdateProcessPiece()
    {
        string gun = Tables.configItem.GetPicNameFromID(GUNID_CROSSBOW_HARDCODE)!;
        int pieces = Game.GetCurrentSkinPiece(gun, 0);
        int nextLevel = Record.inventory.TryGetValue(GUNID_CROSSBOW_HARDCODE, out int level) ? level + 1 : 0;
        int needed = (nextLevel > 0
            ? Tables.configUpgradeItem.GetConfigByIdLevel(GUNID_CROSSBOW_HARDCODE, nextLevel)?.price
            : Tables.configItemSkin.GetSkinRecord(gun, 0)?.numOfPart) ?? 0;
        lbPiece.Text = $"{SavedText.Format(pieces)}/{SavedText.Format(needed)}";
        lbLevelUpgrade.Text = nextLevel > 0 ? $"{QUtil.GetString(TextId.Level)} {SavedText.Format(nextLevel)}" : QUtil.GetString(TextId.CrossbowNotBuilt);
        processPiece.Value = needed > 0 ? (float)pieces / needed : 1;
    }

    [Message] public void GoShopUpgrade() => Screens.controlShop.ShowShop(GUNID_CROSSBOW_HARDCODE);
}
