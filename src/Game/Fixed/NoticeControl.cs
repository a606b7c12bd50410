using Morvane.Engine;

namespace QProject;

/// <summary>An empty panel that can show a text.</summary>
public sealed class NoticeControl : Component
{
    public Label infolb;

    public void ShowMe() => SceneObject.SetActiveWithChildren(true);

    [Message] public void OnCloseClick() => SceneObject.SetActiveWithChildren(false);
}
