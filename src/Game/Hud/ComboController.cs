namespace QProject;

/// <summary>The combo, as the registry knows it.</summary>
public sealed class ComboController : GuiController<Combo>
{
    public Combo? combo => Screen;
}
