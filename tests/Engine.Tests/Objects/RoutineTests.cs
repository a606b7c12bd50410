using Xunit;

namespace Morvane.Engine.Tests.Objects;

public class RoutineTests : EngineTest
{
    sealed class Owner : Component
    {
        public List<string> Recorded = [];

        public IEnumerator<Wait> Walk(float seconds)
        {
            Recorded.Add($"begin {Clock.Frame}");
            yield return Wait.Frame;
            Recorded.Add($"next {Clock.Frame}");
            yield return Wait.Seconds(seconds);
            Recorded.Add($"waited {Clock.Frame}");
            yield return Wait.FrameEnd;
            Recorded.Add($"end {Clock.Frame}");
        }

        public IEnumerator<Wait> Follow(Routine first)
        {
            yield return Wait.Of(first);
            Recorded.Add($"followed {Clock.Frame}");
        }

        [Message] public void Hit(float by) => Recorded.Add($"hit {by}");
        [Message] void Rest() => Recorded.Add("rest");
        public void NoMessage() => Recorded.Add("never");
    }

    readonly Owner owner = new SceneObject("Owner").AddComponent<Owner>();

    [Fact]
    public void Coroutines_wait_for_frames_and_game_time()
    {
        var walk = owner.StartRoutine(owner.Walk(0.1f))!;
        owner.StartRoutine(owner.Follow(walk));
        AdvanceFrames(2);
        Clock.Scale = 0;
        AdvanceFrames(50);
        Clock.Scale = 1;
        AdvanceFrames(10);
        Assert.Equal(["begin 0", "next 1", "waited 56", "end 56", "followed 57"], owner.Recorded);
    }

    [Fact]
    public void Coroutines_stop_by_name_by_handle_and_with_their_object()
    {
        owner.StartRoutine(owner.Walk(1));
        owner.StopRoutine(nameof(Owner.Walk));
        owner.StartRoutine(owner.Walk(1))!.Stop();
        owner.StartRoutine(owner.Walk(1));
        owner.SceneObject.SetActive(false);
        owner.SceneObject.SetActive(true);
        AdvanceFrames(100);
        Assert.DoesNotContain(owner.Recorded, line => line.StartsWith("next"));
        Assert.Equal(0, World.Current.Routines.Count);
    }

    [Fact]
    public void Messages_reach_marked_methods_with_and_without_argument()
    {
        Assert.True(owner.SceneObject.Send("Hit", 2.5f));
        Assert.True(owner.SceneObject.Send("Rest", 1));
        Assert.False(owner.SceneObject.Send("NoMessage"));
        Assert.Equal(["hit 2.5", "rest"], owner.Recorded);
        owner.SceneObject.Send("Hit", "wrong");
        Assert.Contains(Log.Errors, line => line.Contains("Hit takes"));
    }

    /// <summary>Templates may write arguments in any form.</summary>
    [Fact]
    public void Messages_from_templates_convert_their_argument()
    {
        Assert.True(Messages.SendBoxed(owner.SceneObject, "Hit", 3));
        Assert.True(Messages.SendBoxed(owner.SceneObject, "Hit", "2.5"));
        Assert.True(Messages.SendBoxed(owner.SceneObject, "Rest", null));
        Assert.False(Messages.SendBoxed(owner.SceneObject, "NoMessage", null));
        Assert.Equal(["hit 3", "hit 2.5", "rest"], owner.Recorded);
    }
}
