namespace QProject;

public sealed partial class DeltaDNATrackingMng
{
    /// <summary>The player has reached a rank, whose rewards come next.</summary>
    public void PreLevelUp(int level, LevelUpConfig rewards) { }
}
