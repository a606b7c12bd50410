using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests;

public class LiveContentTests : ContentTest
{
    public class Lamp : Component
    {
        public string label = "plain";
        public int power = 1;
        public SceneObject? next;
        public int woken;

        protected internal override void OnEnabled() => woken++;
    }

    const string First = """
        position: [1, 0, 0]
        components: [{Lamp: {label: A, power: 5}}]
        children: [{name: Keep, position: [1, 1, 1], components: [{Lamp: {label: B}}]}, {name: Gone}, {name: Twin}, {name: Twin}]
        """;

    const string Second = """
        position: [1, 0, 0]
        components: [{Lamp: {label: C, next: New/Inner}}]
        children: [{name: Keep, position: [2, 2, 2], components: [{Lamp: {label: B}}]}, {name: New, children: [{name: Inner, components: [Lamp]}]}, {name: Twin}, {name: Twin, tag: second}]
        """;

    public LiveContentTests() => ContentWatch.IsOn = true;

    static void Save(string file, string text)
    {
        Write(file + ".yaml", text);
        Resources.Refresh(file);
        AdvanceFrames();
    }

    static string Describe(Transform transform) =>
        transform.SceneObject.Tag + string.Concat(transform.Children.Select(child => $" {child.Name}[{Describe(child)}]"));

    [Fact]
    public void A_saved_template_updates_existing_objects_only_where_it_has_changed()
    {
        Write("Hall.yaml", First);
        var hall = Resources.Template("Hall")!.Create();
        var (lamp, keep) = (hall.GetComponent<Lamp>()!, hall.Transform.Find("Keep")!);
        hall.Transform.LocalPosition = new Vector3(9);
        keep.GetComponent<Lamp>()!.label = "set by the game";
        Save("Hall", Second);
        Assert.Equal(" Keep[] New[ Inner[]] Twin[] Twin[second]", Describe(hall.Transform));
        Assert.Equal(("C", 1, 1), (lamp.label, lamp.power, lamp.woken));
        Assert.Equal((new Vector3(9), new Vector3(2)), (hall.Transform.LocalPosition, keep.LocalPosition));
        Assert.Equal("set by the game", keep.GetComponent<Lamp>()!.label);
        Assert.Equal(("Inner", 1), (lamp.next!.Name, lamp.next.GetComponent<Lamp>()!.woken));
        Assert.Equal("C", Resources.Template("Hall")!.Original.GetComponent<Lamp>()!.label);
        Save("Hall", "name: [");
        Assert.Equal("C", lamp.label);
        Save("Hall", First);
        Assert.Equal(("A", 5, " Keep[] Gone[] Twin[] Twin[]"), (lamp.label, lamp.power, Describe(hall.Transform)));
    }

    [Fact]
    public void The_original_that_pools_copy_is_updated_and_not_replaced()
    {
        Write("Bullet.yaml", "components: [{Lamp: {power: 1}}]");
        var original = Resources.Template("Bullet")!.Original;
        Save("Bullet", "components: [{Lamp: {power: 2}}]");
        Assert.Equal(2, original.Copy().GetComponent<Lamp>()!.power);
        Assert.Same(original, Resources.Template("Bullet")!.Original);
    }

    [Fact]
    public void Objects_of_included_templates_and_of_scenes_are_updated_too()
    {
        Write("Part.yaml", "components: [{Lamp: {power: 1}}]");
        Write("Scenes/Room.yaml", "children: [{name: Left, template: Part}, {name: Right, template: Part, components: [{Lamp: {power: 7}}]}]");
        Scenes.Load("Room");
        AdvanceFrames();
        Save("Part", "components: [{Lamp: {power: 2}}]");
        Assert.Equal([2, 7], SceneObject.FindAll<Lamp>().Select(lamp => lamp.power));
        Save("Scenes/Room", "children: [{name: Right, template: Part}, {name: Middle}]");
        Assert.Equal(["Right", "Middle"], World.Current.Roots.Select(top => top.Name));
        Assert.Equal(2, SceneObject.FindFirst<Lamp>()!.power);
    }

