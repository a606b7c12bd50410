namespace QProject;

/// <summary>What a rank takes and pays. The row of rank 0 holds what each rank past the last written one adds.</summary>
public sealed class QuestMissionRecord
{
    [Unique] public int missionId;
    public byte numberOfSkull;

    /// <summary>At least one: a rank that takes none would be left again and again.</summary>
    public int SkullsNeeded => Math.Max(1, (int)numberOfSkull);

    /// <summary>Gold, spread over the rank's quests.</summary>
    public int totalReward;

    public QuestMissionRecord CloneMe() => (QuestMissionRecord)MemberwiseClone();
}
