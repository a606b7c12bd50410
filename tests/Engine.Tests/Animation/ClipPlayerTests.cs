using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests;

public class ClipPlayerTests : EngineTest
{
    class EventRecorder : Component
    {
        public List<string> Received { get; } = [];
        public Action? OnStep { get; set; }

        [Message] void Plain() => Received.Add("Plain");
        [Message] void Whole(int value) => Received.Add($"Whole {value}");
        [Message] void Number(float value) => Received.Add($"Number {value}");
        [Message] void All(ClipEvent clipEvent) => Received.Add($"All {clipEvent.IntArgument} {clipEvent.FloatArgument}");

        [Message]
        void Step()
        {
            Received.Add("Step");
            OnStep?.Invoke();
        }
    }

    readonly ClipPlayer player;

    public ClipPlayerTests() => player = new SceneObject("Figure").AddComponent<ClipPlayer>();

    float X => player.Transform.LocalPosition.X;

    /// <summary>Creates a clip that moves its object along x at constant speed.</summary>
    static Clip CreateClip(string name, float from, float to, float seconds = 1, WrapMode wrap = WrapMode.Default) =>
        new(name, seconds, () => new ClipFrames(2, ["Figure"], 1, [Quaternion.Identity, Quaternion.Identity],
            [new Vector3(from, 0, 0), new Vector3(to, 0, 0)]))
        { Wrap = wrap };

    EventRecorder RecordEvents(string clip, params ClipEvent[] events)
    {
        foreach (var clipEvent in events)
            player[clip]!.Clip.Add(clipEvent);
        return player.AddComponent<EventRecorder>();
    }

    [Fact]
    public void A_clip_starts_at_its_first_frame_and_stops_at_its_last()
    {
        player.Add(CreateClip("Go", 1, 2));
        Assert.True(player.Play("Go"));
        AdvanceFrames();
        Assert.Equal(1, X);
        AdvanceFrames(25);
        Assert.Equal(1.5f, X, 1e-3f);
        AdvanceFrames(26);
        Assert.Equal((2, false, 0), (X, player.IsPlaying, player["Go"]!.Time));
    }

    [Fact]
    public void Wrap_mode_comes_from_the_state_then_the_player_then_the_clip()
    {
        var state = player.Add(CreateClip("Go", 0, 1, wrap: WrapMode.Loop));
        Assert.Equal(WrapMode.Loop, state.Wrap);
        player.Wrap = WrapMode.Once;
        Assert.Equal(WrapMode.Once, state.Wrap);
        state.Wrap = WrapMode.Loop;
        player.Play("Go");
        AdvanceFrames(126);
        Assert.Equal(0.5f, X, 1e-3f);
    }

    [Theory]
    [InlineData(WrapMode.Once, 1, 0.02f, 100, 1)]
    [InlineData(WrapMode.Loop, 1, 0.02f, 155, 3)]
    [InlineData(WrapMode.Loop, 1, 0.1f, 32, 3)]
    [InlineData(WrapMode.Loop, 25, 0.1f, 3, 5)]         // several loops in one frame
    [InlineData(WrapMode.Once, 30, 0.1f, 3, 1)]         // the whole clip in one frame
    [InlineData(WrapMode.Loop, 0, 0.02f, 100, 0)]
    public void Each_event_is_raised_once_per_loop(WrapMode wrap, float speed, float frame, int frames, int times)
    {
        player.Add(CreateClip("Go", 0, 1)).Wrap = wrap;
        player["Go"]!.Speed = speed;
        var recorder = RecordEvents("Go", new("Plain", 1), new("Step", 0));
        player.Play("Go");
        AdvanceFrames(frames, frame);
        Assert.Equal(times, recorder.Received.Count(received => received == "Plain"));
        Assert.InRange(recorder.Received.Count(received => received == "Step"), times, times + 1);       // another loop may have started
    }

    [Fact]
    public void An_event_passes_the_argument_that_its_method_takes()
    {
        player.Add(CreateClip("Go", 0, 1));
        var recorder = RecordEvents("Go",
            new("All", 0.9f, 7, 0.5f), new("Whole", 0.2f, 7), new("Number", 0.3f, 0, 0.5f), new("Plain", 0.1f, 7), new("Nobody", 0));
        player.Play("Go");
        AdvanceFrames(60);
        Assert.Equal(["Plain", "Whole 7", "Number 0.5", "All 7 0.5"], recorder.Received);
    }

    [Fact]
    public void Players_share_a_clip_and_its_events()
    {
        var clip = CreateClip("Go", 0, 1);
        player.Add(clip);
        var first = RecordEvents("Go", new ClipEvent("Plain", 0.5f));
        var other = new SceneObject("Figure").AddComponent<ClipPlayer>();
        other.Add(clip);
        var second = other.AddComponent<EventRecorder>();
        player.Play("Go");
        other.Play("Go");
        AdvanceFrames(60);
        Assert.Equal((1, 1), (first.Received.Count, second.Received.Count));
        Assert.Single(clip.Copy("Own").Events);
    }

