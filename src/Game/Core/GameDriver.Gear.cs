namespace QProject;

// The equipment for a battle that is started directly. With a beginner's gun the player would lose the later ones.
public sealed partial class GameDriver
{
    /// <summary>The first battle with a recommended gun. Before that, the starting guns are good enough.</summary>
    const int FirstBattleWithRecommendedGun = 5;

    /// <summary>Enough for the longest battle.</summary>
    internal const int Ammunition = 2000;

    /// <summary>
    /// Equips the gun that the battle recommends, unless the equipped one is at least as strong,
    /// and adds ammunition for the equipped gun.
    /// </summary>
    static void EquipRecommendedGun(QSystem game)
    {
        var (guns, slots) = (game.userData.inventory, game.userData.equipedItems);
        if (game.GetMainMissionBattleConfigById(FastPlay.missionID) is { suggestGun: not 0, battleInfoID: >= FirstBattleWithRecommendedGun } battle)
        {
            bool hasBoss = battle.bossID != 0;
            int equipped = slots[DataPlayerDefault.Default_SlotEqui1];
            if (BattleEquip.GetPower(equipped, QUtil.GetLevelItem(equipped), hasBoss)
                < BattleEquip.GetPower(battle.suggestGun, battle.suggestGunLevel, hasBoss))
            {
                guns[battle.suggestGun] = Math.Max(guns.GetValueOrDefault(battle.suggestGun), battle.suggestGunLevel);
                if (slots.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui2) == battle.suggestGun)
                    game.SwitchItemsEquiped();
                else
                    slots[DataPlayerDefault.Default_SlotEqui1] = battle.suggestGun;
            }
        }
        game.AddBulletGun(slots[DataPlayerDefault.Default_SlotEqui1], Ammunition);
    }
}
