using Morvane.Engine;

namespace QProject;

/// <summary>The radar, as the registry knows it.</summary>
public sealed class RadaController : GuiController
{
    [Runtime] public Rada? rada;

    public override SceneObject? Init()
    {
        var made = base.Init();
        rada = made?.GetComponent<Rada>();
        return made;
    }
}
