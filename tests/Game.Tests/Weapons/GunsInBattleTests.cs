using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Weapons;

public class GunsInBattleTests : PlayTest
{
    /// <summary>One gun of each type, in a real battle with its cut scene, scenery and zombies.</summary>
    [Theory]
    [InlineData(GunInfos.GUNID.XM1014)]
    [InlineData(GunInfos.GUNID.AC12)]
    [InlineData(GunInfos.GUNID.Minigun)]
    [InlineData(GunInfos.GUNID.MGL)]
    [InlineData(GunInfos.GUNID.Laser)]
    [InlineData(GunInfos.GUNID.SoundBreaker)]
    [InlineData(GunInfos.GUNID.FlameThrower)]
    [InlineData(GunInfos.GUNID.Sniper_AWM)]
    [InlineData(GunInfos.GUNID.Crossbow_001)]
    public void The_first_battle_can_be_won_with_each_type_of_gun(GunInfos.GUNID gun)
    {
        bool isWon = false;
        int shots = 0, hits = 0;
        Play(6000, _ =>
        {
            var game = QSystem.instance;
            if (game.gameCurState < GameState.GAME_STATE_ACTION_PHRASE)
                Equip(game.userData, (int)gun);
            if (!game.isGameEnded)
                return;
            isWon = game.IsWin;
            (shots, hits) = (Gameplay.instance.numberOfShootedAmmo, Gameplay.instance.numberOfShootedAmmoOnZombie);
            Host.Current!.Quit();
        }, options: new GameOptions { Mission = 1, Auto = true });
        Assert.True(isWon);
        Assert.InRange(hits, 1, shots);
    }

    /// <summary>The press is reported between two frames, and the next frame shows the flash.</summary>
    [Fact]
    public void The_muzzle_flashes_in_the_frame_after_the_press_of_the_mouse_button()
    {
        int pressFrame = 0, flashFrame = 0;
        Play(3000, frame =>
        {
            var game = QSystem.instance;
            if (!game.isGameStarted)
            {
                if (frame % 3 == 0)
                    SkipBattlePrompts();
            }
            else if (pressFrame == 0 && Input.MouseCaptured && game.player!.gun!.handStatus == TwoHandStatus.Idle)
            {
                pressFrame = frame;
                Input.ReportButton(PointerButton.Left, down: true);
            }
            else if (pressFrame > 0 && game.player!.gun!.effectFire[0]!.IsAlive)
            {
                flashFrame = frame;
                Host.Current!.Quit();
            }
        }, options: new GameOptions { Mission = 1 });
        Assert.True(pressFrame > 0);
        Assert.InRange(flashFrame - pressFrame, 1, 2);
    }

    static void Equip(UserData player, int gun)
    {
        player.equipedItems.Clear();
        player.equipedItems[DataPlayerDefault.Default_SlotEqui1] = gun;
        player.inventory.TryAdd(gun, 0);
        player.ammoInventory[gun] = 5000;
    }
}
