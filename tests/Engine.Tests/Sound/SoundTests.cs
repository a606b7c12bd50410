using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests;

public class SoundTests : ContentTest
{
    public SoundTests() => Write("Sound/index.tsv", """
        path	ids	category	loop	seconds	render
        Sound/Shot	1	gun	0	0.5	1
        Sound/Shot~2		gun	0	0.3	1
        Sound/Rain	2	ambience	1	2.0	1
        Sound/Step	3	step	0	long	1
        Sound/UI/Click_Normal_0001	4	ui	0	0.3	1
        """);

    static SoundPlayer AddPlayer(string path, Action<SoundPlayer>? configure = null)
    {
        var player = new SceneObject("Radio").AddComponent<SoundPlayer>();
        player.Sound = Resources.Sound(path);
        configure?.Invoke(player);
        return player;
    }

    [Fact]
    public void A_sound_lasts_as_long_as_the_index_says_at_any_time_scale()
    {
        Clock.Scale = 0;
        var lengths = Enumerable.Range(0, 20).Select(_ => Sounds.Play("Sound/Shot")).Distinct().Order();
        Assert.Equal([0.3f, 0.5f], lengths);
        var player = AddPlayer("Sound/Rain", player => player.Pitch = 2);
        player.Play(delay: 0.1f);
        AdvanceFrames(14);
        Assert.Equal(21, Sounds.Count);
        AdvanceFrames(12);
        Assert.Equal((1, true), (Sounds.Count, player.IsPlaying));
        player.Pause();
        AdvanceFrames(100);
        Assert.False(player.IsPlaying);
        player.Play();
        AdvanceFrames(28);
        Assert.True(player.IsPlaying);
        AdvanceFrames(2);
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void A_looping_sound_plays_until_it_is_stopped_or_its_object_is_deactivated()
    {
        var player = AddPlayer("Sound/Rain", player => (player.Loop, player.PlaysWhenEnabled) = (true, true));
        player.Play();
        AdvanceFrames(500);
        Assert.True(player.IsPlaying);
        player.SceneObject.SetActive(false);
        Assert.False(player.IsPlaying);
        player.SceneObject.SetActive(true);
        Assert.True(player.IsPlaying);
        player.FadeTo(0.5f, 1);
        AdvanceFrames(25);
        Assert.Equal(0.75f, player.Volume, 0.01f);
        AdvanceFrames(26);
        Assert.Equal(0.5f, player.Volume, 0.001f);
        player.SceneObject.DestroyNow();
        AdvanceFrames();
        Assert.Equal(0, Sounds.Count);
    }

    [Fact]
    public void Paused_sounds_wait_and_sounds_started_meanwhile_are_heard()
    {
        Sounds.Play("Sound/Shot");
        Sounds.Play("Sound/Shot", group: SoundGroup.Music);
        Sounds.PauseEffects();
        Sounds.Play("Sound/Shot");
        AdvanceFrames(60);
        Assert.Equal(1, Sounds.Count);
        Sounds.ResumeEffects();
        AdvanceFrames(5);
        Assert.Equal(1, Sounds.Count);
        Sounds.PauseEffects();
        Sounds.StopPausedEffects();
        AdvanceFrames();
        Assert.Equal(0, Sounds.Count);
    }

    [Fact]
    public void Every_button_has_a_click_sound_unless_it_is_cleared()
    {
        var button = new SceneObject("Invisible").AddComponent<Button>();
        PointerEvents.Click(button.SceneObject);
        button.Sound = "";
        PointerEvents.Click(button.SceneObject);
        Assert.Equal(1, Sounds.Count);
    }

    [Fact]
    public void A_missing_sound_is_silent_and_logged()
    {
        Assert.Equal((0, 0), (Sounds.Play("Sound/None"), Sounds.Play("Sound/Step")));
        Assert.Equal(
        [
            "content/Sound/index.tsv:5: Sound/Step needs its length in seconds, not \"long\"",
            "There is no sound Sound/None", "There is no sound Sound/Step"
        ], Log.Errors);
    }

    /// <summary>Creates a mixer in which half a second of a constant tone replaces every file.</summary>
    static Mixer CreateMixer()
    {
        Write("Sound/Shot.ogg", "");
        Write("Sound/Shot~2.ogg", "");
        Write("Sound/Rain.ogg", "");
        Sounds.Volume = 1;
        return Sounds.Mixer = new Mixer(file => [.. Enumerable.Repeat((short)8192, file.EndsWith("Rain.ogg", StringComparison.Ordinal) ? 960 : 48000)]);
    }

    /// <summary>Returns the next 10 ms of sound, after all requested files have been decoded.</summary>
    static float[] Mix(Mixer mixer)
    {
        Assert.True(SpinWait.SpinUntil(() => mixer.IsReady, 10_000));
        float[] output = new float[960];
        mixer.Mix(output);
        return output;
    }

    [Fact]
    public void The_mixer_applies_delay_volume_groups_and_position()
    {
        var mixer = CreateMixer();
        Sounds.SetVolume(SoundGroup.Voices, 0.5f);
        Sounds.Play("Sound/Shot", delay: 0.005f, group: SoundGroup.Voices);
        float[] first = Mix(mixer);
        Assert.Equal((0, 0.125f), (first[478], first[480]));
        Sounds.SetVolume(SoundGroup.Voices, 0);
        AdvanceFrames();
        float[] fading = Mix(mixer);
        Assert.True(fading[0] > 0.12f && fading[500] is > 0.05f and < 0.07f && fading[^1] < 0.001f);

        var listener = new SceneObject("Ears").Transform;
        Sounds.Listener = listener;
        Sounds.PlayAt("Sound/Shot", new Vector3(8, 0, 0));
        float[] right = Mix(mixer);
        Assert.True(right[1] > 2 * right[0] && right[1] < 0.2f, $"{right[0]} {right[1]}");
    }

    [Fact]
    public void Loops_are_seamless_and_many_sounds_do_not_clip()
    {
        var mixer = CreateMixer();
        var rain = AddPlayer("Sound/Rain", player => player.Loop = true);
        rain.Play();
        Assert.All(Mix(mixer).Concat(Mix(mixer)), sample => Assert.Equal(0.25f, sample, 0.0001f));
        rain.Pause();
        AdvanceFrames();
        Mix(mixer);
        Assert.All(Mix(mixer), sample => Assert.Equal(0, sample));
        for (int i = 0; i < 100; i++)
            Sounds.Play("Sound/Shot");
        Assert.All(Mix(mixer), sample => Assert.InRange(sample, 0.9f, 1f));
        Assert.Equal(64, Sounds.Count);
    }
}
