using QProject;
using Xunit;

namespace Morvane.Game.Tests;

public class LevelTests : GameTest
{
    [Fact]
    public void A_new_player_starts_with_two_guns_and_some_cash()
    {
        Assert.Equal((1, 12500, 0, 4, 4), (Game.level, Game.gameMoney, Game.payMoney, Game.grenadesCount, Game.aidKitCount));
        Assert.Equal([0, 1], Record.equipedItems.Keys.Order());
        Assert.All(Record.equipedItems.Values, gun => Assert.Equal((0, 90), (Record.inventory[gun], Record.ammoInventory[gun])));
        Assert.Equal([1, 1, 1], Record.numOfFreeSpin!);
        Assert.Equal(8, Record.inventoryBoostItem.Count);
        Assert.NotEmpty(Record.udid!);
    }

    [Fact]
    public void Level_five_brings_armour_and_free_challenges_once()
    {
        int changes = 0;
        Game.LevelChange += () => changes++;
        Game.isReadyToHandleChallengeMode = true;

        Game.level = 5;
        Game.level = 5;

        var (id, armor) = Assert.Single(Record.armor);
        var row = ConfigManager.instance.configPlayerArmor.GetConfigPlayerRecordByID(id)!;
        Assert.Equal((id, 1, row.GetTotalArmor(1)), (Record.curArmor, armor.level, armor.durability));
        Assert.Equal((3, 2), (Record.challengeMode_playableCounter, changes));
    }

    [Fact]
    public void While_the_game_starts_a_level_is_only_stored()
    {
        Game.gameCurState = GameState.GAME_STATE_SPLASH;
        Game.LevelChange += () => Assert.Fail("the event must not be raised");
        Game.level = 5;
        Assert.Equal(5, Record.level);
        Assert.Empty(Record.armor);
    }

    [Fact]
    public void New_guns_are_announced_unless_the_player_owns_them()
    {
        var guns = ConfigManager.instance.configItem.GetAllConfig().Where(gun => gun.levelUnlock > 1).ToList();
        Record.inventory[guns[0].idItem] = 0;
        Game.level = guns[0].levelUnlock;
        Game.level = guns[1].levelUnlock;
        Assert.Equal([guns[1].idItem], UnlockItemUI.listIDGun);
    }
}
