namespace QProject;

/// <summary>What somebody holds who is dropped into a battle: a beginner's gun would lose the later ones.</summary>
public sealed partial class GameDriver
{
    /// <summary>Until then the guns that everybody begins with will do.</summary>
    const int FirstAdvice = 5;

    /// <summary>Enough for the longest battle.</summary>
    internal const int Ammunition = 2000;

    /// <summary>Takes the gun that the battle recommends, unless the player has one as good, and ammunition for whichever it is.</summary>
    static void TakeRecommendedGun(QSystem game)
    {
        var (guns, slots) = (game.userData.inventory, game.userData.equipedItems);
        if (game.GetMainMissionBattleConfigById(FastPlay.missionID) is { suggestGun: not 0, battleInfoID: >= FirstAdvice } battle
            && guns.GetValueOrDefault(battle.suggestGun, -1) < battle.suggestGunLevel)
        {
            guns[battle.suggestGun] = battle.suggestGunLevel;
            slots[DataPlayerDefault.Default_SlotEqui1] = battle.suggestGun;
        }
        game.AddBulletGun(slots[DataPlayerDefault.Default_SlotEqui1], Ammunition);
    }
}
