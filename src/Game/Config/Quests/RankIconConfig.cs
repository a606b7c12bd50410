namespace QProject;

/// <summary>The badge of a rank: its sprites from back to front. "E" is an invisible one.</summary>
public sealed class RankIconConfig
{
    [Unique] public byte ID;
    public string back1, back2, icon1, icon2, icon3, icon4, icon5;

    /// <summary>The frame that contains the icons (there is only frame 0), and how far the icons are moved up.</summary>
    [Blank(0)] public byte obIndexNeo;
    [Blank(0)] public float adjustY;
}
