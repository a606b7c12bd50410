namespace QProject;

/// <summary>What somebody holds who is dropped into a battle: a beginner's gun would lose the later ones.</summary>
public sealed partial class GameDriver
{
    /// <summary>Until the first boss the guns that everybody begins with will do.</summary>
    const int FirstBoss = 10;

    /// <summary>Enough for the longest battle.</summary>
    const int Ammunition = 2000;

    /// <summary>Modes other than the campaign number their battles themselves.</summary>
    static void ChooseWithinMode(QSystem game)
    {
        int number = FastPlay.missionID;
        game.curBattleCrossbowTrial1 = game.curBattleCrossbowTrial2 = game.curBattleCrossbowTrial4 = game.curChallengeSelect = number;
        if (game.missiontype == MissionType.Sniper)
            game.userData.CurMissionSniper = number;
        else if (game.missiontype == MissionType.Trial)
            game.userData.MissionTrialId = number;
        else if (game.missiontype == MissionType.Challenge && ConfigManager.instance.configChallengeMode.GetConfigByID(number) is { } challenge)
        {
            game.userData.inventory.TryAdd(challenge.gunid, 0);
            game.AddBulletGun(challenge.gunid, Ammunition);
        }
    }

    /// <summary>Takes the gun that the battle recommends, unless the player has one as good, and ammunition for whichever it is.</summary>
    static void TakeRecommendedGun(QSystem game)
    {
        var (guns, slots) = (game.userData.inventory, game.userData.equipedItems);
        if (game.GetMainMissionBattleConfigById(FastPlay.missionID) is { suggestGun: not 0, battleInfoID: >= FirstBoss } battle
            && guns.GetValueOrDefault(battle.suggestGun, -1) < battle.suggestGunLevel)
        {
            guns[battle.suggestGun] = battle.suggestGunLevel;
            slots[DataPlayerDefault.Default_SlotEqui1] = battle.suggestGun;
        }
        game.AddBulletGun(slots[DataPlayerDefault.Default_SlotEqui1], Ammunition);
    }
}
