namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class DeviceInfo
{
    public bool isDeviceLowPerformance() => performanceLevel == PerformanceLevel.Low;
}
