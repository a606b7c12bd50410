using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Ui;

/// <summary>Tests how to leave the screen that introduces new zombies.</summary>
public class NewZombiesScreenTests : PlayTest
{
    static UiZombie3D? Screen => SceneObject.FindFirst<UiZombie3D>();

    static Vector2 Figure => UiRoot.WindowSize * new Vector2(0.3f, 0.5f);

    /// <summary>Presses and holds the mouse on the figure, then runs the steps.</summary>
    static void PlayWithFigurePressed(params Func<bool>[] steps) => PlayOnMap(3000,
    [
        () => Do(() => GameDriver.Open("NewZombies")),
        () => Screen!.lbTouchToReady.SceneObject.ActiveInHierarchy,
        () => Do(() =>
        {
            Input.ReportPointer(Figure);
            Input.ReportButton(PointerButton.Left, true);
        }),
        .. steps,
    ]);

    static bool Drag(float pixels) => Do(() => Input.ReportPointer(Figure + new Vector2(pixels, 0)));

    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Escape, true)]
    [InlineData(Key.Space)]
    [InlineData(Key.Enter)]
    [InlineData(Key.None)]      // a click on the figure
    public void Confirming_leaves_the_screen_but_rotating_the_figure_does_not(Key key, bool isTutorial = false) => PlayWithFigurePressed(
        () => Drag(50),
        () => Do(() => Input.ReportButton(PointerButton.Left, false)),
        () => Do(() =>
        {
            Assert.NotNull(Screen);
            QTutorialManager.isTutorialPlay = isTutorial;
            if (key == Key.None)
                Mouse.Press(Figure);
            else
                Mouse.Press(key);
        }),
        () => Screen == null);

    [Fact]
    public void Dragging_after_the_figure_has_disappeared_does_nothing()
    {
        PlayWithFigurePressed(() => Drag(50), () => Do(() => Mouse.Press(Key.Enter)), () => Screen == null, () => Drag(100), () => Drag(150));
        AssertNoFaults(Log.Errors);
    }
}
