namespace QProject;

// Callers outside the game rely on these names.
public static partial class ReportLog
{
    /// <summary>The oldest first.</summary>
    public static IReadOnlyCollection<Report> Latest => state.Value.Latest;
}
