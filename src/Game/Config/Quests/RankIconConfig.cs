namespace QProject;

/// <summary>The badge of a rank: sprites from the back to the front; "E" is one that is not seen.</summary>
public sealed class RankIconConfig
{
    [Unique] public byte ID;
    public string back1, back2, icon1, icon2, icon3, icon4, icon5;

    /// <summary>Which frame carries the icons (there is one, 0), and how far they are moved up.</summary>
    [Blank(0)] public byte obIndexNeo;
    [Blank(0)] public float adjustY;
}
