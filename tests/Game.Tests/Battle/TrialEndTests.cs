using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

/// <summary>A game of the crossbow trial ends while the player does something else.</summary>
public class TrialEndTests : PlayTest
{
    static void PlayTrial(params Func<bool>[] steps)
    {
        int next = 0;
        Play(6000, _ =>
        {
            if (next == 0 && !Game.isGameStarted)
                SkipBattlePrompts();
            else if (steps[next]() && ++next == steps.Length)
                Host.Current!.Quit();
        }, options: new GameOptions { Mode = "crossbowEventTrialBullseye" });
        Assert.True(next == steps.Length, $"the game stopped at step {next + 1} of {steps.Length}");
        AssertNoFaults(Log.Errors);
    }

    static bool SetAway(bool isAway) => Do(() =>
    {
        GameLoop.NotifyFocus(!isAway);
        GameLoop.NotifyPause(isAway);
    });

    [Fact]
    public void Losing_focus_during_the_final_slow_motion_does_not_slow_the_map() => PlayTrial(
        () => Do(() =>
        {
            TargetObject.AddToDestroyList(1);
            GuiManager.instance.Show(GuiManager.instance.buyArrowUIController!);
        }),
        () => Click("BuyArrow(Clone)/Box/No"),
        () => Clock.Scale == 0.2f,
        () => SetAway(true),
        () => SetAway(false),
        () =>
        {
            GuiManager.instance.uiResultControl.OrNull()?.controlResult.OrNull()?.Close();
            return IsMapReady;
        },
        () => Do(() => Assert.Equal(1, Clock.Scale)));

    [Fact]
    public void Leaving_before_the_last_target_disappears_shows_no_result() => PlayTrial(
        () => Do(() => Game.SwitchState(GameState.GAME_STATE_IGM)),
        () => Game.gameCurState == GameState.GAME_STATE_IGM && Do(() =>
        {
            GuiManager.instance.Show(GuiManager.instance.pauseGameUIController!);
            GuiManager.instance.pauseGameUIController!.pauseGameUI!.OnExitClick();
            QMessageBox.instance.OnBtnYes();
        }),
        () => Game.gameCurState == GameState.GAME_STATE_LOADING_MAP && Do(Gameplay.instance.DisableAllObject),
        () => Do(() => Assert.Null(SceneObject.Find("Result(Clone)"))),
        () => IsMapReady);

    [Fact]
    public void Pausing_in_the_last_frame_still_leads_to_the_result() => PlayTrial(
        () => Do(() =>
        {
            GuiManager.FindBattleScreen()!.IGMBtnOnClick();
            Gameplay.instance.Lose();
        }),
        () => Game.gameCurState == GameState.GAME_STATE_IGM && Do(GuiManager.instance.pauseGameUIController!.pauseGameUI!.OnExitClick),
        () => Do(() => Assert.False(QMessageBox.instance.isMessageBoxShowing)),
        () =>
        {
            GuiManager.instance.uiResultControl!.controlResult.OrNull()?.Close();
            return IsMapReady;
        });

    /// <summary>The balance tools measure the rewards of the trials with the automatic player, which has only one gun there.</summary>
    [Fact]
    public void The_automatic_player_hits_targets()
    {
        bool hasHit = false;
        Play(3000, _ =>
        {
            hasHit |= TargetObject.destroyobject.Count > 0;
            if (hasHit)
                Host.Current!.Quit();
        }, options: new GameOptions { Mode = "crossbowEventTrialTarget", Auto = true });
        Assert.True(hasHit);
    }
}
