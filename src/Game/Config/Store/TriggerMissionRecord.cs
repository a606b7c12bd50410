namespace QProject;

/// <summary>A pack that is offered in a range of missions.</summary>
public sealed class TriggerMissionRecord
{
    [Unique] public byte index;
    public string namePack;
    public int missionMin, missionMax, packID, packIDBackup;
}
