using Morvane.Engine;

namespace QProject;

/// <summary>What a block of waves pays in the endless mode.</summary>
public sealed partial class WaveBonusDialog : Component
{
    public void ShowWaveBonus(int wave, bool firsttime, int gold, int cash) { }

    public void HideWaveBonus() { }
}
