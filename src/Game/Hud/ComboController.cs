using Morvane.Engine;

namespace QProject;

/// <summary>The combo, as the registry knows it.</summary>
public sealed class ComboController : GuiController
{
    [Runtime] public Combo? combo;

    public override SceneObject? Init()
    {
        var made = base.Init();
        combo = made?.GetComponent<Combo>();
        return made;
    }
}
