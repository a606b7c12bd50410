using QProject;

namespace Morvane.Monkey;

/// <summary>Creates an advanced player: far in the campaign, with every gun and with money to spend.</summary>
static class AdvancedPlayer
{
    const int Rank = 60, Missions = 150, Cash = 40_000_000, Gold = 50_000, Supplies = 200, GunLevel = 5, Bullets = 2000;

    public static void Create(QSystem game)
    {
        var record = game.userData;
        game.isShowFirstPlay = false;
        record.tutorialStep = Tables.configTutorial.GetEndTuto();
        (game.levelQuestMission, record.curIndexMission) = (Rank, Missions);
        (record.gameMoney, record.payMoney, record.grenadesCount, record.aidKitCount) = (Cash, Gold, Supplies, Supplies);
        foreach (var gun in Tables.configItem.GetAllConfig())
        {
            record.inventory.TryAdd(gun.idItem, GunLevel);
            game.AddBulletGun(gun.idItem, Bullets);
        }
        game.AddArmor();
    }
}
