using Morvane.Engine;

namespace QProject;

public sealed partial class GunTrainManager
{
    /// <summary>Skins of the gun that is lent with a skin; null once the gun has put it on.</summary>
    SkinData? lent;

    internal void LendSkin()
    {
        if (Tables.configGunTrainBattle.GetConfigByID(Record.MissionTrialId) is not { } battle
            || Tables.configItem.GetConfigByID(battle.suggestGun) is not { } gun)
            return;
        Game.trackingManager.OrNull()?.LogFBEnterGuntrialBattle(Record.MissionTrialId, gun.picName);
        if (Record.GunTrialSkin > 0 && gun.idItem == TrialGunIDOnStarterPack && Record.gunSkinData.TryGetValue(gun.picName, out lent))
            lent.BattleIndex = Record.GunTrialSkin;
    }

    /// <summary>Called when the gun has put on the lent skin. Restores the player's own skin in the record.</summary>
    public void ReStoreUsedSkin()
    {
        lent?.BattleIndex = null;
        lent = null;
    }
}
