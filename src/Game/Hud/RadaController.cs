namespace QProject;

/// <summary>The radar, as the registry knows it.</summary>
public sealed class RadaController : GuiController<Rada>
{
    public Rada? rada => Screen;
}
