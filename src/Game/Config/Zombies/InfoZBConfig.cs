namespace QProject;

/// <summary>The text about a kind of zombie in the preview.</summary>
public sealed class InfoZBConfig
{
    public byte TypeZombie;

    /// <summary>1 if it has a hat, or a shield.</summary>
    [Blank(0)] public byte HaveHat, HaveShield;

    /// <summary>Text id.</summary>
    public short IdString;
    public string des;

    /// <summary>The three numbers joined together: 1610 is kind 16 with a hat.</summary>
    [NoColumn] public string keyFind;

    public void ParseData() => keyFind = $"{TypeZombie}{HaveHat}{HaveShield}";
}
