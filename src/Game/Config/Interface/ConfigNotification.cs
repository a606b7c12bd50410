namespace QProject;

/// <summary>Notifications for players who are away.</summary>
public sealed partial class ConfigNotification : GConfigDataTable<NotificationRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(NotificationRecord.index));

    public NotificationRecord? GetRecordByOffTime(int day) => records.Find(row => row.time == day);
}
