using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Ui;

/// <summary>Tests the map with simulated clicks, from the first one to the battle.</summary>
public class WorldMapTests : PlayTest
{
    const string FirstMission = "WorldMap/Town/Places/60/PointOnMap(Clone)", Window = "0StartBattleUI(Clone)/All/Box";

    static ControlMap2D Map => GuiManager.instance.bigMap!;

    static Vector2 GetScreenPosition(string path) =>
        Map.viewPortCamera.sourceCamera.WorldToScreen(SceneObject.Find(path)!.Transform.Position) is var position ? new(position.X, position.Y) : default;

    [Fact]
    public void The_first_mission_leads_through_its_window_into_its_battle()
    {
        PlayOnMap(2000,
            () => Click(FirstMission),
            () => Click(Window + "/Start"),
            () => Click("0BigInventory(Clone)/All/Items/Play"),
            () => ClickUntil(QSystem.instance.isGameStarted, SkipBattlePrompts));
        Assert.Equal([GameState.GAME_STATE_MAP, GameState.GAME_STATE_LOADING_SENCE, GameState.GAME_STATE_ACTION_PHRASE], VisitedStates[^3..]);
        Assert.Equal(SceneID.Hospital, QSystem.instance.curSceneID);
        Assert.False(GuiManager.instance.mapGO!.ActiveInHierarchy, "the map is still active in the battle");
        Assert.Null(GuiManager.instance.curDialogShow);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Dragging_a_mission_drags_the_map_and_opens_nothing()
    {
        var before = Vector3.Zero;
        PlayOnMap(2000,
            () =>
            {
                before = Map.viewPortCamera.Transform.Position;
                Input.ReportPointer(GetScreenPosition(FirstMission) + new Vector2(30, 30));
                return true;
            },
            () => Report(PointerButton.Left, true),
            () => Move(new Vector2(40, 0)),
            () => Move(new Vector2(40, 0)),
            () => Report(PointerButton.Left, false),
            DoNothing);
        Assert.True(Map.viewPortCamera.Transform.Position.X < before.X - 0.1f);
        Assert.Null(GuiManager.instance.curDialogShow);
    }

    [Fact]
    public void A_click_on_another_button_closes_the_gift_list_and_still_works()
    {
        const string Bar = "WorldMap/MainMenu/Buttons/", List = "WorldMap/MainMenu/GiftList/Open";
        float clickTime = 0;
        PlayOnMap(2000,
            () => Mouse.TryPress(SceneObject.Find(Bar + "Gifts")),
            () => SceneObject.Find(List) != null,
            () => Clock.Time > (clickTime = clickTime == 0 ? Clock.Time + 0.5f : clickTime),
            () => Mouse.TryPress(SceneObject.Find(Bar + "Options")),
            () => SceneObject.Find("Options(Clone)") is { ActiveInHierarchy: true });
        Assert.Null(SceneObject.Find(List));
    }

    [Fact]
    public void Escape_closes_the_window_opened_last_and_then_asks_whether_to_leave()
    {
        var openWindows = new List<string>();
        PlayOnMap(2000,
            () => Click(FirstMission),
            () => Click("WorldMap/MainMenu/Buttons/Options"),
            () => PressEscape(openWindows), () => PressEscape(openWindows),
            () => PressEscape(openWindows), () => PressEscape(openWindows), () => PressEscape(openWindows));
        Assert.Equal(["options, window", "window", "", "question", ""], openWindows);
    }

    [Fact]
    public void The_guide_at_home_can_be_dismissed_or_followed_into_the_fight()
    {
        const string Guide = "WorldMap/MainMenu/Guide";
        PlayOnMap(2000,
            () => Click("WorldMap/Town/Places/20/Home"),
            () => SceneObject.Find(Guide) != null && PressEscape([]),
            () => SceneObject.Find(Guide) == null && Click("WorldMap/Town/Places/20/Home"),
            () => Click(Guide + "/Words"),
            () => Click("0BigInventory(Clone)/All/Items/Play"),
            () => ClickUntil(QSystem.instance.isGameStarted, SkipBattlePrompts));
        Assert.Equal(SceneID.ARMap01, QSystem.instance.curSceneID);
        Assert.Equal(1, QSystem.instance.userData.countClickAR);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void At_any_window_size_the_next_mission_is_visible_and_markers_do_not_overlap()
    {
        var faults = new List<string>();
        var windowSizes = new Vector2[] { new(1280, 720), new(800, 600), new(1280, 1024), new(2560, 1080), new(2400, 700), new(3840, 1080), new(1280, 800) };
        Func<bool>[] steps =
        [
            () =>
            {
                (QSystem.instance.userData.curIndexMission, QSystem.instance.userData.countBattleInit) = (100, 8);
                Map.Show();
                return true;
            },
            .. windowSizes.SelectMany(size => new Func<bool>[]
            {
                () => { ((HeadlessHost)Host.Current!).Resize(size); return true; },
                () => { faults.AddRange(FindTagFaults().Select(fault => $"{size}: {fault}")); return true; },
            }),
        ];
        PlayOnMap(3000, steps);
        Assert.Empty(faults);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Markers_moved_by_a_new_rank_stay_on_the_screen()
    {
        static Func<bool> SetRank(int rank) => () =>
        {
            QSystem.instance.level = rank;
            return true;
        };
        float low = 0, high = 0;
        PlayOnMap(2000,
            SetRank(QDefine.LEVEL_UNLOCK_CHALLENGE_MODE), WaitTwoSeconds(),
            SetRank(QDefine.LEVEL_UNLOCK_CHALLENGE_MODE + 1), WaitTwoSeconds(),
            () =>
            {
                var (lowCorner, highCorner) = GetCorners(Map.obListPos.GetComponentsInChildren<ControlPointMap2D>()
                    .Last(static point => point.missiontype == MissionType.Challenge).GetComponent<MapMarker>()!);
                (low, high) = (lowCorner.X, highCorner.X);
                return true;
            });
        Assert.InRange(low, 0, high);
        Assert.InRange(high, low, UiRoot.WindowSize.X);

        static Func<bool> WaitTwoSeconds()
        {
            float end = 0;
            return () => Clock.RealTime > (end = end == 0 ? Clock.RealTime + 2 : end);
        }
    }

    [Fact]
    public void Home_and_the_endless_mode_can_be_clicked_while_the_screen_shows_the_south()
    {
        PlayOnMap(2000,
            () =>
            {
                QSystem.instance.userData.FirstTimeShowUnlockEndless = false;
                Map.AddEndlessIcon();
                Map.viewPortCamera.CenterOn(new Vector3(0, -10, 0));
                return true;
            },
            DoNothing);
        foreach (int position in (ReadOnlySpan<int>)[20, 21])
        {
            var marker = Map.obListPos.Transform.Find($"{position}")!.GetComponentsInChildren<MapMarker>()[^1];
            var (low, high) = GetCorners(marker);
            Assert.True(GetPixel(marker.Transform, Vector2.Zero).Y > UiRoot.WindowSize.Y, "the dot of the marker is visible");
            Assert.True(low.X > 0 && high.X < UiRoot.WindowSize.X && low.Y > UiRoot.WindowSize.Y / 2 && high.Y < UiRoot.WindowSize.Y * 0.92f,
                $"the tag {marker.Text} is at {low} to {high}");
        }
    }

    /// <summary>Returns the corners of a map marker's tag in pixels, without the line to its dot.</summary>
    static (Vector2 Low, Vector2 High) GetCorners(MapMarker marker)
    {
        var dot = marker.Pivot.ToFraction();
        var low = (Vector2.One - dot) * (marker.Size - marker.TagSize) - dot * marker.Size;
        return (GetPixel(marker.Transform, low), GetPixel(marker.Transform, low + marker.TagSize));
    }

    static List<string> FindTagFaults()
    {
        var faults = new List<string>();
        var screen = UiRoot.WindowSize;
        var tags = Map.obListPos.GetComponentsInChildren<MapMarker>().Select(static marker =>
        {
            var (low, high) = GetCorners(marker);
            var eyelet = new Vector2(
                marker.Pivot is Pivot.BottomRight or Pivot.TopRight ? high.X - MapMarker.EyeletInset : low.X + MapMarker.EyeletInset,
                (low.Y + high.Y) / 2);
            return (marker, Low: low, High: high, Dot: GetPixel(marker.Transform, Vector2.Zero), Eyelet: eyelet);
        }).Where(tag => tag.Dot.X > 0 && tag.Dot.X < screen.X && tag.Dot.Y > screen.Y * 0.12f && tag.Dot.Y < screen.Y * 0.9f).ToList();
        foreach (var tag in tags)
        {
            if (tag.Low.X < 0 || tag.High.X > screen.X)
                faults.Add($"{tag.marker.Text} is cut off");
            foreach (var other in tags)
                if (other.marker != tag.marker && tag.Low.X < other.High.X && other.Low.X < tag.High.X && tag.Low.Y < other.High.Y && other.Low.Y < tag.High.Y)
                    faults.Add($"{tag.marker.Text} overlaps {other.marker.Text}");
            foreach (var other in tags)
                if (other.marker != tag.marker && Enumerable.Range(0, 50).Select(step => Vector2.Lerp(other.Dot, other.Eyelet, step / 50f))
                    .Any(point => point.X > tag.Low.X && point.X < tag.High.X && point.Y > tag.Low.Y && point.Y < tag.High.Y))
                    faults.Add($"the line to {other.marker.Text} crosses {tag.marker.Text}");
        }
        if (!tags.Any(static tag => tag.marker.Text == "Mission 1"))
            faults.Add("the next mission has no marker");
        return faults;
    }

    static Vector2 GetPixel(Transform transform, Vector2 localPoint)
    {
        var pixel = Map.viewPortCamera.sourceCamera.WorldToScreen(transform.ToWorld(new Vector3(localPoint, 0)));
        return new Vector2(pixel.X, pixel.Y);
    }

    [Fact]
    public void After_the_tutorial_the_map_scrolls_to_the_next_mission()
    {
        int startFrame = 0;
        var positionBefore = Vector2.Zero;
        PlayOnMap(2000,
            () =>
            {
                positionBefore = GetScreenPosition(FirstMission);
                Map.viewPortCamera.CenterOn(new Vector3(-10, 10, 0));
                startFrame = Clock.Frame;
                return true;
            },
            () =>
            {
                Assert.True(Vector2.Distance(positionBefore, GetScreenPosition(FirstMission)) > 50);
                QTutorialManager.CompleteTutorial();
                return true;
            },
            () => Clock.Frame > startFrame + 60);
        Assert.Equal(positionBefore, GetScreenPosition(FirstMission));
    }

    static bool PressEscape(List<string> openWindows)
    {
        openWindows.Add(string.Join(", ", new[]
        {
            SceneObject.Find("Options(Clone)") != null ? "options" : "",
            SceneObject.Find("0StartBattleUI(Clone)") != null ? "window" : "",
            QMessageBox.instance.isMessageBoxShowing ? "question" : "",
        }.Where(window => window != "")));
        Input.ReportKey(Key.Escape, true);
        Input.ReportKey(Key.Escape, false);
        return true;
    }

    static bool Report(PointerButton button, bool isDown)
    {
        Input.ReportButton(button, isDown);
        return true;
    }

    static bool Move(Vector2 offset)
    {
        Input.ReportPointer(Input.Pointer + offset);
        return true;
    }
}
