namespace QProject;

/// <summary>A pack offered at a rank.</summary>
public sealed class TriggerRankRecord
{
    [Unique] public byte index;
    public string namePack;
    public int rank, packID, packIDBackup;
}
