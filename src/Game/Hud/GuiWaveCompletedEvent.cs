using Morvane.Engine;

namespace QProject;

/// <summary>The banner for a completed wave.</summary>
public sealed class GuiWaveCompletedEvent : Component
{
    public Label txtWaveCompleted;

    /// <param name="waveNumber">Not shown, because the next wave announces its own number.</param>
    public void Show(int waveNumber) => txtWaveCompleted.Text = QUtil.GetString(TextId.WaveComplete);
}
