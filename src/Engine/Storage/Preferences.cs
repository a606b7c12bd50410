namespace Morvane.Engine;

/// <summary>
/// Entries that outlive the run, each a whole number, a number or a text. They reach the disk with <see cref="Save"/>. An
/// entry that is asked for as another kind answers the fallback.
/// </summary>
public static class Preferences
{
    sealed class Entries
    {
        public readonly PreferencesFile File = new(Path.Combine(Device.Folder, "preferences"), new SaveDisk());
        public readonly bool IsTaken = !writer.TryTake(Path.Combine(Device.Folder, "preferences.lock"));
        public Dictionary<string, object> Values;
        public PreferencesState State;
        public readonly HashSet<string> Changed = [];

        public Entries()
        {
            (Values, State) = File.Load();
            if (IsTaken)
                Log.Error($"Another copy of the game is running in {Device.Folder}: this one saves nothing");
            else
                File.Finish();
        }
    }

    static readonly PerRun<Entries> entries = new(() => new Entries());
    static readonly PerRun<Action?> written = new(() => null);
    static readonly ProfileLock writer = new();

    /// <summary>How the entries of this run came back from the disk.</summary>
    public static PreferencesState State => entries.Value.State;

    /// <summary>The entries that differ from what the last save wrote.</summary>
    public static IReadOnlyCollection<string> Changed => entries.Value.Changed;

    /// <summary>Another copy of the game was here first. This one has read what that one saved last, and writes nothing.</summary>
    public static bool IsTaken => entries.Value.IsTaken;

    /// <summary>Called after each save, for whoever tries what a game finds that ends right then.</summary>
    public static Action? Written { get => written.Value; set => written.Value = value; }

    public static bool Has(string key) => entries.Value.Values.ContainsKey(key);

    public static int GetInt(string key, int fallback = 0) => Get(key, fallback);

    public static float GetFloat(string key, float fallback = 0) => Get(key, fallback);

    public static string GetText(string key, string fallback = "") => Get(key, fallback);

    public static void SetInt(string key, int value) => Set(key, value);

    public static void SetFloat(string key, float value) => Set(key, value);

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
    /// What lies on the disk is all that is left of a save that cannot be read or must not be touched: this run writes nothing over it.
    /// </summary>
    static bool MustKeepFiles => IsTaken || State is PreferencesState.Failed or PreferencesState.Busy;

    /// <summary>The entries could be read, but make no sense to the game. From now on they count as <see cref="PreferencesState.Failed"/>.</summary>
    public static void GiveUp() => entries.Value.State = PreferencesState.Failed;

    /// <summary>
    /// Goes back to the entries of the save before the newest, for a game to which the newest make no sense. False when there
    /// is none; they then stay.
    /// </summary>
    public static bool TakePrevious()
    {
        var now = entries.Value;
        if (now.State == PreferencesState.LoadedPrevious || now.File.LoadPrevious() is not { } values)
            return false;
        (now.Values, now.State) = (values, PreferencesState.LoadedPrevious);
        return true;
    }

    /// <summary>
    /// Writes all entries to the disk. False when that failed, which is logged, or when this run must not write; what was there before is
    /// then still there.
    /// </summary>
    public static bool Save()
    {
        if (MustKeepFiles || !entries.Value.File.Save(entries.Value.Values))
            return false;
        entries.Value.Changed.Clear();
        Written?.Invoke();
        return true;
    }

    static void Set<T>(string key, T value) where T : IEquatable<T>
    {
        var now = entries.Value;
        if (now.Values.GetValueOrDefault(key) is T before && before.Equals(value))
            return;
        now.Values[key] = value;
        now.Changed.Add(key);
    }

    /// <summary>The run is over: another copy of the game may write here.</summary>
    internal static void Release() => writer.Release();

    static T Get<T>(string key, T fallback) => entries.Value.Values.GetValueOrDefault(key) is T value ? value : fallback;
}
