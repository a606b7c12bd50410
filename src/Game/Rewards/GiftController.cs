using Morvane.Engine;

namespace QProject;

/// <summary>Gifts in a battle, as the registry of screens knows them.</summary>
public sealed partial class GiftController : GuiController
{
    [Runtime] public Gift? gift;

    public override SceneObject? Init()
    {
        var made = base.Init();
        gift = made?.GetComponent<Gift>();
        return made;
    }
}
