using Morvane.Engine;

namespace QProject;

/// <summary>Starts the attribution service, once.</summary>
public static partial class AppsFlyerManager
{
    static readonly PerRun<bool> hasStarted = new(() => false);

    /// <param name="deltaDNACustomerId">Id of the player for the service.</param>
    public static void Init(string? deltaDNACustomerId) => hasStarted.Value = true;
}
