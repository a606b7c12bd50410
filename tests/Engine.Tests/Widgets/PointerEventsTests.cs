using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests.Widgets;

public class PointerEventsTests : WidgetTest
{
    MessageRecorder AddTouchable(string name, int depth = 0, Transform? parent = null)
    {
        var widget = AddWidget<Widget>(name, parent: parent);
        widget.Depth = depth;
        widget.AddComponent<TouchArea>();
        return widget.AddComponent<MessageRecorder>();
    }

    [Fact]
    public void Pointer_events_go_to_the_object_on_which_they_started()
    {
        var recorder = AddTouchable("Thing");
        Click(new Vector2(10, 0));
        Assert.Equal(["hover True", "press True", "press False", "click"], recorder.Received);
        Assert.Same(recorder.SceneObject, PointerEvents.Hovered);

        recorder.Received.Clear();
        Press(true);
        MovePointer(new Vector2(10, 60));
        RunFrames();
        Press(false);
        Assert.Equal(["press True", "hover False", "drag 0 60", "press False"], recorder.Received);
    }

    [Fact]
    public void A_failing_event_handler_is_logged_and_does_not_stop_the_others()
    {
        var recorder = AddTouchable("Thing");
        var area = recorder.GetComponent<TouchArea>()!;
        area.Hovered += static _ => throw new InvalidOperationException("hover");
        area.Pressed += static _ => throw new InvalidOperationException("press");
        area.Dragged += static _ => throw new InvalidOperationException("drag");
        area.Clicked += static () => throw new InvalidOperationException("click");
        Click(Vector2.Zero);
        Press(true);
        MovePointer(new Vector2(10, 0));
        RunFrames();
        Assert.Equal(["hover True", "press True", "press False", "click", "press True", "drag 10 0"], recorder.Received);
        Assert.Equal(6, Log.Errors.Count(static error => error.StartsWith("Root/Thing TouchArea: ", StringComparison.Ordinal)));
    }

    [Fact]
    public void While_clicks_are_suppressed_keys_and_code_still_work()
    {
        int clicks = 0;
        var button = AddWidget<IconButton>("Close").GetComponent<Button>()!;
        button.Key = Key.Escape;
        button.Clicked += () => clicks++;
        PointerEvents.IgnoreClicksFor(0.4f);
        Click(Vector2.Zero);
        Assert.Equal(0, clicks);
        Input.ReportKey(Key.Escape, true);
        RunFrames();
        PointerEvents.Click(button.SceneObject);
        Assert.Equal(2, clicks);
        while (Clock.RealTime < 0.5f)
            RunFrames();
        Click(Vector2.Zero);
        Assert.Equal(3, clicks);
    }

    [Fact]
    public void The_second_click_of_a_double_click_is_ignored_but_not_one_elsewhere()
    {
        var (here, there) = (AddTouchable("Here"), AddTouchable("There"));
        there.Transform.LocalPosition = new Vector3(200, 0, 0);
        here.SceneObject.GetComponent<TouchArea>()!.Clicked += static () => PointerEvents.IgnoreDoubleClick();
        Click(Vector2.Zero);
        Click(new Vector2(7, 0));
        Click(new Vector2(200, 0));
        Assert.Single(here.Received, "click");
        Assert.Single(there.Received, "click");
    }

    [Fact]
    public void Switching_to_another_window_releases_the_button_without_a_click()
    {
        var recorder = AddTouchable("Thing");
        MovePointer(Vector2.Zero);
        Press(true);
        PointerEvents.CancelClick();
        Input.ReleaseAll();
        RunFrames();
        Assert.Equal(["hover True", "press True", "press False"], recorder.Received);
        Click(Vector2.Zero);
        Assert.Equal("click", recorder.Received[^1]);
    }

    [Fact]
    public void Dragging_works_while_clicks_are_suppressed()
    {
        var recorder = AddTouchable("Thing");
        PointerEvents.IgnoreClicksFor(0.4f);
        MovePointer(Vector2.Zero);
        Press(true);
        MovePointer(new Vector2(0, 60));
        RunFrames();
        Press(false);
        Assert.Equal(["hover True", "press True", "drag 0 60", "press False"], recorder.Received.Where(static word => word != "hover False"));
    }

    [Fact]
    public void A_map_marker_can_be_clicked_on_its_tag_but_not_beside_its_thread()
    {
        var other = AddTouchable("Other");
        var tag = AddWidget<MapMarker>("Tag", new Vector2(0, -40), 0, 0);
        (tag.Text, tag.Depth) = ("RANK 5", 1);
        tag.MoveTag(Pivot.TopRight, horizontalGap: 64, verticalGap: 92, immediately: true);
        Assert.Same(other.SceneObject, PointerEvents.FindAt(new Vector2(640, 360)));

        tag.Transform.LocalPosition = new Vector3(64 + tag.TagSize.X / 2, 92 + tag.TagSize.Y / 2, 0);
        Assert.Same(tag.SceneObject, PointerEvents.FindAt(new Vector2(640, 360)));
    }

