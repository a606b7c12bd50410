namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class DNAObjectTrackTimeSpin
{
    public int timeSpinType = type;
}
