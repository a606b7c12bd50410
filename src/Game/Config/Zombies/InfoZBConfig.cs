namespace QProject;

/// <summary>What the preview says about a kind of zombie.</summary>
public sealed class InfoZBConfig
{
    public byte TypeZombie;

    /// <summary>1 with a hat, with a shield.</summary>
    [Blank(0)] public byte HaveHat, HaveShield;

    /// <summary>Text id.</summary>
    public short IdString;
    public string des;

    /// <summary>The three numbers one after the other: 1610 is kind 16 with a hat.</summary>
    [NoColumn] public string keyFind;

    public void ParseData() => keyFind = $"{TypeZombie}{HaveHat}{HaveShield}";
}
