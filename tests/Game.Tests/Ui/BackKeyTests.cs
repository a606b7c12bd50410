using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Ui;

/// <summary>Escape closes only the topmost window.</summary>
public class BackKeyTests : PlayTest
{
    static bool Escape()
    {
        Input.ReportKey(Key.Escape, true);
        Input.ReportKey(Key.Escape, false);
        return true;
    }

    [Fact]
    public void On_the_start_screen_Escape_closes_the_language_and_privacy_pages()
    {
        var steps = new Queue<Func<bool>>([
            () => Click("Menu/Language"), Escape, () => !Game.goLangChoose!.ActiveInHierarchy && !QMessageBox.instance.isMessageBoxShowing,
            () => Click("Menu/Play"), () => Click("Consent/Link") && QMessageBox.instance.Caption.Contains(Device.Folder),
            Escape, () => QMessageBox.instance.GroupGDPRQuestion.ActiveSelf, Escape, () => !QMessageBox.instance.isMessageBoxShowing,
            () => Preferences.GetInt("GDPRCounter", 1) == 1 && Game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME]);
        Play(600, frame =>
        {
            if (frame % 3 == 0 && Game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME && steps.TryPeek(out var step) && step())
                steps.Dequeue();
            if (steps.Count == 0)
                Host.Current!.Quit();
        });
        Assert.Empty(steps);
    }

    /// <summary>The first frame of a window may take seconds.</summary>
    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Enter)]
    public void A_key_pressed_before_a_window_is_visible_does_not_close_it(Key key)
    {
        PlayOnMap(1500,
            () => Do(() =>
            {
                QMessageBox.instance.ShowNotice("News");
                Mouse.Press(key);
            }),
            () => Do(() => Assert.True(QMessageBox.instance.isMessageBoxShowing)),
            () => Do(() => Mouse.Press(key)),
            () => !QMessageBox.instance.isMessageBoxShowing);
    }

    [Fact]
    public void On_the_equipment_screen_Escape_closes_the_hints_first()
    {
        static BattleEquip Equipment() => GuiManager.instance.battleEquip;
        PlayOnMap(1500,
            () => Do(Equipment().ShowMe),
            () => Do(Equipment().OnHintClick),
            Escape,
            () => !Equipment().hintDialog.ActiveSelf && Equipment().SceneObject.ActiveInHierarchy,
            Escape,
            () => !Equipment().SceneObject.ActiveInHierarchy);
    }

    /// <summary>Widgets below a window can be clicked while the window is still closing.</summary>
    [Fact]
    public void A_double_click_on_a_close_button_does_not_click_what_is_below()
    {
        PlayOnMap(1500,
            () => Do(() => Game.AddPayMoney(-9_000)),           // opens the dialog about missing money
            () => Mouse.TryPress(SceneObject.Find("NotEnough(Clone)/Large/All/Ways/Cancel")),
            DoNothing,
            () => Do(() => Mouse.Press(Input.Pointer)),
            DoNothing);
        Assert.Null(Screens.curDialogShow);
    }

    sealed class PlainController : GuiController;

    /// <summary>Also if the screen's controller does no clean-up of its own.</summary>
    [Fact]
    public void A_hidden_screen_does_not_consume_the_key()
    {
        GuiController screen = null!;
        PlayOnMap(1500,
            () => Do(() =>
            {
                screen = new SceneObject("Plain").AddComponent<PlainController>();
                screen.PrefabName = "CustomerSupport";
            }),
            () => Do(() => GuiManager.instance.Show(screen)),
            () => Do(() => GuiManager.instance.Hide(screen)),
            Escape,
            () => QMessageBox.instance.isMessageBoxShowing,             // the map asks whether to quit
            Escape,
            () => !QMessageBox.instance.isMessageBoxShowing,
            () => Do(() => GuiManager.instance.Show(screen)),
            () => Do(() => Assert.Equal("Exit", Assert.Single(Game.listBtnBack).Name)));
    }

    [Fact]
    public void Escape_leads_from_every_screen_back_to_the_map()
    {
        const int FramesToClose = 60;
        var stuck = new List<string>();
        int next = 0;
        Func<bool> AfterDelay(Action step) => () =>
        {
            if (Clock.Frame < next)
                return false;
            next = Clock.Frame + FramesToClose;
            return Do(step);
        };
        var close = AfterDelay(static () =>
        {
            if (Game.listBtnBack.Count > 0)
                Escape();
        });
        PlayOnMap(20_000, [.. GameDriver.ScreenNames.SelectMany(screen => new[]
        {
            AfterDelay(() => GameDriver.Open(screen)), close, close,
            AfterDelay(() => stuck.AddRange(Game.listBtnBack.Select(button => $"{screen}: {button.Name}"))),
        })]);
        Assert.Empty(stuck);
    }

    [Fact]
    public void Escape_does_not_pause_a_battle_that_has_not_started()
    {
        PlayOnMap(2000,
            () => Do(static () => LoadingManager.instance.NewZombies = null),       // their introduction would handle the key
            () => Do(static () => GameDriver.Open("Mission")),
            () => Click("0StartBattleUI(Clone)/All/Box/Start"),
            () => Click("0BigInventory(Clone)/All/Items/Play"),
            () => SceneObject.Find("Loading/TouchToPlay") != null && Escape(),
            () => ClickUntil(Game.isGameStarted, SkipBattlePrompts));
        Assert.DoesNotContain(GameState.GAME_STATE_IGM, VisitedStates);
    }

    /// <summary>A window with a backdrop must handle the key as well, at least to keep it from the windows below.</summary>
    [Fact]
    public void Every_dialog_handles_the_back_key()
    {
        string folder = Path.Combine(Resources.Folder, "Prefab/UI");
        string faults = string.Join('\n',
            from file in Directory.EnumerateFiles(folder, "*.yaml", SearchOption.AllDirectories)
            where !file.Contains("Samples")
            let text = File.ReadAllText(file)
            where !text.Contains("# click:") && !text.Contains("# wire:") && !text.Contains("# closes")    // cannot be opened yet
            where text.Split("Backdrop").Length > text.Split("BackHWMine").Length
            select $"{Path.GetRelativePath(folder, file)} has a backdrop: its close button needs a BackHWMine component");
        Assert.True(faults == "", faults);
    }
}
