using Morvane.Engine;

namespace QProject;

public sealed partial class RankIconControl
{
    /// <summary>The point to which the badge moves when a new rank is about to show; null if it stays.</summary>
    public SceneObject? goCent;

    /// <summary>Lets the animations with which the badge leaves end at <see cref="goCent"/>.</summary>
    public void InitPos()
    {
        if (goCent.OrNull() is not { } center)
            return;
        foreach (var tween in GetComponentsInChildren<TweenPosition>())
            if (tween.Group == ExitGroup)
                tween.To = center.Transform.LocalPosition;
    }
}
