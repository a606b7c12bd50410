using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>Tests several actions and events in the same frame, in every order.</summary>
public class SameFrameTests : BattleRun
{
    const int Magazine = 10, Stock = 50, Grenades = 3;

    readonly MainUIEvent shown;
    readonly Dictionary<string, Action> deeds;

    public SameFrameTests()
    {
        var screens = GuiManager.instance;
        screens.mainUIController = Screen<MainUIController>("Battle/BattleScreen");
        screens.pauseGameUIController = Screen<PauseGameUIController>("Battle/Pause");
        screens.Show(screens.mainUIController);
        shown = screens.mainUIController.mainUIEvent!;
        deeds = new()
        {
            ["pause"] = shown.IGMBtnOnClick,
            ["looks away"] = () => TellAway(true),
            ["dies"] = () => Player.BeHit(5000, ZombieModel.None, null),
            ["wins"] = () =>
            {
                Game.IsWin = true;
                Field.Win();
            },
            ["grenade"] = shown.BtnGrenadesOnClick,
            ["reloads"] = shown.ReloadBtnOnClick,
        };
    }

    static void TellAway(bool away)
    {
        GameLoop.NotifyFocus(!away);
        GameLoop.NotifyPause(away);
    }

    static IEnumerable<string[]> Orders(string[] left) => left.Length == 0
        ? [[]]
        : left.SelectMany(first => Orders([.. left.Where(other => other != first)]), (first, rest) => (string[])[first, .. rest]);

    /// <summary>Restarts a running battle, with a half-empty magazine and idle hands.</summary>
    void BeginAnew()
    {
        TellAway(false);
        foreach (var screen in (GuiController?[])[GuiManager.instance.uiResultControl, GuiManager.instance.reviveUIController])
            if (screen!.guiObject != null)
                screen.DestroyThisUI();
        (Game.isGameEnded, Game.isGameAskRevive) = (false, false);
        Game.gameCurState = Game.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        Game.ResumeGame();
        Game.SlowGame(shown, 1);                    // ends the slow motion of the previous battle
        Begin();
        Player.currentPlayerState = PlayerController.ePlayerState.Nomal;
        Player.Init();
        var gun = Player.gun!;
        Pass(1.5f);
        (gun.curBullet, Record.ammoInventory[gun.gunID], Player.grenadesCount) = (Magazine / 2, Stock, Grenades);
        Assert.Equal(TwoHandStatus.Idle, gun.handStatus);
    }

    /// <param name="seconds">Seconds for which the battle continues after the pause.</param>
    void Return(float seconds)
    {
        Pass(0.1f);
        TellAway(false);
        Pass(0.1f);
        if (Game.gameCurState == GameState.GAME_STATE_IGM)
            GuiManager.instance.pauseGameUIController!.pauseGameUI!.OnResumeClick();
        Pass(seconds);
    }

    void CheckNothingIsStuck(string order)
    {
        var gun = Player.gun!;
        Assert.True(GameState.GAME_STATE_ACTION_PHRASE == Game.gameCurState && !Game.isGamePaused && Clock.Scale > 0, $"{order}: the battle stands still");
        Assert.True(gun.curBullet + Game.GetCurBulletGun(gun.gunID) == Magazine / 2 + Stock, $"{order}: {gun.curBullet} + {Game.GetCurBulletGun(gun.gunID)} bullets");
        Assert.True(Player.grenadesCount is Grenades or Grenades - 1, $"{order}: {Player.grenadesCount} grenades");
    }

    [Fact]
    public void Pause_focus_loss_grenade_and_reload_in_one_frame_do_not_block_the_hands()
    {
        foreach (string[] order in Orders(["pause", "looks away", "grenade", "reloads"]))
        {
            BeginAnew();
            foreach (string deed in order)
                deeds[deed]();
            Return(6);
            string told = string.Join(", ", order);
            CheckNothingIsStuck(told);
            Assert.True(Player.gun!.handStatus == TwoHandStatus.Idle, $"{told}: the hands are {Player.gun.handStatus}");
        }
    }

    [Fact]
    public void Dying_and_winning_in_one_frame_gives_one_result()
    {
        foreach (string[] order in Orders(["pause", "looks away", "dies", "wins", "grenade", "reloads"]))
        {
            BeginAnew();
            foreach (string deed in order)
                deeds[deed]();
            Return(0.2f);
            string told = string.Join(", ", order);
            CheckNothingIsStuck(told);
            Assert.True(Field.showwingame && !Field.showlosegame && Game.isGameEnded, $"{told}: the battle has not ended with the victory");
            Assert.False(Game.isGameAskRevive, $"{told}: the dead player is still asked");
        }
    }
}
