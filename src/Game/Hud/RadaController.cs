namespace QProject;

public sealed class RadaController : GuiController<Rada>
{
    public Rada? rada => Screen;
}
