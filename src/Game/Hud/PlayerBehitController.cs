using Morvane.Engine;

namespace QProject;

/// <summary>The traces of blows, as the registry knows them.</summary>
public sealed class PlayerBehitController : GuiController
{
    [Runtime] public PlayerBehit? playerBehit;

    public override SceneObject? Init()
    {
        var made = base.Init();
        playerBehit = made?.GetComponent<PlayerBehit>();
        return made;
    }

    public override void Show(params object[] args) => playerBehit?.ShowMe();
}
