namespace QProject;

/// <summary>A pack offered between two missions.</summary>
public sealed class TriggerMissionRecord
{
    [Unique] public byte index;
    public string namePack;
    public int missionMin, missionMax, packID, packIDBackup;
}
