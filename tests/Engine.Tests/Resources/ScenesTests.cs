using Xunit;

namespace Morvane.Engine.Tests;

public class ScenesTests : ContentTest
{
    public class Guest : Component
    {
        public string? neighbour;
        public int firstFrame;
        public bool left;

        protected internal override void OnCreated() => neighbour = SceneObject.Find("Second/Inner")?.Name;

        protected internal override void OnFirstFrame() => firstFrame = Clock.Frame;

        protected internal override void OnRemoved() => left = true;
    }

    public ScenesTests()
    {
        Write("Scenes/Map.yaml", "children: [{name: First, components: [Guest]}, {name: Second, children: [{name: Inner}]}, {name: Off, active: false}]");
        Write("Scenes/Hospital.yaml", "children: [{name: Bed}]");
        Scenes.Names = ["Map", "Hospital"];
    }

    static string[] RootNames => [.. World.Current.Roots.Select(top => top.Name)];

    [Fact]
    public void A_scene_is_loaded_in_the_next_frame_and_only_persistent_objects_remain()
    {
        new SceneObject("System").KeepAcrossScenes = true;
        new SceneObject("Old");
        Assert.Equal(-1, Scenes.Current);
        Scenes.Load(0);
        Assert.Equal(["System", "Old"], RootNames);
        AdvanceFrames();
        Assert.Equal(["System", "First", "Second", "Off"], RootNames);
        Assert.Equal((0, "Map"), (Scenes.Current, Scenes.CurrentName));
        var guest = SceneObject.FindFirst<Guest>()!;
        Assert.Equal(("Inner", Clock.Frame), (guest.neighbour, guest.firstFrame));
        Scenes.Load("Hospital");
        AdvanceFrames();
        Assert.Equal(["System", "Bed"], RootNames);
        Assert.True(guest.left);
    }

    [Fact]
    public void A_scene_loaded_in_the_background_waits_at_90_percent_until_it_may_activate()
    {
        var loading = Scenes.LoadInBackground(1);
        loading.MayActivate = false;
        Assert.Equal(0, loading.Progress);
        AdvanceFrames(3);
        Assert.Equal((0.9f, false, -1), (loading.Progress, loading.IsDone, Scenes.Current));
        loading.MayActivate = true;
        AdvanceFrames();
        Assert.Equal((1f, true, 1), (loading.Progress, loading.IsDone, Scenes.Current));
    }

    [Fact]
    public void A_scene_that_cannot_be_read_does_not_replace_the_old_one()
    {
        Scenes.Load(1);
        AdvanceFrames();
        Scenes.Load("Moon");
        AdvanceFrames();
        Assert.Equal(["Bed"], RootNames);
        Assert.Equal("There is no resource Scenes/Moon", Assert.Single(Log.Errors));
    }
}
