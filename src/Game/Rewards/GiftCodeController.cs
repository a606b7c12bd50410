namespace QProject;

/// <summary>The window for gift codes, as the registry knows it.</summary>
public sealed partial class GiftCodeController : GuiController<GiftCodeEvent>
{
    public override void Show(params object[] args) => Screen?.ShowMe();
}
