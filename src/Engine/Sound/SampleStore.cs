using System.Collections.Concurrent;

namespace Morvane.Engine;

/// <summary>
/// Decodes takes on other threads, and caches those that were played last. Decoding is about 500 times faster than playing,
/// so a shot that is not decoded yet starts a few milliseconds late, and no frame waits for it.
/// </summary>
/// <param name="decode">Reads a sound file; returns null if it is damaged.</param>
sealed class SampleStore(Func<string, short[]?> decode)
{
    const long MaxBytes = 96 << 20;

    sealed class Entry(Task<Samples?> samples)
    {
        public readonly Task<Samples?> Samples = samples;
        public long LastUse;
    }

    readonly ConcurrentDictionary<string, Lazy<Entry>> entries = new();
    long uses, bytes;

    public Task<Samples?> Get(string path)
    {
        var entry = entries.GetOrAdd(path, static (path, store) =>
            new Lazy<Entry>(() => new Entry(Task.Run(() => store.Decode(path)))), this).Value;
        entry.LastUse = Interlocked.Increment(ref uses);
        return entry.Samples;
    }

    Samples? Decode(string path)
    {
        if (Resources.FindFile(path, ".ogg") is not { } file || decode(file) is not { Length: > 1 } data)
        {
            Log.ErrorOnce($"The sound {path} cannot be read");
            return null;
        }
        if (Interlocked.Add(ref bytes, data.Length * sizeof(short)) > MaxBytes)
            DropOldest();
        return new Samples(data);
    }

    void DropOldest()
    {
        foreach (var (path, entry) in entries.Where(entry => entry.Value.Value.Samples.IsCompleted).OrderBy(entry => entry.Value.Value.LastUse))
        {
            if (Interlocked.Read(ref bytes) <= MaxBytes * 3 / 4)
                return;
            if (entries.TryRemove(path, out _))
                Interlocked.Add(ref bytes, -(entry.Value.Samples.Result?.Data.Length ?? 0) * sizeof(short));
        }
    }
}
