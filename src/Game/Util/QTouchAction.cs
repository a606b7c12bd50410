using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A line of text that waits for a tap anywhere on the screen, and then runs its action once.</summary>
public sealed class QTouchAction : SingletonMono<QTouchAction>
{
    static readonly Vector3 showPos = new(0, 0, -800), hidePos = new(0, 1000, -800);

    public Label txt;

    public event Action? action;

    /// <summary>Caches the instance before it hides the object, because a search does not find inactive objects.</summary>
    protected override void OnFirstFrame() => instance.Hide();

    /// <summary>Replaces a text and an action that are still waiting.</summary>
    public void Show(string txt, Action? action)
    {
        Transform.LocalPosition = showPos;
        this.txt.Text = txt;
        this.action = action;
        SceneObject.SetActiveWithChildren(true);
    }

    public void Hide()
    {
        Transform.LocalPosition = hidePos;
        SceneObject.SetActiveWithChildren(false);
    }

    /// <summary>Hides first, so that the action may show the next line.</summary>
    [Message]
    public void OnTouch()
    {
        if (action is not { } callback)
            return;
        Hide();
        callback();
    }
}
