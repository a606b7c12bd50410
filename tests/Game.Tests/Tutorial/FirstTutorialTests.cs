using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Tutorial;

/// <summary>
/// A new player who follows the hints with mouse and keyboard completes the first tutorial, whatever happens on the way.
/// </summary>
public class FirstTutorialTests : PlayTest
{
    const int FramesBetweenPresses = 15, MaxFrames = 25_000;

    static int Step => Game.userData.tutorialStep;

    static bool IsOver => Step >= ConfigManager.instance.configTutorial.GetEndTuto();

    static bool IsFighting => Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE && Game.isGameStarted && !Game.isGameEnded;

    /// <summary>
    /// Uses the control that a hint explains: by its key or by mouse movement while the
    /// mouse is captured, otherwise by a click.
    /// </summary>
    static void FollowHint(TutorialNode hint)
    {
        if (hint.idControl == TutorialNode.ViewControl && Input.MouseCaptured)
            Input.ReportMotion(new Vector2(3, 0));
        else if (hint.idControl == TutorialNode.ViewControl)
            DragView();
        else if (!Input.MouseCaptured)
            Mouse.Press(hint.tutorialNodeUI!.CenterInPixels);
        else if (hint.IsTrigger)
            Mouse.Press(PointerButton.Left);
        else
            Mouse.Press(hint.GetComponent<Button>()!.Key);
    }

    /// <summary>While the pointer is free, dragging on the left half of the screen turns the view.</summary>
    static void DragView()
    {
        Input.ReportPointer(new Vector2(Clock.Frame % 200, UiRoot.WindowSize.Y / 2));
        Input.ReportButton(PointerButton.Left, Clock.Frame % 200 != 0);
    }

    static void PlayFrame(int frame)
    {
        var hint = QTutorialManager.ShowingNode;
        // The automatic player fights while no button is being explained.
        Game.autoPlay.isAutoPlayBattle = IsFighting && hint?.tutorialNodeUI == null && !QTutorialManager.IsTalking;
        if (hint is { tutorialNodeUI: not null, idControl: TutorialNode.ViewControl })
            FollowHint(hint);
        else if (frame % FramesBetweenPresses != 0)
            return;
        else if (QTutorialManager.IsTalking)
            Mouse.Press(Input.IsHeld(Key.LeftAlt) ? Key.Space : Key.Enter);         // Alt+Enter toggles full screen, so space is used instead
        else if (hint is { tutorialNodeUI: not null })
            FollowHint(hint);
        else if (!IsFighting)
            Mouse.PressTheNextStep();
    }

