namespace QProject;

/// <summary>A stage of a combo, which counts kills in quick succession.</summary>
public sealed class ConfigComboRecord
{
    [Unique] public byte ID;

    /// <summary>Number of kills from which the stage applies.</summary>
    public byte from;

    /// <summary>The caption, as an English text. If it is empty, the general caption for kills is shown.</summary>
    public string Description;

    /// <summary>The reward, in cash.</summary>
    public ushort gold;
    public ushort sound;
    [NoColumn] public EffectID eSound;

    public static ConfigComboRecord CreateConfigComboRecord(ConfigComboRecord temp) => (ConfigComboRecord)temp.MemberwiseClone();

    public void ParseData() => eSound = (EffectID)sound;
}
