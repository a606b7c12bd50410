namespace QProject;

/// <summary>Gifts in a battle, as the registry of screens knows them.</summary>
public sealed partial class GiftController : GuiController<Gift>
{
    public Gift? gift { get => Screen; set => Screen = value; }
}
