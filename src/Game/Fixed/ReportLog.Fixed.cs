namespace QProject;

public static partial class ReportLog
{
    /// <summary>The oldest first.</summary>
    public static IReadOnlyCollection<Report> Latest => state.Value.Latest;
}
