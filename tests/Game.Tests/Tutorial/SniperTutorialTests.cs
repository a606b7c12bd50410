using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Tutorial;

/// <summary>Before the first sniper battle a tutorial explains the scope, once.</summary>
public class SniperTutorialTests : PlayTest
{
    /// <param name="isAutoFight">Whether the automatic player fights, so that the controls are not used.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Zombies_wait_until_the_player_has_looked_through_the_scope(bool isAutoFight)
    {
        bool hasSeenHint = false, hasWaited = false;
        Play(6000, frame =>
        {
            if (Game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME)
            {
                Preferences.SetInt("GDPRCounter", 0);
                Game.userData.tutorialStep = ConfigManager.instance.configTutorial.GetEndTuto();
                Game.SuperMenuPlay();
            }
            if (frame % 10 != 0)
                return;
            if (IsMapReady && !GuiManager.instance.controlMission.SceneObject.ActiveInHierarchy)
            {
                Game.userData.level = ControlMission.SniperRank;
                GuiManager.FindMap()!.OpenSniper();
            }
            else if (QTutorialManager.IsTalking && !isAutoFight)
                Mouse.Press(Key.Space);
            else if (QTutorialManager.ShowingNode is { idControl: TutorialNode.ScopeControl })
                (hasSeenHint, hasWaited) = (true, hasWaited | QTutorialManager.isSlowMotion);
            else if (Game.gameCurState != GameState.GAME_STATE_ACTION_PHRASE || !Game.isGameStarted)
                Mouse.PressTheNextStep();
            if (hasWaited && !isAutoFight && Game.player!.gun!.handStatus == TwoHandStatus.Idle)
                Mouse.Press(PointerButton.Right);
            if (hasSeenHint && !QTutorialManager.isActiveTutorial3)
                Host.Current!.Quit();
        }, options: new GameOptions { AutoFight = isAutoFight }, isNew: true);
        Assert.True(hasSeenHint && hasWaited);
        Assert.False(QTutorialManager.isActiveTutorial3 || QTutorialManager.isSlowMotion || QTutorialManager.ShowingNode != null);
        Assert.True(Game.userData.tutorialStep3 >= ConfigManager.instance.configTutorialSniper.GetEndTuto());
        AssertNoFaults(Log.Errors);
    }
}
