using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Ui;

/// <summary>The map as a player meets it, from the first click to the battle.</summary>
public class WorldMapTests : PlayedGame
{
    const string FirstMission = "WorldMap/Town/Places/60/PointOnMap(Clone)", Window = "0StartBattleUI(Clone)/All/Box";

    static ControlMap2D Map => GuiManager.instance.bigMap!;

    static Vector2 OnScreen(string path) =>
        Map.viewPortCamera.sourceCamera.WorldToScreen(SceneObject.Find(path)!.Transform.Position) is var place ? new(place.X, place.Y) : default;

    [Fact]
    public void The_first_mission_leads_through_its_window_into_its_battle()
    {
        PlayOnMap(2000,
            () => Click(FirstMission),
            () => Click(Window + "/Start"),
            () => Click("0BigInventory(Clone)/All/Items/Play"),
            () => QSystem.instance.isGameStarted || (BeginBattle() && false));
        Assert.Equal([GameState.GAME_STATE_MAP, GameState.GAME_STATE_LOADING_SENCE, GameState.GAME_STATE_ACTION_PHRASE], PhasesSeen[^3..]);
        Assert.Equal(SceneID.Hospital, QSystem.instance.curSceneID);
        Assert.False(GuiManager.instance.mapGO!.ActiveInHierarchy, "the map stands in the battle");
        Assert.Null(GuiManager.instance.curDialogShow);
        Assert.Empty(Log.Errors);
    }

    [Fact]
    public void Whoever_drags_a_mission_drags_the_map_and_opens_nothing()
    {
        var before = Vector3.Zero;
        PlayOnMap(2000,
            () =>
            {
                before = Map.viewPortCamera.Transform.Position;
                Input.ReportPointer(OnScreen(FirstMission) + new Vector2(30, 30));
                return true;
            },
            () => Report(PointerButton.Left, true),
            () => Move(new Vector2(40, 0)),
            () => Move(new Vector2(40, 0)),
            () => Report(PointerButton.Left, false),
            () => true);
        Assert.True(Map.viewPortCamera.Transform.Position.X < before.X - 0.1f);
        Assert.Null(GuiManager.instance.curDialogShow);
    }

    [Fact]
    public void Escape_closes_the_window_opened_last_and_then_asks_whether_to_leave()
    {
        var seen = new List<string>();
        PlayOnMap(2000,
            () => Click(FirstMission),
            () => Click("WorldMap/MainMenu/Buttons/Options"),
            () => PressEscape(seen), () => PressEscape(seen), () => PressEscape(seen), () => PressEscape(seen), () => PressEscape(seen));
        Assert.Equal(["options, window", "window", "", "question", ""], seen);
    }

    [Fact]
    public void Somebody_at_home_can_be_sent_away_or_followed_into_the_fight()
    {
        const string Guide = "WorldMap/MainMenu/Guide";
        PlayOnMap(2000,
            () => Click("WorldMap/Town/Places/20/Home"),
            () => SceneObject.Find(Guide) != null && PressEscape([]),
            () => SceneObject.Find(Guide) == null && Click("WorldMap/Town/Places/20/Home"),
            () => Click(Guide + "/Words"),
            () => Click("0BigInventory(Clone)/All/Items/Play"),
            () => QSystem.instance.isGameStarted || (BeginBattle() && false));
        Assert.Equal(SceneID.ARMap01, QSystem.instance.curSceneID);
        Assert.Equal(1, QSystem.instance.userData.countClickAR);
        Assert.Empty(Log.Errors);
    }

    static bool PressEscape(List<string> seen)
    {
        seen.Add(string.Join(", ", new[]
        {
            SceneObject.Find("Options(Clone)") != null ? "options" : "",
            SceneObject.Find("0StartBattleUI(Clone)") != null ? "window" : "",
            QMessageBox.instance.isMessageBoxShowing ? "question" : "",
        }.Where(open => open != "")));
        Input.ReportKey(Key.Escape, true);
        Input.ReportKey(Key.Escape, false);
        return true;
    }

    static bool Report(PointerButton button, bool down)
    {
        Input.ReportButton(button, down);
        return true;
    }

    static bool Move(Vector2 by)
    {
        Input.ReportPointer(Input.Pointer + by);
        return true;
    }
}
