using Morvane.Engine;

namespace QProject;

public sealed partial class GuiManager
{
    /// <summary>The character who guides the player through the tutorials.</summary>
    public SceneObject? goNpc;
    public QTutorialManager qTutorialManager;
}
