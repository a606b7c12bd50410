namespace QProject;

public sealed partial class DNAObjectTrackTimeSpin
{
    public int timeSpinType = type;
}