    [Fact]
    public void A_clip_that_was_replaced_raises_no_more_events()
    {
        player.Add(CreateClip("Shoot", 0, 1));
        player.Add(CreateClip("Idle", 0, 0, wrap: WrapMode.Loop));
        var recorder = RecordEvents("Shoot", new("Step", 0.5f), new("Plain", 0.55f));
        recorder.OnStep = () => player.CrossFade("Idle", 0.5f);
        player.Play("Shoot");
        AdvanceFrames(20, 0.1f);                           // both events lie in one frame
        Assert.Equal(["Step"], recorder.Received);
    }

    [Fact]
    public void An_event_handler_may_destroy_the_player()
    {
        player.Add(CreateClip("Go", 0, 1));
        var recorder = RecordEvents("Go", new("Step", 0.5f), new("Plain", 0.5f));
        recorder.OnStep = () =>
        {
            player.Remove("Go");
            player.DestroyNow();
        };
        player.Play("Go");
        AdvanceFrames(60);
        Assert.Equal(["Step"], recorder.Received);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void A_loop_continues_when_the_clip_on_a_higher_layer_has_ended()
    {
        player.Add(CreateClip("Walk", 1, 1, wrap: WrapMode.Loop));
        player.Add(CreateClip("Hit", 5, 5, seconds: 0.5f)).Layer = 1;
        player.Play("Walk");
        AdvanceFrames(5);
        player.Play("Hit");
        AdvanceFrames(5);
        Assert.Equal((5, true), (X, player["Walk"]!.IsPlaying));
        AdvanceFrames(22);
        Assert.InRange(X, 1.1f, 4.9f);              // it cross-fades
        AdvanceFrames(8);
        Assert.Equal(1, X);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]                              // the same clip again, from its start
    public void A_cross_fade_starts_from_the_current_pose_without_a_jump(bool again)
    {
        player.Add(CreateClip("A", 0, 10));
        player.Add(CreateClip("B", 0, 10));
        player.Play("A");
        AdvanceFrames(41);
        float before = X;
        player.CrossFadeQueued(again ? "A" : "B", 0.4f);
        for (int frame = 0; frame < 30; frame++)
        {
            AdvanceFrames();
            Assert.InRange(X - before, -0.6f, 0.6f);
            before = X;
        }
        Assert.Equal(29 * 0.2f, X, 1e-3f);
    }

    [Fact]
    public void A_cross_fade_keeps_the_time_of_the_clip_and_a_queued_one_waits_for_the_others()
    {
        player.Add(CreateClip("A", 0, 1));
        player.Add(CreateClip("B", 0, 1));
        player["A"]!.Time = 0.5f;
        player.CrossFade("A");
        player.CrossFadeQueued("B", 0.1f, afterOthers: true);
        AdvanceFrames(10);
        Assert.Equal(0.68f, player["A"]!.Time, 1e-3f);
        Assert.False(player["B"]!.IsPlaying);
        AdvanceFrames(30);
        Assert.Equal((false, true), (player["A"]!.IsPlaying, player["B"]!.IsPlaying));
    }

    [Fact]
    public void Blended_clips_share_their_layer_by_weight()
    {
        player.Add(CreateClip("A", 1, 1, wrap: WrapMode.Loop));
        player.Add(CreateClip("B", 4, 4, wrap: WrapMode.Loop));
        player.Play("A");
        AdvanceFrames();
        player.Blend("B", 0.5f, 0.2f);
        AdvanceFrames(20);
        Assert.Equal(2, X, 1e-3f);
        player.Stop("A");
        AdvanceFrames();
        Assert.Equal(4, X, 1e-3f);
    }

    [Fact]
    public void A_disabled_player_pauses_and_continues_later()
    {
        player.Add(CreateClip("Go", 0, 1));
        player.Play("Go");
        AdvanceFrames(26);
        player.Enabled = false;
        AdvanceFrames(26);
        Assert.Equal(0.5f, X, 1e-3f);
        player.Enabled = true;
        AdvanceFrames(5);
        Assert.Equal(0.6f, X, 1e-3f);
    }

    [Fact]
    public void A_reactivated_object_does_not_fade_from_its_old_pose()
    {
        player.Add(CreateClip("Die", 0, 9));
        player.Add(CreateClip("Walk", 1, 1, wrap: WrapMode.Loop));
        player.Play("Die");
        AdvanceFrames(60);
        player.SceneObject.SetActive(false);
        player.SceneObject.SetActive(true);
        player.CrossFade("Walk");
        AdvanceFrames();
        Assert.Equal(1, X);
    }

    [Fact]
    public void A_copy_has_the_clips_of_its_original()
    {
        player.Add(CreateClip("Go", 0, 1), "Own name").Layer = 2;
        player.DefaultClip = "Own name";
        var copy = player.SceneObject.Copy().GetComponent<ClipPlayer>()!;
        Assert.Equal((2, true), (copy["Own name"]!.Layer, copy["Own name"]!.IsPlaying));
        Assert.False(copy.Play("Other"));
        Assert.Contains("no clip Other", Assert.Single(Log.Errors));
    }
}
