namespace QProject;

public sealed class PlayerBehitController : GuiController<PlayerBehit>
{
    public PlayerBehit? playerBehit => Screen;

    public override void Show(params object[] args) => playerBehit?.ShowMe();
}
