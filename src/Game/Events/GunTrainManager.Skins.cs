using Morvane.Engine;

namespace QProject;

public sealed partial class GunTrainManager
{
    /// <summary>The skins of the gun that is lent with one, until it has been put on.</summary>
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

    /// <summary>The lent skin has been put on: the record shows the player's own again.</summary>
    public void ReStoreUsedSkin()
    {
        lent?.BattleIndex = null;
        lent = null;
    }
}
