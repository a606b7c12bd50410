namespace Morvane.Engine;

/// <summary>One take that is playing. The game sets the public fields; everything else belongs to the sound thread.</summary>
sealed class MixerChannel
{
    public Task<Samples?> Source = null!;

    /// <summary>Target volume on each side. It is reached within one call of <see cref="AddTo"/>, so that no step is audible.</summary>
    public volatile float Left, Right;

    /// <summary>Frames of the take per frame of the output.</summary>
    public volatile float Pitch = 1;

    public volatile bool Loops, IsPaused, IsStopped;

    /// <summary>The volumes that have been reached, on the way to <see cref="Left"/> and <see cref="Right"/>.</summary>
    float currentLeft, currentRight;

    /// <summary>Position in the take in frames; negative while the start is delayed.</summary>
    double position;

    bool isSounding;

    /// <param name="start">Position in the take at which to start, in seconds. A negative value waits that long.</param>
    public MixerChannel(double start) => position = start * Mixer.Rate;

    /// <summary>Adds its sound to the output, where left and right samples alternate. Returns false when it has ended.</summary>
    public bool AddTo(Span<float> output)
    {
        if (!Source.IsCompleted)
            return !IsStopped;
        if (Source.Result is not { } samples)
            return false;
        bool isSilent = IsPaused || IsStopped;
        if (isSilent && !isSounding)
            return !IsStopped;
        int frames = output.Length / 2, frame = 0;
        float pitch = Pitch;
        if (position < 0)
        {
            frame = (int)Math.Min(frames, Math.Ceiling(-position));
            position += frame;
            if (frame == frames)
                return true;
        }
        var (leftTarget, rightTarget) = isSilent ? (0, 0) : (Left, Right);
        if (!isSounding && position < 1)
            (currentLeft, currentRight) = (leftTarget, rightTarget);  // a shot starts at full volume
        isSounding = true;
        int remainingFrames = frames - frame;
        bool hasMore = Add(samples, output[(frame * 2)..], pitch,
            (leftTarget - currentLeft) / remainingFrames, (rightTarget - currentRight) / remainingFrames);
        (currentLeft, currentRight) = (leftTarget, rightTarget);
        isSounding = !isSilent;
        return hasMore && !IsStopped;
    }

    bool Add(Samples samples, Span<float> output, float pitch, float leftStep, float rightStep)
    {
        const float toUnit = 1f / 32768;
        ReadOnlySpan<short> data = samples.Data;
        int count = samples.Frames;
        bool loops = Loops;
        for (int i = 0; i < output.Length; i += 2)
        {
            if (position >= count)
            {
                if (!loops)
                    return false;
                position %= count;
            }
            int index = (int)position, next = index + 1 < count ? index + 1 : loops ? 0 : index;
            float fraction = (float)(position - index);
            currentLeft += leftStep;
            currentRight += rightStep;
            output[i] += (data[index * 2] + (data[next * 2] - data[index * 2]) * fraction) * toUnit * currentLeft;
            output[i + 1] += (data[index * 2 + 1] + (data[next * 2 + 1] - data[index * 2 + 1]) * fraction) * toUnit * currentRight;
            position += pitch;
        }
        return true;
    }
}
