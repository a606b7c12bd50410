using System.Collections.Concurrent;

namespace Morvane.Engine;

/// <summary>Detects content files that are saved while the game runs, and reloads them between two frames.</summary>
sealed class ContentWatch : IDisposable
{
    /// <summary>Time to wait after the last change, because editors write a file in several steps.</summary>
    static readonly TimeSpan settleTime = TimeSpan.FromMilliseconds(60);

    static readonly PerRun<bool> isOn = new(() => false);

    readonly FileSystemWatcher watcher = new(Resources.Folder)
    {
        IncludeSubdirectories = true, NotifyFilter = NotifyFilters.LastWrite | NotifyFilters.FileName,
    };

    readonly ConcurrentDictionary<string, DateTime> saveTimes = new();

    /// <summary>
    /// The task that starts the watcher. It runs in the background, because the system walks through all folders for it.
    /// </summary>
    public Task Started { get; }

    /// <summary>While it is on, templates remember the objects that were created from them, in order to update them.</summary>
    public static bool IsOn
    {
        get => isOn.Value;
        set => isOn.Value = value;
    }

    public ContentWatch()
    {
        IsOn = true;
        watcher.Changed += (_, change) => RecordChange(change.FullPath);
        watcher.Created += (_, change) => RecordChange(change.FullPath);
        watcher.Renamed += (_, change) => RecordChange(change.FullPath);
        Started = Task.Run(Start);
    }

    void Start()
    {
        try
        {
            watcher.EnableRaisingEvents = true;
        }
        catch (IOException error)
        {
            Log.Info($"Files in content that change during this run are not reloaded: {error.Message}");
        }
    }

    void RecordChange(string file) => saveTimes[file] = DateTime.UtcNow;

    public void ReloadChangedFiles()
    {
        if (saveTimes.IsEmpty)
            return;
        foreach (var (file, saveTime) in saveTimes)
            if (DateTime.UtcNow - saveTime > settleTime && saveTimes.TryRemove(file, out _))
                Resources.Refresh(Path.ChangeExtension(Path.GetRelativePath(Resources.Folder, file), null));
    }

    public void Dispose()
    {
        Started.Wait();
        watcher.Dispose();
    }
}
