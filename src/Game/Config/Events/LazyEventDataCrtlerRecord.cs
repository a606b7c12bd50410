namespace QProject;

/// <summary>A crate of an event.</summary>
public sealed class LazyEventDataCrtlerRecord
{
    [Unique] public int index;
    public string name;

    /// <summary>Price of an opening in event tokens.</summary>
    public int tokensNeed;

    /// <summary>Number of openings per big win.</summary>
    public int bigWinInloop;
}