    [Fact]
    public void The_topmost_widget_is_found_by_panel_then_depth_then_hierarchy()
    {
        var low = AddTouchable("Low", depth: 5);
        var high = AddTouchable("High", depth: 5);
        var panel = new SceneObject("Panel", Root).AddComponent<Panel>();
        panel.Depth = -1;
        AddTouchable("InLowerPanel", depth: 99, panel.Transform);
        Assert.Same(high.SceneObject, PointerEvents.FindAt(new Vector2(640, 360)));

        panel.Depth = 1;
        Assert.Equal("InLowerPanel", PointerEvents.FindAt(new Vector2(640, 360))!.Name);
        panel.Enabled = false;
        low.GetComponent<Widget>()!.Depth = 6;
        Assert.Same(low.SceneObject, PointerEvents.FindAt(new Vector2(640, 360)));
    }

    sealed class Counter : Component
    {
        public int Count;

        protected internal override void OnFrame() => Count++;
    }

    public static TheoryData<string, Action<Transform>> Hidings => new()
    {
        { "scale 0", transform => transform.LocalScale = Vector3.Zero },
        { "scale 0.001", transform => transform.LocalScale = new Vector3(0.001f) },
        { "edge-on about y", transform => transform.LocalEulerAngles = new Vector3(0, 90, 0) },
        { "edge-on about x", transform => transform.LocalEulerAngles = new Vector3(90, 0, 0) },
        { "faded out", transform => transform.SceneObject.GetComponent<Panel>()!.Alpha = 0 },
        { "clipped away", transform => transform.SceneObject.GetComponent<Panel>()!.Clip = new Vector4(300, 0, 50, 50) },
    };

    [Theory, MemberData(nameof(Hidings))]
    public void A_hidden_screen_ignores_clicks_but_keeps_running(string how, Action<Transform> hide)
    {
        var screen = new SceneObject(how, Root).AddComponent<Panel>();
        var counter = screen.AddComponent<Counter>();
        var recorder = AddTouchable("Button", parent: screen.Transform);
        hide(screen.Transform);
        Click(Vector2.Zero);
        Assert.Empty(recorder.Received);
        Assert.Equal(2, counter.Count);
    }

    [Fact]
    public void A_nearly_invisible_panel_can_still_be_touched()
    {
        var panel = new SceneObject("Blocker", Root).AddComponent<Panel>();
        panel.Alpha = 0.007f;
        AddTouchable("Button", parent: panel.Transform);
        Assert.Equal("Button", PointerEvents.FindAt(new Vector2(640, 360))?.Name);
    }

    [Fact]
    public void A_button_calls_its_nearest_ancestor_or_a_named_object_unless_it_is_disabled()
    {
        var screen = new SceneObject("Screen", Root).AddComponent<MessageRecorder>();
        var other = new SceneObject("Other", Root).AddComponent<MessageRecorder>();
        var button = AddWidget<TagButton>("Button", parent: screen.Transform);
        var click = new MessageCall { Method = "Buy", Argument = 3 };
        button.Click = click;
        Click(Vector2.Zero);
        Assert.Contains("buy 3", screen.Received);

        click.Target = other.SceneObject;
        Click(Vector2.Zero);
        Assert.Equal(["buy 3"], other.Received);

        button.GetComponent<Button>()!.Enabled = false;
        Click(Vector2.Zero);
        Assert.Equal(["buy 3"], other.Received);
    }

