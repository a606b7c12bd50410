namespace QProject;

/// <summary>How the current spin of a reel in the gift machine was paid for.</summary>
/// <param name="type">A <see cref="DNATimeSpinType"/>.</param>
public sealed partial class DNAObjectTrackTimeSpin(int type, int gold)
{
    public int goldSpent = gold;
}
