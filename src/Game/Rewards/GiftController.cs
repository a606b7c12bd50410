namespace QProject;

public sealed partial class GiftController : GuiController<Gift>
{
    public Gift? gift { get => Screen; set => Screen = value; }
}
