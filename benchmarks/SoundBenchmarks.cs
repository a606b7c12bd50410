using BenchmarkDotNet.Attributes;
using Morvane.Engine;

namespace Morvane.Benchmarks;

/// <summary>Measures what the sound thread does for 10 ms of sound while 64 sounds play, the maximum.</summary>
[MemoryDiagnoser]
public class SoundBenchmarks
{
    readonly float[] output = new float[Mixer.Rate / 100 * 2];
    Mixer mixer = null!;

    [GlobalSetup]
    public void StartSounds()
    {
        mixer = new Mixer(_ => new short[96000]);
        for (int i = 0; i < 64; i++)
            mixer.Start(new MixerChannel(0) { Left = 0.1f, Right = 0.1f, Pitch = 1.1f, Loops = true }, "Sound/Boss/Butcher_Howl_0001");
        SpinWait.SpinUntil(() => mixer.IsReady);
    }

    [Benchmark]
    public void Mix_64_sounds() => mixer.Mix(output);
}
