namespace QProject;

/// <summary>A sound or an effect and the file that holds it.</summary>
public sealed class EffConfig
{
    /// <summary>An <see cref="EffectID"/>.</summary>
    [Unique] public ushort id;

    /// <summary>sound or eff.</summary>
    public string type;
    public string path;
    public string des;

    /// <summary>How many are made ready before a battle.</summary>
    public byte num;
}
