namespace Morvane.Engine;

/// <summary>
/// Entries that are kept between runs, each an int, float or string. <see cref="Save"/> writes them to the disk. If an entry
/// is read as another type, the fallback is returned.
/// </summary>
public static class Preferences
{
    sealed class Entries
    {
        public readonly PreferencesFile File = new(Path.Combine(Device.Folder, "preferences"), new SaveDisk());
        public readonly bool IsLockedByOtherProcess = !profileLock.TryAcquire(Path.Combine(Device.Folder, "preferences.lock"));
        public Dictionary<string, object> Values;
        public PreferencesState State;
        public readonly HashSet<string> Changed = [];

        public Entries()
        {
            (Values, State) = File.Load();
            if (IsLockedByOtherProcess)
                Log.Error($"Another copy of the game is running in {Device.Folder}: this one saves nothing");
            else
                File.Finish();
        }
    }

    static readonly PerRun<Entries> entries = new(() => new Entries());
    static readonly PerRun<Action?> written = new(() => null);
    static readonly ProfileLock profileLock = new();

    /// <summary>How the entries were loaded at the start of this run.</summary>
    public static PreferencesState State => entries.Value.State;

    /// <summary>Keys of the entries that differ from the last save.</summary>
    public static IReadOnlyCollection<string> Changed => entries.Value.Changed;

    /// <summary>Whether another copy of the game uses this folder. This one then only reads the last save.</summary>
    public static bool IsLockedByOtherProcess => entries.Value.IsLockedByOtherProcess;

    /// <summary>Called after each save. Used to test what the game finds if it ends at this moment.</summary>
    public static Action? Written { get => written.Value; set => written.Value = value; }

    public static bool Has(string key) => entries.Value.Values.ContainsKey(key);

    public static int GetInt(string key, int fallback = 0) => Get(key, fallback);

    public static float GetFloat(string key, float fallback = 0) => Get(key, fallback);

    public static string GetText(string key, string fallback = "") => Get(key, fallback);

    /// <summary>Changes an entry in memory. <see cref="Save"/> writes it to the disk.</summary>
    public static void SetInt(string key, int value) => Set(key, value);

    /// <inheritdoc cref="SetInt"/>
    public static void SetFloat(string key, float value) => Set(key, value);

    /// <inheritdoc cref="SetInt"/>
    public static void SetText(string key, string value) => Set(key, value);

    public static void Delete(string key)
    {
        if (entries.Value.Values.Remove(key))
            entries.Value.Changed.Add(key);
    }

    public static void DeleteAll()
    {
        entries.Value.Changed.UnionWith(entries.Value.Values.Keys);
        entries.Value.Values.Clear();
    }

    /// <summary>
    /// Whether this run must not overwrite the files, because they are all that is left of an
    /// unreadable save, or another program uses them.
    /// </summary>
    static bool IsReadOnly => IsLockedByOtherProcess || State is PreferencesState.Failed or PreferencesState.Busy;

    /// <summary>Called if the game finds the entries invalid. The state becomes <see cref="PreferencesState.Failed"/>.</summary>
    public static void MarkAsFailed() => entries.Value.State = PreferencesState.Failed;

    /// <summary>
    /// Loads the entries of the previous save, for a game that finds the newest ones invalid. If there is
    /// none, returns false and keeps the entries.
    /// </summary>
    public static bool RestorePrevious()
    {
        var current = entries.Value;
        if (current.State == PreferencesState.LoadedPrevious || current.File.LoadPrevious() is not { } values)
            return false;
        (current.Values, current.State) = (values, PreferencesState.LoadedPrevious);
        return true;
    }

    /// <summary>
    /// Writes all entries to the disk. Returns false if that failed, which is logged, or if this run must not
    /// write. The last save is then still there.
    /// </summary>
    public static bool Save()
    {
        if (IsReadOnly || !entries.Value.File.Save(entries.Value.Values))
            return false;
        entries.Value.Changed.Clear();
        Written?.Invoke();
        return true;
    }

    static void Set<T>(string key, T value) where T : IEquatable<T>
    {
        var current = entries.Value;
        if (current.Values.GetValueOrDefault(key) is T previous && previous.Equals(value))
            return;
        current.Values[key] = value;
        current.Changed.Add(key);
    }

    /// <summary>Called at the end of the run. Another copy of the game may then write here.</summary>
    internal static void Release() => profileLock.Release();

    static T Get<T>(string key, T fallback) => entries.Value.Values.GetValueOrDefault(key) is T value ? value : fallback;
}
