using Morvane.Engine;

namespace GFramework;

public static partial class Utils
{
    /// <summary>Restarts all tweens of some groups below an object.</summary>
    internal static void ReplayTweens(SceneObject place, params ReadOnlySpan<int> groups)
    {
        foreach (var tween in place.GetComponentsInChildren<Tweener>(includeInactive: true))
            if (groups.Contains(tween.Group))
                tween.Replay();
    }
}
