namespace QProject;

public sealed class ConfigNotification : GConfigDataTable<NotificationRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(NotificationRecord.index));

    public NotificationRecord? GetRecordByIndex(int index) => FindRecordByIndex(nameof(NotificationRecord.index), index);

    /// <summary>The row whose hours hold a time; the last one reaches over midnight to the first.</summary>
    public NotificationRecord GetRecordByTime(DateTime time) => records.FindLast(row => row.time <= time.Hour) ?? records[^1];

    public NotificationRecord? GetRecordByOffTime(int day) => records.Find(row => row.time == day);
}
