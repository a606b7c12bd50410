using Morvane.Engine;

namespace QProject;

/// <summary>The running wave of the endless mode, and what the next bonus brings.</summary>
public sealed partial class EndlessProcessUI : Component
{
    public void UpdateWave(int wave) { }
}
