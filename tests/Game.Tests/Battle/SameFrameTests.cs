using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>Tests several actions and events in the same frame, in every order.</summary>
public class SameFrameTests : BattleTest
{
    const int Magazine = 10, Reserve = 50, Grenades = 3;

    readonly MainUIEvent battleScreen;
    readonly Dictionary<string, Action> actions;

    public SameFrameTests()
    {
        var screens = GuiManager.instance;
        screens.mainUIController = CreateController<MainUIController>("Battle/BattleScreen");
        screens.pauseGameUIController = CreateController<PauseGameUIController>("Battle/Pause");
        screens.Show(screens.mainUIController);
        battleScreen = screens.mainUIController.mainUIEvent!;
        actions = new()
        {
            ["pause"] = battleScreen.IGMBtnOnClick,
            ["lose focus"] = () => SetAway(true),
            ["die"] = () => Player.BeHit(5000, ZombieModel.None, null),
            ["win"] = () =>
            {
                Game.IsWin = true;
                Battle.Win();
            },
            ["grenade"] = battleScreen.BtnGrenadesOnClick,
            ["reload"] = battleScreen.ReloadBtnOnClick,
        };
    }

    static void SetAway(bool isAway)
    {
        GameLoop.NotifyFocus(!isAway);
        GameLoop.NotifyPause(isAway);
    }

    static IEnumerable<string[]> GetPermutations(string[] items) => items.Length == 0
        ? [[]]
        : items.SelectMany(first => GetPermutations([.. items.Where(other => other != first)]), (first, others) => (string[])[first, .. others]);

    /// <summary>Restarts a running battle, with a half-empty magazine and idle hands.</summary>
    void RestartBattle()
    {
        SetAway(false);
        foreach (var screen in (GuiController?[])[GuiManager.instance.uiResultControl, GuiManager.instance.reviveUIController])
            if (screen!.guiObject != null)
                screen.DestroyThisUI();
        (Game.isGameEnded, Game.isGameAskRevive) = (false, false);
        Game.gameCurState = Game.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        Game.ResumeGame();
        Game.SlowGame(battleScreen, 1);                    // ends the slow motion of the previous battle
        StartBattle();
        Player.currentPlayerState = PlayerController.ePlayerState.Nomal;
        Player.Init();
        var gun = Player.gun!;
        RunFor(1.5f);
        (gun.curBullet, Record.ammoInventory[gun.gunID], Player.grenadesCount) = (Magazine / 2, Reserve, Grenades);
        Assert.Equal(TwoHandStatus.Idle, gun.handStatus);
    }

    /// <param name="seconds">Seconds for which the battle continues after the pause.</param>
    void ReturnToBattle(float seconds)
    {
        RunFor(0.1f);
        SetAway(false);
        RunFor(0.1f);
        if (Game.gameCurState == GameState.GAME_STATE_IGM)
            GuiManager.instance.pauseGameUIController!.pauseGameUI!.OnResumeClick();
        RunFor(seconds);
    }

    void CheckNothingIsStuck(string order)
    {
        var gun = Player.gun!;
        Assert.True(GameState.GAME_STATE_ACTION_PHRASE == Game.gameCurState && !Game.isGamePaused && Clock.Scale > 0, $"{order}: the battle is still paused");
        Assert.True(gun.curBullet + Game.GetCurBulletGun(gun.gunID) == Magazine / 2 + Reserve,
            $"{order}: {gun.curBullet} + {Game.GetCurBulletGun(gun.gunID)} bullets");
        Assert.True(Player.grenadesCount is Grenades or Grenades - 1, $"{order}: {Player.grenadesCount} grenades");
    }

    [Fact]
    public void Pause_focus_loss_grenade_and_reload_in_one_frame_do_not_block_the_hands()
    {
        foreach (string[] order in GetPermutations(["pause", "lose focus", "grenade", "reload"]))
        {
            RestartBattle();
            foreach (string action in order)
                actions[action]();
            ReturnToBattle(6);
            string description = string.Join(", ", order);
            CheckNothingIsStuck(description);
            Assert.True(Player.gun!.handStatus == TwoHandStatus.Idle, $"{description}: the hands are {Player.gun.handStatus}");
        }
    }

    [Fact]
    public void Dying_and_winning_in_one_frame_gives_one_result()
    {
        foreach (string[] order in GetPermutations(["pause", "lose focus", "die", "win", "grenade", "reload"]))
        {
            RestartBattle();
            foreach (string action in order)
                actions[action]();
            ReturnToBattle(0.2f);
            string description = string.Join(", ", order);
            CheckNothingIsStuck(description);
            Assert.True(Battle.showwingame && !Battle.showlosegame && Game.isGameEnded, $"{description}: the battle has not ended as won");
            Assert.False(Game.isGameAskRevive, $"{description}: the revive dialog is still open");
        }
    }
}
