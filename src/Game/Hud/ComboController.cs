namespace QProject;

public sealed class ComboController : GuiController<Combo>
{
    public Combo? combo => Screen;
}