    /// <summary>Plays until the tutorial is over. Returns its steps in the order in which they appeared.</summary>
    static List<int> Play(Action onFrame)
    {
        var steps = new List<int>();
        Play(MaxFrames, frame =>
        {
            PlayFrame(frame);
            onFrame();
            if (steps.Count == 0 || steps[^1] != Step)
                steps.Add(Step);
            if (IsOver && IsMapReady && Game.subMapState == SubMapState.MAP_STATE_NONE)
                Host.Current!.Quit();
        }, isNew: true);
        Assert.True(IsOver, $"the tutorial stopped at step {Step}");
        Assert.False(QTutorialManager.isTutorialPlay || QTutorialManager.isSlowMotion);
        AssertNoFaults(Log.Errors);
        return steps;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_tutorial_step_can_be_completed_by_following_the_hints(bool isMouseCaptured)
    {
        const int AidKit = 9, FramesUntilHurt = 60;
        int spins = 0, kits = 0, framesUnhurt = 0;
        var steps = Play(() =>
        {
            spins = Game.userData.totalSpinCount;
            if (IsFighting && Step == AidKit && ++framesUnhurt < FramesUntilHurt)
            {
                Game.player!.curHP = Game.player.maxHP;
            }
            else if (framesUnhurt == FramesUntilHurt)
            {
                Assert.Null(QTutorialManager.ShowingNode!.tutorialNodeUI);          // the hint waits until the player has been hurt
                (kits, Game.player!.curHP) = (Game.player.aidKitCount, Game.player.maxHP / 2);
            }
            else if (IsFighting && Step == AidKit + 1)
            {
                Assert.Equal(kits - 1, Game.player!.aidKitCount);
            }
            else if (IsOver && Game.subMapState == SubMapState.MAP_STATE_TIMINGGIFT)
            {
                Assert.True(GuiManager.instance.timingGiftController.controlTimingGift!.btnFreeSpin[0].SceneObject.ActiveSelf);
            }
            if (!isMouseCaptured && !Input.IsHeld(Key.LeftAlt))
                Input.ReportKey(Key.LeftAlt, true);
        });
        Assert.Equal(Enumerable.Range(1, steps.Count), steps);
        Assert.Equal((2, 1, 2), (Game.userData.playBatleTime, spins, Game.userData.inventory[1]));
        Assert.Equal(1, Game.userData.equipedItems[DataPlayerDefault.Default_SlotEqui1]);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_early_end_of_the_battle_does_not_block_the_tutorial(bool isWon)
    {
        const int FirstHint = 4, SecondBattle = 26;
        Play(() =>
        {
            if (!IsFighting || Step is not (FirstHint or SecondBattle))
                return;
            Game.IsWin = isWon;
            if (isWon)
                Gameplay.instance.Win();
            else
                Gameplay.instance.Lose();
        });
    }

    [Fact]
    public void Hints_for_used_up_grenades_and_aid_kits_are_skipped()
    {
        const int FirstHint = 4, SecondBattle = 26;
        var steps = Play(() =>
        {
            if (IsFighting && Step is >= FirstHint and < SecondBattle)
                Game.player!.grenadesCount = Game.player.aidKitCount = 0;
        });
        Assert.Equal(Enumerable.Range(1, steps.Count), steps);
    }

    [Fact]
    public void Closing_the_window_during_the_tutorial_shows_a_warning_and_can_be_cancelled()
    {
        const int FirstHint = 4, GunShop = 12, Upgrade = 15, SecondBattle = 26, GiftMachine = 29;
        var warnings = new List<(int Step, GameState State)>();
        Play(() =>
        {
            var current = (Step, Game.gameCurState);
            if (QMessageBox.instance.isMessageBoxShowing && QMessageBox.instance.Caption == QUtil.GetString(10518))
            {
                Assert.Equal(warnings[^1].State, current.gameCurState);         // nothing may start behind the dialog
                if (Clock.Frame % FramesBetweenPresses == FramesBetweenPresses / 2)
                    Mouse.PressTheNextStep();
            }
            else if (Step is FirstHint or GunShop or Upgrade or SecondBattle or GiftMachine && !warnings.Contains(current)
                && (QTutorialManager.ShowingNode != null || current.gameCurState == GameState.GAME_STATE_LOADING_SENCE))
            {
                warnings.Add(current);
                Assert.False(Host.Current!.CanClose!());
                Assert.Equal((QUtil.GetString(10518), current.gameCurState == GameState.GAME_STATE_MAP ? 1 : 0), (QMessageBox.instance.Caption, Clock.Scale));
            }
        });
        Assert.Equal(
        [
            (FirstHint, GameState.GAME_STATE_ACTION_PHRASE), (GunShop, GameState.GAME_STATE_MAP), (Upgrade, GameState.GAME_STATE_MAP),
            (SecondBattle, GameState.GAME_STATE_LOADING_SENCE), (SecondBattle, GameState.GAME_STATE_ACTION_PHRASE), (GiftMachine, GameState.GAME_STATE_MAP),
        ], warnings);
        Assert.Equal(2, Game.userData.inventory[1]);        // the shop's own dialog has opened again
    }

    /// <summary>
    /// Escape pauses a battle, and closes the window that the tutorial asks the player to close. Everywhere else a
    /// message says that the player has to stay.
    /// </summary>
    [Fact]
    public void Escape_follows_the_tutorial()
    {
        const int FirstShot = 5, LeaveQuests = 10, LeaveShop = 20;
        var states = new List<GameState>();
        var rejectedSteps = new HashSet<int>();
        Play(() =>
        {
            if (Step == FirstShot && states.LastOrDefault() != Game.gameCurState)
                states.Add(Game.gameCurState);
            var exitButton = BackHWMine.lastBackActive;
            bool isShown = Step switch
            {
                FirstShot => states.Count < 3 && QTutorialManager.ShowingNode != null,
                LeaveQuests => exitButton?.Name == "Exit",
                LeaveShop => exitButton != null && QTutorialManager.ShowingNode?.SceneObject == exitButton,
                _ => false,
            };
            if (isShown && Clock.Frame % FramesBetweenPresses == FramesBetweenPresses / 2)
                Mouse.Press(Key.Escape);
            if (Game.tweenAlpha!.SceneObject.ActiveSelf)
                rejectedSteps.Add(Step);
        });
        Assert.Equal([GameState.GAME_STATE_ACTION_PHRASE, GameState.GAME_STATE_IGM, GameState.GAME_STATE_ACTION_PHRASE], states.Take(3));
        Assert.Empty(rejectedSteps);
    }

    [Fact]
    public void After_skipping_the_tutorial_the_player_fights_on_with_the_second_gun()
    {
        int battleSteps = 0;
        Play(6000, frame =>
        {
            if (frame % FramesBetweenPresses != 0)
                return;
            if (!IsFighting)
                Mouse.PressTheNextStep();
            else if (!IsOver)
                _ = Click("220QMessageBox(Clone)/Main/Box/YesNo/Yes") || Click("-1NPCGirl/skipBtn");
            else if (battleSteps++ == 10)
                Host.Current!.Quit();
        }, isNew: true);
        Assert.True(IsOver && IsFighting && !QTutorialManager.isTutorialPlay && !QTutorialManager.isSlowMotion && !QTutorialManager.IsTalking);
        Assert.Equal((int)GunInfos.GUNID.MP5, Game.userData.equipedItems[DataPlayerDefault.Default_SlotEqui1]);
        AssertNoFaults(Log.Errors);
    }
}
