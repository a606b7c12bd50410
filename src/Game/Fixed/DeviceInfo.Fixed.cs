namespace QProject;

public sealed partial class DeviceInfo
{
    public bool isDeviceLowPerformance() => performanceLevel == PerformanceLevel.Low;
}
