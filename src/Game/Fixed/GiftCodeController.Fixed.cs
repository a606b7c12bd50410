namespace QProject;

public sealed partial class GiftCodeController
{
    public GiftCodeEvent? giftcodeEvent => Screen;
}
