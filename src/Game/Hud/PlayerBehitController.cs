namespace QProject;

/// <summary>The traces of blows, as the registry knows them.</summary>
public sealed class PlayerBehitController : GuiController<PlayerBehit>
{
    public PlayerBehit? playerBehit => Screen;

    public override void Show(params object[] args) => playerBehit?.ShowMe();
}
