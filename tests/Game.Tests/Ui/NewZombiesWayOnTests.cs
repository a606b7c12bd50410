using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Ui;

/// <summary>The way past the figures of those who are new.</summary>
public class NewZombiesWayOnTests : PlayedGame
{
    static UiZombie3D? Screen => SceneObject.FindFirst<UiZombie3D>();

    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Escape, true)]
    [InlineData(Key.Space)]
    [InlineData(Key.Enter)]
    [InlineData(Key.None)]      // a click on the figure
    public void Any_key_for_it_leads_on_and_turning_the_figure_does_not(Key key, bool isLesson = false)
    {
        Vector2 figure = default;
        PlayOnMap(3000,
            () =>
            {
                GameDriver.Open("NewZombies");
                return true;
            },
            () => Screen!.lbTouchToReady.SceneObject.ActiveInHierarchy,
            () =>
            {
                figure = UiRoot.Pixels * new Vector2(0.3f, 0.5f);
                Input.ReportPointer(figure);
                Input.ReportButton(PointerButton.Left, true);
                return true;
            },
            () =>
            {
                Input.ReportPointer(figure + new Vector2(50, 0));
                return true;
            },
            () =>
            {
                Input.ReportButton(PointerButton.Left, false);
                return true;
            },
            () =>
            {
                Assert.NotNull(Screen);
                QTutorialManager.isTutorialPlay = isLesson;
                if (key == Key.None)
                    Mouse.Press(figure);
                else
                    Mouse.Press(key);
                return true;
            },
            () => Screen == null);
    }

    [Fact]
    public void Who_still_holds_the_figure_when_it_goes_turns_nothing_any_more()
    {
        Vector2 figure = default;
        Func<bool> drag = () =>
        {
            Input.ReportPointer(figure += new Vector2(50, 0));
            return true;
        };
        PlayOnMap(3000,
            () =>
            {
                GameDriver.Open("NewZombies");
                return true;
            },
            () => Screen!.lbTouchToReady.SceneObject.ActiveInHierarchy,
            () =>
            {
                Input.ReportPointer(figure = UiRoot.Pixels * new Vector2(0.3f, 0.5f));
                Input.ReportButton(PointerButton.Left, true);
                return true;
            },
            drag,
            () =>
            {
                Mouse.Press(Key.Enter);
                return true;
            },
            () => Screen == null, drag, drag);
        Assert.Empty(Log.Errors);
    }
}
