using Morvane.Engine;

namespace GFramework;

/// <summary>
/// Static helpers for tweens, objects, colours and others. The game itself only uses <see cref="UpdateTweenerDelay"/>: all
/// others are for callers outside the game.
/// </summary>
public static partial class Utils
{
    /// <summary>Starts a tween after the given delay if its object is active. Returns the delay for the next one.</summary>
    public static float UpdateTweenerDelay(Tweener tweener, float currentdelay, float delayoffset, bool updatedelay = true)
    {
        if (!tweener.SceneObject.ActiveInHierarchy)
            return currentdelay;
        tweener.Delay = currentdelay;
        tweener.ResetToBeginning();
        tweener.PlayForward();
        return updatedelay ? tweener.Duration + currentdelay + delayoffset : currentdelay;
    }
}
