namespace QProject;

/// <summary>The window for gift codes, as the registry knows it.</summary>
public sealed class GiftCodeController : GuiController<GiftCodeEvent>
{
    public GiftCodeEvent? giftcodeEvent => Screen;

    public override void Show(params object[] args) => Screen?.ShowMe();
}
