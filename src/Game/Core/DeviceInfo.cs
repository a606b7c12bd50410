using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>Classifies the machine once, so that weak ones get lighter scenes.</summary>
public sealed partial class DeviceInfo
{
    public enum FormFactor { tablet = 0, small = 1, medium = 2, large = 3 }

    public enum PerformanceLevel { Low = 0, Medium = 1, High = 2 }

    const int MinGraphicsMemory = 250, MinMemory = 512;             // megabytes
    const int LastWeakRevision = 5;
    const float DefaultDensity = 300, SmallestTablet = 6;               // dots per inch, inches

    static readonly PerRun<DeviceInfo> current = new(() => new DeviceInfo());

    public static DeviceInfo instance => current.Value;

    public List<string> lowDeviceList = ["asus ASUS_T00I"];
    public string deviceModel = Device.System;
    public float dpi = DefaultDensity;
    public FormFactor formFactor;
    public bool isHighres;
    public PerformanceLevel performanceLevel;

    public DeviceInfo()
    {
        var screen = Device.ScreenSize;
        formFactor = isTablet() ? FormFactor.tablet
            : screen.Y < 500 ? FormFactor.small
            : screen.Y < 900 ? FormFactor.medium
            : FormFactor.large;
        isHighres = screen.Y >= 500 && screen.X > 320;
        performanceLevel = IsLow(lowDeviceList.Contains(deviceModel), Device.Cores, Device.Processor, Device.Memory)
            || Host.Current?.Options.Quality == Quality.Low ? PerformanceLevel.Low : PerformanceLevel.High;
    }

    public bool isTablet() => (Device.ScreenSize / dpi).Length() >= SmallestTablet;

    /// <summary>
    /// Whether a machine is weak. Old processors have a revision in their name; machines with up to three cores
    /// and without such a revision count as weak.
    /// </summary>
    public static bool IsLow(bool isListed, int cores, string processor, int memory, int graphicsMemory = int.MaxValue)
    {
        if (isListed)
            return true;
        if (cores > 3)
            return false;
        int index = processor.IndexOf("rev", StringComparison.Ordinal);
        var words = index < 0 ? [] : processor[(index + 3)..].Trim().Split(' ');
        if (words.Length < 2 || !int.TryParse(words[0], NumberStyles.Integer, CultureInfo.InvariantCulture, out int revision))
            return true;
        return graphicsMemory < MinGraphicsMemory || memory < MinMemory || cores < 2 || revision <= LastWeakRevision;
    }
}
