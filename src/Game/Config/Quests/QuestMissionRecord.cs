namespace QProject;

/// <summary>
/// Requirements and reward of a rank. The row of rank 0 contains what each rank past the end of the table adds.
/// </summary>
public sealed class QuestMissionRecord
{
    [Unique] public int missionId;
    public byte numberOfSkull;

    /// <summary>
    /// Skulls needed for the next rank. At least one, because a rank that needs none would be completed again and again.
    /// </summary>
    public int SkullsNeeded => Math.Max(1, (int)numberOfSkull);

    /// <summary>Gold, split among the quests of the rank.</summary>
    public int totalReward;

    public QuestMissionRecord CloneMe() => (QuestMissionRecord)MemberwiseClone();
}
