namespace QProject;

public sealed partial class QSystem
{
    /// <summary>The device for the push service: no service is attached.</summary>
    public string oneSignalId = "";
}
