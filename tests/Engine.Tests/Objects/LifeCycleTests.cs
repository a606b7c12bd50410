using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests.Objects;

public class LifeCycleTests : Fresh
{
    static readonly List<string> heard = [];

    public LifeCycleTests() => heard.Clear();

    class Speaker : Component
    {
        public string Says = "";
        public SceneObject? Friend;
        [Runtime] public int Frames;

        void Say(string what) => heard.Add(Says + what);
        protected internal override void OnCreated() => Say("created");
        protected internal override void OnEnabled() => Say("enabled");
        protected internal override void OnFirstFrame() => Say("first");
        protected internal override void OnPhysicsStep() => Say("physics");
        protected internal override void OnLateFrame() => Say("late");
        protected internal override void OnFrameEnd() => Say("end");
        protected internal override void OnDisabled() => Say("disabled");
        protected internal override void OnRemoved() => Say("removed");

        protected internal override void OnFrame()
        {
            Frames++;
            Say("frame");
        }
    }

    [FrameOrder(-1)]
    sealed class Early : Speaker;

    sealed class Faulty : Component
    {
        protected internal override void OnFrame() => throw new InvalidOperationException("boom");
    }

    [Fact]
    public void Callbacks_run_in_their_order()
    {
        var thing = new SceneObject("Thing");
        thing.AddComponent<Speaker>();
        heard.Add("added");
        Frames();
        thing.Destroy();
        Assert.True(thing != null);
        Frames();
        Assert.True(thing == null);
        Assert.Equal("created enabled added first physics frame late end physics frame late end disabled removed",
            string.Join(' ', heard));
    }

    [Fact]
    public void Inactive_objects_are_created_when_activated_and_run_by_order_then_age()
    {
        var parent = new SceneObject("Parent", active: false);
        parent.AddComponent<Speaker>().Says = "a-";
        new SceneObject("Child", parent.Transform).AddComponent<Early>().Says = "b-";
        Frames();
        Assert.Empty(heard);
        parent.SetActive(true);
        Assert.Equal(["a-created", "b-created", "a-enabled", "b-enabled"], heard);
        heard.Clear();
        Frames();
        Assert.Equal(["b-frame", "a-frame"], heard.Where(said => said.EndsWith("frame")));
        parent.GetComponent<Speaker>()!.Enabled = false;
        heard.Clear();
        Frames();
        Assert.DoesNotContain("a-frame", heard);
    }

    [Fact]
    public void An_exception_is_confined_to_its_callback()
    {
        var thing = new SceneObject("Thing");
        thing.AddComponent<Faulty>();
        var speaker = thing.AddComponent<Speaker>();
        Frames(2);
        Assert.Equal(2, speaker.Frames);
        Assert.Contains(Log.Errors, line => line.Contains("boom") && line.Contains("Thing Faulty"));
    }

    [Fact]
    public void A_copy_has_the_same_settings_and_refers_to_its_own_parts()
    {
        var original = new SceneObject("Zombie");
        var part = new SceneObject("Arm", original.Transform);
        var stranger = new SceneObject("Stranger");
        var speaker = original.AddComponent<Speaker>();
        (speaker.Friend, speaker.Says) = (part, "x-");
        part.AddComponent<Speaker>().Friend = stranger;
        Frames();

        var copy = original.Copy(new Vector3(1, 2, 3), Quaternion.Identity);

        Assert.Equal("Zombie(Clone)", copy.Name);
        Assert.Equal(new Vector3(1, 2, 3), copy.Transform.Position);
        var arm = copy.Transform.Find("Arm")!.SceneObject;
        Assert.Same(arm, copy.GetComponent<Speaker>()!.Friend);
        Assert.Same(stranger, arm.GetComponent<Speaker>()!.Friend);
        Assert.Equal(0, copy.GetComponent<Speaker>()!.Frames);
        Assert.Equal("x-created", heard.Last(said => said.EndsWith("created") && said.StartsWith("x-")));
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
