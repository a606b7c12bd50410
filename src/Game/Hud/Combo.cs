using Morvane.Engine;

namespace QProject;

/// <summary>Counts kills that follow each other quickly.</summary>
public sealed partial class Combo : Component
{
    [Runtime] public int countCombo;

    public void PlusCombo() => countCombo++;
}
