using System.Collections.Concurrent;

namespace Morvane.Engine;

/// <summary>
/// Caches what was read from the files of one kind, by resource path, until it is no longer used. Each kind of resource has
/// one, in a static field beside its method on <see cref="Resources"/>. It is thread-safe.
/// </summary>
/// <param name="read">Creates the resource from its path and its file. Exceptions are logged with the file's name.</param>
/// <param name="extensions">File extensions, such as ".glb", the preferred one first.</param>
public sealed class ResourceCache<T>(Func<string, string, T?> read, params string[] extensions) : ResourceCache where T : class
{
    sealed class Entry
    {
        public bool IsRead;
        public T? Resource;
        public WeakReference<T>? WeakResource;

        /// <summary>Makes the reference strong again if the resource is still in use; else it counts as never read.</summary>
        public void RestoreReferences()
        {
            if (WeakResource == null)
                return;
            IsRead = WeakResource.TryGetTarget(out Resource);
            WeakResource = null;
        }
    }

    readonly PerRun<ConcurrentDictionary<string, Entry>> entries = new(() => new());

    /// <summary>Returns null if there is no such file or it cannot be read, which is logged once.</summary>
    public T? Get(string path)
    {
        var entry = entries.Value.GetOrAdd(Resources.NormalizeSlashes(path), static _ => new Entry());
        if (Volatile.Read(ref entry.Resource) is { } resource)
            return resource;
        lock (entry)
        {
            entry.RestoreReferences();
            if (!entry.IsRead)
            {
                AddToUsed(this);
                (entry.Resource, entry.IsRead) = (Read(Resources.NormalizeSlashes(path)), true);
            }
            return entry.Resource;
        }
    }

    /// <summary>All resources that are in the cache at the moment.</summary>
    public IEnumerable<T> CachedResources => entries.Value.Values.Select(entry => entry.Resource).OfType<T>();

    /// <summary>Removes a resource from the cache, so that the next call reads it again.</summary>
    public void Remove(string path) => entries.Value.TryRemove(Resources.NormalizeSlashes(path), out _);

    /// <summary>Removes all resources from the cache.</summary>
    public void Clear() => entries.Value.Clear();

    T? Read(string path)
    {
        if (Resources.FindFile(path, extensions) is not { } file)
        {
            Log.ErrorOnce($"There is no resource {path}");
            return null;
        }
        try
        {
            return read(path, file);
        }
        catch (ContentException mistake)
        {
            Log.Error($"{Resources.GetDisplayPath(file)}:{mistake.Line}: {mistake.Message}");
        }
        catch (Exception error)
        {
            string kind = error is InvalidDataException or IOException ? "" : $"{error.GetType().Name}: ";
            Log.Error($"{Resources.GetDisplayPath(file)} cannot be read: {kind}{error.Message}");
        }
        return null;
    }

    // Other threads may request resources meanwhile. Entries that are still being read can be skipped.

    internal override void WeakenReferences()
    {
        foreach (var entry in entries.Value.Values)
            if (entry.Resource != null)
                lock (entry)
                    (entry.WeakResource, entry.Resource) = (new WeakReference<T>(entry.Resource), null);
    }

    internal override void RestoreReferences()
    {
        foreach (var entry in entries.Value.Values)
            if (entry.WeakResource != null)
                lock (entry)
                    entry.RestoreReferences();
    }
}

public abstract class ResourceCache
{
    static readonly PerRun<HashSet<ResourceCache>> usedCaches = new(() => []);

    private protected static void AddToUsed(ResourceCache cache)
    {
        lock (usedCaches)
            usedCaches.Value.Add(cache);
    }

    /// <summary>
    /// Releases resources that only the caches reference. The garbage collector finds
    /// them, so no reference counting is needed.
    /// </summary>
    internal static void ReleaseUnused()
    {
        ResourceCache[] caches;
        lock (usedCaches)
            caches = [.. usedCaches.Value];
        foreach (var cache in caches)
            cache.WeakenReferences();
        GC.Collect();
        foreach (var cache in caches)
            cache.RestoreReferences();
    }

    internal abstract void WeakenReferences();

    internal abstract void RestoreReferences();
}
