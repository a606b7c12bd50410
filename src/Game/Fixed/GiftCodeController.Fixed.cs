namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class GiftCodeController
{
    public GiftCodeEvent? giftcodeEvent => Screen;
}
