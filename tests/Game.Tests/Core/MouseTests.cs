using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Core;

/// <summary>
/// A new player who only ever presses the brightest button comes into battles and out of them. The presses are the window's own:
/// whatever lies over a button keeps them away from it.
/// </summary>
public class MouseTests : PlayedGame
{
    const int Battles = 2, FramesBetweenPresses = 15;

    static QSystem Game => QSystem.instance;

    static Vector2 PixelOf(Widget widget)
    {
        var place = widget.Transform.ToWorld(new Vector3((new Vector2(0.5f) - widget.Pivot.Share()) * widget.Size, 0));
        return (new Vector2(place.X, place.Y) * 300 + UiRoot.Size / 2) * UiRoot.Pixels.Y / UiRoot.Height;
    }

    static void Press(Vector2 pixel)
    {
        Input.ReportPointer(pixel);
        Input.ReportButton(PointerButton.Left, true);
        Input.ReportButton(PointerButton.Left, false);
    }

    static bool TryPress(SceneObject? target)
    {
        if (target?.GetComponent<Widget>() is not { } face || Touching.At(PixelOf(face)) != target)
            return false;
        Press(PixelOf(face));
        return true;
    }

    static void PressTheNextStep()
    {
        foreach (var button in SceneObject.FindAll<TagButton>())
            if (button.Kind == ButtonKind.Go && button.GetComponent<Button>() is { Enabled: true } && TryPress(button.SceneObject))
                return;
        if (Game.gameCurState != GameState.GAME_STATE_MAP || !TryPress(BackHWMine.lastBackActive))
            Press(UiRoot.Pixels / 2);
    }

    [Fact]
    public void The_brightest_button_leads_through_the_game()
    {
        int won = 0;
        Play(20_000, frame =>
        {
            Game.autoPlay.isAutoPlayBattle = true;
            bool isFighting = Game.gameCurState == GameState.GAME_STATE_ACTION_PHRASE && Game.isGameStarted && !Game.isGameEnded;
            if (frame % FramesBetweenPresses == 0 && !isFighting)
                PressTheNextStep();
            won = Game.userData.playBatleTime;
            if (won == Battles && IsMapReady)
                Host.Current!.Quit();
        });
        Assert.Equal(Battles, won);
        Assert.Empty(Log.Errors);
    }
}
