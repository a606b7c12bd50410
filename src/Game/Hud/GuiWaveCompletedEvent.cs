using Morvane.Engine;

namespace QProject;

/// <summary>A banner that says that a wave is over.</summary>
public sealed class GuiWaveCompletedEvent : Component
{
    public Label txtWaveCompleted;

    /// <param name="waveNumber">Is not shown: the next wave tells its own.</param>
    public void Show(int waveNumber) => txtWaveCompleted.Text = QUtil.GetString(TextId.WaveComplete);
}
