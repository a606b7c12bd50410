using Morvane.Engine;

namespace QProject;

/// <summary>A bar of the battle screen.</summary>
public sealed class MyProgressBar : ProgressBar
{
    /// <summary>0 to 1; what lies outside is brought back into it.</summary>
    [Runtime]
    public float value
    {
        get => Value;
        set => Value = value;
    }
}
