namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Id of this device at the push service; empty, because no service is connected.</summary>
    public string oneSignalId = "";
}
