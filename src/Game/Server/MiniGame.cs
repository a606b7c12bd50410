namespace QProject;

/// <summary>One of the four places of the crossbow trial, as the server has opened it.</summary>
public sealed class MiniGame
{
    public bool isVisible;

    /// <summary>The time in which the mini game is open, by the server's clock, without both moments.</summary>
    public DateTime timeToStart, timeToEnd;

    /// <summary>The kind of tickets that it sells; -1 before it was opened.</summary>
    public int sellingType = -1;

    public bool IsOpenAt(DateTime time) => timeToStart < time && time < timeToEnd;
}
