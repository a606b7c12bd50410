namespace QProject;

/// <summary>A pack offered at a player level.</summary>
public sealed class TriggerRankRecord
{
    [Unique] public byte index;
    public string namePack;
    public int rank, packID, packIDBackup;
}
