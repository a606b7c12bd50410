namespace QProject;

/// <summary>A sound or visual effect, and its file.</summary>
public sealed class EffConfig
{
    /// <summary>An <see cref="EffectID"/>.</summary>
    [Unique] public ushort id;

    /// <summary>"sound", or "eff" for a visual effect.</summary>
    public string type;
    public string path;
    public string des;

    /// <summary>Number of copies that are created before a battle.</summary>
    public byte num;
}
