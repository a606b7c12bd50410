namespace Morvane.Engine;

public enum PreferencesState
{
    /// <summary>There was no file: this player is new here.</summary>
    FirstStart,

    Loaded,

    /// <summary>The newest file was damaged; the one before it was taken.</summary>
    LoadedPrevious,

    /// <summary>There are files, but none could be read. Nothing is known about the player, who is not new.</summary>
    Failed,

    /// <summary>There is a save, but another program holds it. Nothing is known about the player, who is not new.</summary>
    Busy,
}
