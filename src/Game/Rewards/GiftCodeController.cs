namespace QProject;

public sealed partial class GiftCodeController : GuiController<GiftCodeEvent>
{
    public override void Show(params object[] args) => Screen?.ShowMe();
}
