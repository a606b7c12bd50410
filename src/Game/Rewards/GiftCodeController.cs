namespace QProject;

/// <summary>The controller of the window for gift codes.</summary>
public sealed partial class GiftCodeController : GuiController<GiftCodeEvent>
{
    public override void Show(params object[] args) => Screen?.ShowMe();
}