    [Fact]
    public void The_key_of_a_button_works_only_while_it_could_be_clicked()
    {
        int clicks = 0;
        var button = AddWidget<IconButton>("Close").GetComponent<Button>()!;
        button.Key = Key.Escape;
        button.Clicked += () => clicks++;
        void PressKey()
        {
            Input.ReportKey(Key.Escape, true);
            RunFrames();
            Input.ReportKey(Key.Escape, false);
            RunFrames();
        }
        PressKey();
        Assert.Equal(1, clicks);

        var cover = AddWidget<Widget>("Dialog", width: 500, height: 500);
        cover.AddComponent<TouchArea>();
        PressKey();
        Assert.Equal(1, clicks);
        cover.SceneObject.SetActive(false);
        PressKey();
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void The_mouse_wheel_triggers_a_button_while_the_mouse_is_captured()
    {
        int clicks = 0;
        var button = AddWidget<IconButton>("Swap").GetComponent<Button>()!;
        button.Wheel = true;
        button.Clicked += () => clicks++;
        foreach (bool isCaptured in (bool[])[false, true])
        {
            Input.MouseCaptured = isCaptured;
            Input.ReportWheel(1);
            RunFrames();
            Assert.Equal(isCaptured ? 1 : 0, clicks);
        }
        foreach (int pauseFrames in (int[])[1, 4, 1, 20])          // frames after each notch
        {
            Input.ReportWheel(1);
            RunFrames(pauseFrames);
        }
        Assert.Equal(1, clicks);
        Input.ReportWheel(1);
        RunFrames();
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void A_slider_follows_the_pointer_and_also_reports_values_set_by_code()
    {
        var slider = AddWidget<Bar>("Slider", width: 200).AddComponent<Slider>();
        var values = new List<float>();
        slider.Changed += values.Add;
        slider.Value = 0.25f;
        MovePointer(new Vector2(50, 0));
        Press(true);
        MovePointer(new Vector2(500, 0));
        RunFrames();
        Assert.Equal([0.25f, 0.75f, 1], values.Select(value => MathF.Round(value, 3)));
        Assert.Equal(1, slider.GetComponent<Bar>()!.Value);
    }

    /// <summary>Together with Alt it toggles full screen.</summary>
    [Fact]
    public void Enter_without_Alt_ends_text_input()
    {
        var field = AddWidget<Label>("Code").AddComponent<InputField>();
        field.IsFocused = true;
        Input.ReportKey(Key.LeftAlt, true);
        Enter();
        Assert.True(field.IsFocused);
        Input.ReportKey(Key.LeftAlt, false);
        Enter();
        Assert.False(field.IsFocused);

        static void Enter()
        {
            Input.ReportKey(Key.Enter, true);
            Input.ReportKey(Key.Enter, false);
            RunFrames(2);
        }
    }

    /// <summary>An emoji has two or more UTF-16 units.</summary>
    [Fact]
    public void Text_input_never_splits_an_emoji()
    {
        var field = AddWidget<Label>("Code").AddComponent<InputField>();
        (field.MaxLength, field.IsFocused) = (7, true);
        Input.ReportTyped("a👍b👍👍");
        RunFrames();
        Assert.Equal("a👍b👍", field.Text);
        Press(Key.Delete);
        Press(Key.Backspace);
        Assert.Equal("a👍b", field.Text);
        Press(Key.Left);
        Press(Key.Left);
        Press(Key.Delete);
        Assert.Equal("ab", field.Text);

        static void Press(Key key)
        {
            Input.ReportKey(key, true);
            Input.ReportKey(key, false);
            RunFrames(2);
        }
    }

    [Fact]
    public void Enter_presses_the_only_reachable_primary_button()
    {
        TagButton AddPrimaryButton(string name, float x, int depth = 0)
        {
            var button = AddWidget<TagButton>(name, new Vector2(x, 0));
            (button.Kind, button.Depth) = (ButtonKind.Go, depth);
            return button;
        }
        int played = 0, answered = 0;
        var play = AddPrimaryButton("Play", -200);
        play.GetComponent<Button>()!.Clicked += () => played++;
        void Enter()
        {
            Input.ReportKey(Key.Enter, true);
            Input.ReportKey(Key.Enter, false);
            RunFrames(2);
        }
        RunFrames();
        Enter();
        Assert.Equal(1, played);

        var dialogBackground = AddWidget<Widget>("Ground", width: 1000, height: 600);
        dialogBackground.Depth = 5;
        dialogBackground.AddComponent<TouchArea>();
        AddPrimaryButton("Yes", 200, depth: 6).GetComponent<Button>()!.Clicked += () => answered++;
        RunFrames();
        Enter();
        Assert.Equal((1, 1), (played, answered));

        AddPrimaryButton("Other", 0, depth: 6);                 // it is ambiguous which one is meant
        RunFrames();
        Enter();
        Assert.Equal((1, 1), (played, answered));

        int continued = 0;                              // a speech over everything, where a click anywhere or the space key continues
        var speech = AddWidget<Widget>("Talk", width: 1000, height: 600);
        speech.Depth = 7;
        var continueButton = speech.AddComponent<Button>();
        continueButton.Key = Key.Space;
        continueButton.Clicked += () => continued++;
        RunFrames();
        Enter();
        Assert.Equal((1, 1, 1), (played, answered, continued));
    }

    sealed class Tool : Component
    {
        public int Presses;
        public Box Window;

        protected internal override void OnFrame()
        {
            Window = DeveloperGui.Window("Tool", new Box(600, 300, 200, 100));
            if (DeveloperGui.Button(new Box(Window.X + 10, Window.Y + 30, 80, 20), "Press"))
                Presses++;
        }
    }

    [Fact]
    public void Developer_tools_are_on_top_and_can_be_dragged()
    {
        var recorder = AddTouchable("Under");
        var tool = new SceneObject("Tool").AddComponent<Tool>();
        RunFrames(2);
        void MovePointer(float x, float y) => Input.ReportPointer(new Vector2(x, 720 - y));

        MovePointer(650, 340);
        Press(true);
        Press(false);
        Assert.Equal(1, tool.Presses);
        Assert.Empty(recorder.Received);

        MovePointer(700, 310);
        Press(true);
        MovePointer(750, 330);
        RunFrames();
        Press(false);
        Assert.Equal(new Vector2(650, 320), new Vector2(tool.Window.X, tool.Window.Y));
    }
}
