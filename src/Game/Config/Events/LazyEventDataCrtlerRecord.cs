namespace QProject;

/// <summary>A crate of an event.</summary>
public sealed class LazyEventDataCrtlerRecord
{
    [Unique] public int index;
    public string name;

    /// <summary>Event tokens that opening it costs.</summary>
    public int tokensNeed;

    /// <summary>Every how many openings there is a big win.</summary>
    public int bigWinInloop;
}