    [Fact]
    public void A_saved_effect_restarts()
    {
        Write("Effects/pictures.yaml", "dot: {file: dot.png}");
        Write("Effects/emitters.yaml", "spark: {sprite: dot, burst: 3}");
        Write("Effects/Hit.yaml", "emitters: [{extends: spark}]");
        var hit = Resources.Template("Effects/Hit")!.Create().GetComponent<Effect>()!;
        AdvanceFrames();
        Assert.Equal(3, hit.ParticleCount);
        Save("Effects/Hit", "emitters: [{extends: spark, burst: 5}]");
        Assert.Equal(5, hit.ParticleCount);
        Save("Effects/emitters", "spark: {sprite: dot}\n");
        Save("Effects/Hit", "emitters: [{extends: spark, burst: 2}, {extends: spark}]");
        Assert.Equal((2, 2), (hit.ParticleCount, hit.Streams.Count));
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Effects_that_use_a_saved_file_change_too()
    {
        Write("Effects/pictures.yaml", "dot: {file: dot.png}");
        Write("Effects/emitters.yaml", "spark: {sprite: dot, burst: 3}");
        Write("Effects/Hit.yaml", "emitters: [{extends: spark}]");
        Write("Effects/BigHit.yaml", "{extends: Effects/Hit, size: 2}");
        var bigHit = Resources.Template("Effects/BigHit")!.Create().GetComponent<Effect>()!;
        AdvanceFrames();
        Save("Effects/Hit", "emitters: [{extends: spork}]");
        Save("Effects/Hit", "emitters: [{extends: spark, burst: 5}]");
        Assert.Equal(5, bigHit.ParticleCount);
        _ = Resources.Effect("Effects/Hit");
        Save("Effects/emitters", "spark: {sprite: dot, rate: 7}");
        Assert.Equal(7, Resources.Effect("Effects/Hit").Emitters[0].Rate);
    }

    [Fact]
    public void An_effect_can_be_saved_while_it_plays()
    {
        Write("Effects/pictures.yaml", "dot: {file: dot.png}");
        Write("Effects/emitters.yaml", "spark: {sprite: dot, rate: 9}");
        Write("Effects/Flash.yaml", "emitters: [{extends: spark}]");
        var flash = new SceneObject("Muzzle").AddComponent<Effect>();
        (flash.PlaysWhenEnabled, flash.Path) = (false, "Effects/Flash");
        flash.Play();
        AdvanceFrames();
        Save("Effects/Flash", "emitters: [{extends: spark, burst: 2}]");
        flash.Play();
        AdvanceFrames();
        Assert.Equal(2, flash.ParticleCount);
        AssertNoFaults(Log.Errors);
    }

    [Theory]
    [InlineData("Effects/emitters", "spark: {sprite: dot", "Effects/emitters.yaml cannot be reloaded: emitters.yaml:2: ")]
    [InlineData("Sign", "components: [{{Lamp: {power: 2}}}]", "content/Sign.yaml:1: a key must be a word: is a bracket doubled?")]
    public void A_saved_mistake_does_not_end_the_game(string file, string text, string message)
    {
        Write("Effects/pictures.yaml", "dot: {file: dot.png}");
        Write("Effects/emitters.yaml", "spark: {sprite: dot}");
        Write("Sign.yaml", "components: [Lamp]");
        var sign = Resources.Template("Sign")!.Create();
        Save(file, text);
        Assert.StartsWith(message, Assert.Single(Log.Errors));
        Assert.Equal(1, sign.GetComponent<Lamp>()!.power);
    }

    [Fact]
    public void A_saved_template_reports_clicks_that_nothing_handles()
    {
        Write("Sign.yaml", "components: [Button]");
        Resources.Template("Sign")!.Create();
        Save("Sign", "components: [{Button: {click: Opne}}]");
        Assert.Equal("content/Sign.yaml:1: no component has a [Message] method Opne", Assert.Single(Log.Errors));
    }

    [Fact]
    public void Objects_that_outlive_their_scene_are_still_updated()
    {
        Write("Scenes/Start.yaml", "children: [{name: Core, components: [{Lamp: {power: 1}}]}, {name: Logo}]");
        Write("Scenes/Room.yaml", "children: [{name: Door}]");
        Scenes.Load("Start");
        AdvanceFrames();
        var core = SceneObject.FindFirst<Lamp>()!;
        core.SceneObject.KeepAcrossScenes = true;
        Scenes.Load("Room");
        AdvanceFrames();
        Save("Scenes/Start", "children: [{name: Core, components: [{Lamp: {power: 3}}]}, {name: Logo}, {name: Lights}]");
        Assert.Equal(3, core.power);
        Assert.Equal(["Core", "Door"], World.Current.Roots.Select(top => top.Name).Order());
    }

    [Fact]
    public void A_label_shows_its_new_text()
    {
        Write("Sign.yaml", "components: [{Label: {text: A}}]");
        var label = Resources.Template("Sign")!.Create().GetComponent<Label>()!;
        float before = label.Width;
        Save("Sign", "components: [{Label: {text: A and more}}]");
        Assert.True(label.Width > before);
    }

    [Fact]
    public async Task Saving_a_file_is_noticed()
    {
        Write("Hall.yaml", First);
        var lamp = Resources.Template("Hall")!.Create().GetComponent<Lamp>()!;
        using var watch = new ContentWatch();
        await watch.Started;
        Write("Hall.yaml", Second);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            watch.ReloadChangedFiles();
            return lamp.label == "C";
        }, 5000));
    }
}
