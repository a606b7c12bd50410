using Morvane.Engine;

namespace QProject;

public sealed partial class GunTrainManager
{
    /// <summary>The gun that is lent with a skin, and the one that it wore before.</summary>
    public string curguntrial = "";
    public int curskinid;

    void LendSkin()
    {
        if (ConfigManager.instance.configGunTrainBattle.GetConfigByID(Record.MissionTrialId) is not { } battle
            || ConfigManager.instance.configItem.GetConfigByID(battle.suggestGun) is not { } gun)
            return;
        Game.trackingManager.OrNull()?.LogFBEnterGuntrialBattle(Record.MissionTrialId, gun.picName);
        if (Record.GunTrialSkin <= 0 || gun.idItem != TrialGunIDOnStarterPack || !Record.gunSkinData.TryGetValue(gun.picName, out var skins))
            return;
        (curguntrial, curskinid) = (gun.picName, skins.CurrentIndex);
        skins.CurrentIndex = Record.GunTrialSkin;
    }

    /// <summary>The lent skin has been put on: the record shows the player's own again.</summary>
    public void ReStoreUsedSkin()
    {
        if (Record.GunTrialSkin >= 1 && Record.gunSkinData.TryGetValue(curguntrial, out var skins))
            skins.CurrentIndex = curskinid;
    }
}
