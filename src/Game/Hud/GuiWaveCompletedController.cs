using Morvane.Engine;

namespace QProject;

/// <summary>The banner of a finished wave, as the registry knows it. It is shown with the wave's number.</summary>
public sealed class GuiWaveCompletedController : GuiController<GuiWaveCompletedEvent>
{
    public GuiWaveCompletedEvent? guiEvent => Screen;

    public override void Show(params object[] args)
    {
        if (args is [int waveNumber, ..])
            guiEvent.OrNull()?.Show(waveNumber);
    }
}
