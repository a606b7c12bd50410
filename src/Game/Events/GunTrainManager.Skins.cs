using Morvane.Engine;

namespace QProject;

public sealed partial class GunTrainManager
{
    /// <summary>Skins of the gun that is lent with a skin; null once the skin has been applied to the gun.</summary>
    SkinData? lentSkins;

    internal void LendSkin()
    {
        if (Tables.configGunTrainBattle.GetConfigByID(Record.MissionTrialId) is not { } battle
            || Tables.configItem.GetConfigByID(battle.suggestGun) is not { } gun)
            return;
        Game.trackingManager.OrNull()?.LogFBEnterGuntrialBattle(Record.MissionTrialId, gun.picName);
        if (Record.GunTrialSkin > 0 && gun.idItem == TrialGunIDOnStarterPack && Record.gunSkinData.TryGetValue(gun.picName, out lentSkins))
            lentSkins.BattleIndex = Record.GunTrialSkin;
    }

    /// <summary>Called when the lent skin has been applied to the gun. Restores the player's own skin in the record.</summary>
    public void ReStoreUsedSkin()
    {
        lentSkins?.BattleIndex = null;
        lentSkins = null;
    }
}
