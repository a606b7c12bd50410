using Morvane.Engine;

namespace QProject;

/// <summary>What somebody holds who is dropped into a battle: a beginner's gun would lose the later ones.</summary>
public sealed partial class GameDriver
{
    /// <summary>Enough for the longest battle.</summary>
    const int Ammunition = 2000;

    /// <summary>Takes the gun that the battle recommends, unless the player has one as good.</summary>
    static void TakeRecommendedGun(QSystem game)
    {
        if (game.GetConfigByID(game.GetCurMissionSelect().battleInfoID, MissionType.None) is not { suggestGun: not 0 } battle
            || game.userData.inventory.GetValueOrDefault(battle.suggestGun, -1) >= battle.suggestGunLevel)
            return;
        game.userData.inventory[battle.suggestGun] = battle.suggestGunLevel;
        game.userData.equipedItems[DataPlayerDefault.Default_SlotEqui1] = battle.suggestGun;
        game.AddBulletGun(battle.suggestGun, Ammunition);
    }
}
