using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests.Effects;

public class EffectTests : ContentTest
{
    public EffectTests()
    {
        Write("Effects/pictures.yaml", "dot: {file: dot.png}\n");
        Write("Effects/emitters.yaml", "spark: {sprite: dot, burst: 3, lifetime: 0.5}\n");
    }

    static Effect Play(string text, Vector3 position = default)
    {
        Write("Effects/Tried.yaml", text);
        var effect = new SceneObject("Effect").AddComponent<Effect>();
        effect.Transform.Position = position;
        effect.Path = "Effects/Tried";
        return effect;
    }

    [Fact]
    public void A_flash_shorter_than_a_frame_is_visible_for_one_frame()
    {
        var effect = Play("""
            duration: 0.02
            emitters: [{extends: spark, lifetime: 0.03}]
            lights: [{colour: [1, 1, 1], duration: 0.02}]
            """);
        var lights = new List<LightState>();

        AdvanceFrames(1, 0.1f);
        effect.CollectLights(lights);
        Assert.Equal(3, effect.ParticleCount);
        Assert.Single(lights);

        AdvanceFrames(1, 0.1f);
        Assert.False(effect.IsAlive);
    }

    [Fact]
    public void Replaying_an_effect_keeps_its_existing_particles()
    {
        var effect = Play("emitters: [{extends: spark}]\nduration: 0.1");
        AdvanceFrames();
        effect.Play();
        AdvanceFrames();
        Assert.Equal(6, effect.ParticleCount);

        effect.Restart();
        AdvanceFrames();
        Assert.Equal(3, effect.ParticleCount);
    }

    [Fact]
    public void An_effect_moved_and_replayed_within_a_frame_emits_at_both_positions()
    {
        var effect = Play("emitters: [{sprite: dot, burst: 1, lifetime: 9}]");
        effect.Clear();
        foreach (int x in (ReadOnlySpan<int>)[1, 2])
        {
            effect.Transform.Position = new Vector3(x, 0, 0);
            effect.PlayHere();
        }
        AdvanceFrames();
        Assert.Equal([1, 2], effect.Streams[0].Particles.ToArray().Select(static particle => particle.Position.X));
    }

    [Fact]
    public void The_emission_rate_is_independent_of_the_frame_length()
    {
        var effect = Play("emitters: [{sprite: dot, rate: 50, lifetime: 10}]");
        AdvanceFrames(1, 0.05f);
        AdvanceFrames(20, 0.05f);
        Assert.Equal(50, effect.ParticleCount);
        effect.Stop();
        AdvanceFrames(20, 0.05f);
        Assert.Equal(50, effect.ParticleCount);
        Assert.True(effect.IsAlive);
    }

    [Fact]
    public void Particles_expire_although_their_effect_restarts_every_frame()
    {
        var effect = Play("emitters: [{sprite: dot, burst: 1, lifetime: 0.5}]");
        for (int i = 0; i < 50; i++)
        {
            effect.Play();
            AdvanceFrames(1, 0.1f);
        }
        Assert.InRange(effect.ParticleCount, 5, 6);
    }

    [Fact]
    public void Code_can_emit_and_change_single_particles()
    {
        var effect = Play("emitters: [{sprite: dot, lifetime: 1}]");
        effect.Emit(new Vector3(1, 2, 3), Vector3.Zero, 0.5f, 100, Color.White);
        foreach (ref var particle in effect.Streams[0].Particles)
            particle.Velocity = Vector3.UnitX;
        AdvanceFrames(11, 0.1f);
        Assert.Equal(2, effect.Streams[0].Particles[0].Position.X, 3);
    }

    [Fact]
    public void Attached_particles_move_and_turn_with_the_effect()
    {
        var effect = Play("emitters: [{sprite: dot, burst: 1, offset: [0, 0, 1], attached: true, lifetime: 9}]", new Vector3(5, 0, 0));
        AdvanceFrames();
        effect.Transform.Position = Vector3.Zero;
        effect.Transform.Forward = Vector3.UnitX;
        AdvanceFrames();
        Assert.Equal(Vector3.UnitZ, effect.Streams[0].Particles[0].Position, (a, b) => Vector3.Distance(a, b) < 1e-4f);
    }

    [Fact]
    public void Decals_stick_to_colliders_outlive_the_effect_and_replace_the_oldest()
    {
        new SceneObject("Floor").AddComponent<BoxCollider>().Size = new Vector3(10, 1, 10);
        var effect = Play("decals: [{sprite: dot, burst: 20, direction: down, cone: 5, max_surface_distance: 3, lifetime: 60}]", new Vector3(0, 2, 0));
        AdvanceFrames();
        Assert.Equal(20, SurfaceDecals.Streams[0].Count);
        Assert.All(SurfaceDecals.Streams[0].Particles.ToArray(), decal => Assert.InRange(decal.Position.Y, 0.5f, 0.52f));

        for (int i = 0; i < 4; i++)
        {
            effect.Play();
            AdvanceFrames();
        }
        effect.SceneObject.DestroyNow();
        AdvanceFrames();
        Assert.Equal(48, SurfaceDecals.Streams[0].Count);
    }

    [Theory]
    [InlineData("emitters: [{extends: spark, cone: wide}]", "Tried.yaml:1: wide is no number")]
    [InlineData("duration: 1\nemitters:\n- {sprite: dit}", "Tried.yaml:3: there is no sprite dit")]
    [InlineData("emitters: [{extends: spork}]", "Tried.yaml:1: there is no emitter spork")]
    [InlineData("extends: Effects/Spark", "Tried.yaml:1: there is no effect Effects/Spark")]
    [InlineData("extends: Effects/Tried", "Tried.yaml:1: these effects refer to each other in a circle")]
    [InlineData("shake: 3", "Tried.yaml:1: shake must be a block of keys")]
    [InlineData("duration: [1", "Tried.yaml:2: ")]
    public void A_damaged_file_is_logged_with_its_line_and_replaced_by_a_placeholder(string text, string message)
    {
        var effect = Play(text);
        AdvanceFrames();
        Assert.Contains(message, Assert.Single(Log.Errors));
        Assert.Equal(1, effect.ParticleCount);
    }

    [Fact]
    public void Unknown_keys_are_logged_and_the_rest_of_the_effect_plays()
    {
        Write("Effects/emitters.yaml", "spark: {sprite: dot, burst: 3, colr: [1, 1, 1]}\n");
        var effect = Play("emitters: [{extends: spark}]\nsounds: [{delay: 9, name: Sound/Hit}]\nshake: {time: 1}");
        AdvanceFrames();
        Assert.Equal(
            ["emitters.yaml:1: effects have no key colr", "Tried.yaml:2: effects have no key name", "Tried.yaml:3: effects have no key time"],
            Log.Errors);
        Assert.Equal(3, effect.ParticleCount);
    }
}
