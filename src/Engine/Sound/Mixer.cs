using System.Collections.Concurrent;

namespace Morvane.Engine;

/// <summary>Mixes all channels. The sound device calls it on its own thread, for a few milliseconds of sound at a time.</summary>
sealed class Mixer(Func<string, short[]?> decode)
{
    public const int Rate = 48000;

    /// <summary>Samples above this level are compressed, so that many shots at once do not distort.</summary>
    const float Knee = 0.8f;

    readonly SampleStore store = new(decode);
    readonly ConcurrentQueue<MixerChannel> started = new();
    readonly List<MixerChannel> channels = [];

    /// <summary>Decodes a sound in advance.</summary>
    public void Prepare(string path) => store.Get(path);

    /// <summary>Whether all sounds that were started are decoded.</summary>
    public bool IsReady => started.All(channel => channel.Source.IsCompleted) && channels.All(channel => channel.Source.IsCompleted);

    public void Start(MixerChannel channel, string path)
    {
        channel.Source = store.Get(path);
        started.Enqueue(channel);
    }

    /// <param name="output">Left and right samples, interleaved.</param>
    public void Mix(Span<float> output)
    {
        output.Clear();
        while (started.TryDequeue(out var channel))
            channels.Add(channel);
        for (int i = channels.Count - 1; i >= 0; i--)
            if (!channels[i].AddTo(output))
                channels.RemoveAt(i);
        foreach (ref float sample in output)
            if (MathF.Abs(sample) > Knee)
                sample = MathF.CopySign(Knee + (1 - Knee) * MathF.Tanh((MathF.Abs(sample) - Knee) / (1 - Knee)), sample);
    }
}
