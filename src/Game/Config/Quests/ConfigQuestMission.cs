namespace QProject;

/// <summary>The ranks. Those past the end of the table are extrapolated without a limit.</summary>
public sealed class ConfigQuestMission : GConfigDataTable<QuestMissionRecord>
{
    readonly Dictionary<int, QuestMissionRecord> dicConfigLoop = [];
    QuestMissionRecord? configLoop;

    protected override void OnDataLoaded()
    {
        configLoop = RemoveFirst(rank => rank.missionId == 0);
        RebuildIndexField<int>(nameof(QuestMissionRecord.missionId));
    }

    /// <summary>Returns null only if the table is empty.</summary>
    public QuestMissionRecord? GetMissionRecord(int missionId)
    {
        if (isEmpty)
            return null;
        if (FindRecordByIndex(nameof(QuestMissionRecord.missionId), missionId) is { } existing)
            return existing;
        if (dicConfigLoop.TryGetValue(missionId, out var cached))
            return cached;
        if (FindRecordByIndex(nameof(QuestMissionRecord.missionId), count) is not { } last)
            return null;
        var rank = last.CloneMe();
        rank.missionId = missionId;
        rank.numberOfSkull = (byte)(last.numberOfSkull + (configLoop?.numberOfSkull ?? 0) * (missionId - count));
        rank.totalReward = LoopRow.Extrapolate(last.totalReward, configLoop?.totalReward, missionId - count);
        return dicConfigLoop[missionId] = rank;
    }
}
