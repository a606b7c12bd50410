namespace Morvane.Engine;

public enum PreferencesState
{
    /// <summary>There was no save: this is a new player.</summary>
    FirstStart,

    Loaded,

    /// <summary>The newest save was damaged or invalid, so the previous one was loaded.</summary>
    LoadedPrevious,

    /// <summary>There are saves, but none could be read. The player is not new, but otherwise unknown.</summary>
    Failed,

    /// <summary>There is a save, but another program has locked it. The player is not new, but otherwise unknown.</summary>
    Busy,
}
