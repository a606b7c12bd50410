using Morvane.Engine;

namespace QProject;

/// <summary>A bar of the battle screen.</summary>
public sealed class MyProgressBar : ProgressBar
{
    /// <summary>0 to 1. Other values are clamped.</summary>
    [Runtime]
    public float value
    {
        get => Value;
        set => Value = value;
    }
}
