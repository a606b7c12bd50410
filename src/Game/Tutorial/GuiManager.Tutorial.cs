using Morvane.Engine;

namespace QProject;

public sealed partial class GuiManager
{
    /// <summary>The tutorials' guide.</summary>
    public SceneObject? goNpc;
    public QTutorialManager qTutorialManager;
}
