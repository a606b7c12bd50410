namespace QProject;

/// <summary>The controller of the gifts that zombies drop.</summary>
public sealed partial class GiftController : GuiController<Gift>
{
    public Gift? gift { get => Screen; set => Screen = value; }
}
