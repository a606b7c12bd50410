namespace QProject;

/// <summary>One of the four games of the crossbow trial, with the values from the server.</summary>
public sealed class MiniGame
{
    public bool isVisible;

    /// <summary>The game is open between these server times, exclusive.</summary>
    public DateTime timeToStart, timeToEnd;

    /// <summary>The kind of tickets that it sells; -1 before it was opened.</summary>
    public int sellingType = -1;

    public bool IsOpenAt(DateTime time) => timeToStart < time && time < timeToEnd;
}
