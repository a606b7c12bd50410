using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests.Objects;

public class LifeCycleTests : EngineTest
{
    static readonly List<string> callbacks = [];

    public LifeCycleTests() => callbacks.Clear();

    class CallbackRecorder : Component
    {
        public string Prefix = "";
        public SceneObject? Other;
        [Runtime] public int Frames;

        void Record(string callback) => callbacks.Add(Prefix + callback);
        protected internal override void OnCreated() => Record("created");
        protected internal override void OnEnabled() => Record("enabled");
        protected internal override void OnFirstFrame() => Record("first");
        protected internal override void OnPhysicsStep() => Record("physics");
        protected internal override void OnLateFrame() => Record("late");
        protected internal override void OnFrameEnd() => Record("end");
        protected internal override void OnDisabled() => Record("disabled");
        protected internal override void OnRemoved() => Record("removed");

        protected internal override void OnFrame()
        {
            Frames++;
            Record("frame");
        }
    }

    [FrameOrder(-1)]
    sealed class Early : CallbackRecorder;

    sealed class Faulty : Component
    {
        protected internal override void OnFrame() => throw new InvalidOperationException("boom");
    }

    [Fact]
    public void Callbacks_run_in_their_order()
    {
        var sceneObject = new SceneObject("Thing");
        sceneObject.AddComponent<CallbackRecorder>();
        callbacks.Add("added");
        AdvanceFrames();
        sceneObject.Destroy();
        Assert.True(sceneObject != null);
        AdvanceFrames();
        Assert.True(sceneObject == null);
        Assert.Equal("created enabled added first physics frame late end physics frame late end disabled removed",
            string.Join(' ', callbacks));
    }

    [Fact]
    public void Inactive_objects_are_created_when_activated_and_run_by_order_then_age()
    {
        var parent = new SceneObject("Parent", active: false);
        parent.AddComponent<CallbackRecorder>().Prefix = "a-";
        new SceneObject("Child", parent.Transform).AddComponent<Early>().Prefix = "b-";
        AdvanceFrames();
        Assert.Empty(callbacks);
        parent.SetActive(true);
        Assert.Equal(["a-created", "b-created", "a-enabled", "b-enabled"], callbacks);
        callbacks.Clear();
        AdvanceFrames();
        Assert.Equal(["b-frame", "a-frame"], callbacks.Where(callback => callback.EndsWith("frame")));
        parent.GetComponent<CallbackRecorder>()!.Enabled = false;
        callbacks.Clear();
        AdvanceFrames();
        Assert.DoesNotContain("a-frame", callbacks);
    }

    [Fact]
    public void An_exception_is_confined_to_its_callback()
    {
        var sceneObject = new SceneObject("Thing");
        sceneObject.AddComponent<Faulty>();
        var recorder = sceneObject.AddComponent<CallbackRecorder>();
        AdvanceFrames(2);
        Assert.Equal(2, recorder.Frames);
        Assert.Contains(Log.Errors, line => line.Contains("boom") && line.Contains("Thing Faulty"));
    }

    [Fact]
    public void A_copy_has_the_same_settings_and_refers_to_its_own_parts()
    {
        var original = new SceneObject("Zombie");
        var part = new SceneObject("Arm", original.Transform);
        var unrelated = new SceneObject("Stranger");
        var recorder = original.AddComponent<CallbackRecorder>();
        (recorder.Other, recorder.Prefix) = (part, "x-");
        part.AddComponent<CallbackRecorder>().Other = unrelated;
        AdvanceFrames();

        var copy = original.Copy(new Vector3(1, 2, 3), Quaternion.Identity);

        Assert.Equal("Zombie(Clone)", copy.Name);
        Assert.Equal(new Vector3(1, 2, 3), copy.Transform.Position);
        var arm = copy.Transform.Find("Arm")!.SceneObject;
        Assert.Same(arm, copy.GetComponent<CallbackRecorder>()!.Other);
        Assert.Same(unrelated, arm.GetComponent<CallbackRecorder>()!.Other);
        Assert.Equal(0, copy.GetComponent<CallbackRecorder>()!.Frames);
        Assert.Equal("x-created", callbacks.Last(callback => callback.EndsWith("created") && callback.StartsWith("x-")));
    }

    [Fact]
    public void Activating_with_children_activates_all_descendants()
    {
        var top = new SceneObject("Top");
        var middle = new SceneObject("Middle", top.Transform);
        var bottom = new SceneObject("Bottom", middle.Transform, active: false);
        top.SetActiveWithChildren(true);
        Assert.True(bottom.ActiveInHierarchy);
        top.SetActiveWithChildren(false);
        Assert.False(middle.ActiveSelf);
    }
}
