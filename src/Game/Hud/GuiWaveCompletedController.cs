using Morvane.Engine;

namespace QProject;

/// <summary>Opens the banner for a completed wave. The argument is the number of the wave.</summary>
public sealed class GuiWaveCompletedController : GuiController<GuiWaveCompletedEvent>
{
    public GuiWaveCompletedEvent? guiEvent => Screen;

    public override void Show(params object[] args)
    {
        if (args is [int waveNumber, ..])
            guiEvent.OrNull()?.Show(waveNumber);
    }
}
