namespace QProject;

public sealed partial class ConfigNotification
{
    public NotificationRecord? GetRecordByIndex(int index) => FindRecordByIndex(nameof(NotificationRecord.index), index);

    /// <summary>
    /// Returns the row for a time of day. The last row also applies after midnight, until the first one starts.
    /// </summary>
    public NotificationRecord GetRecordByTime(DateTime time) => records.FindLast(row => row.time <= time.Hour) ?? records[^1];
}
