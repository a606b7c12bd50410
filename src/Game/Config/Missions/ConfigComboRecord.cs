namespace QProject;

/// <summary>A stage of kills in a row.</summary>
public sealed class ConfigComboRecord
{
    [Unique] public byte ID;

    /// <summary>The kill from which it holds.</summary>
    public byte from;

    /// <summary>The words shown; without them the count.</summary>
    public string Description;

    /// <summary>Cash.</summary>
    public ushort gold;
    public ushort sound;
    [NoColumn] public EffectID eSound;

    public static ConfigComboRecord CreateConfigComboRecord(ConfigComboRecord temp) => (ConfigComboRecord)temp.MemberwiseClone();

    public void ParseData() => eSound = (EffectID)sound;
}
