using Morvane.Engine;

namespace GFramework;

public static partial class Utils
{
    /// <summary>Starts a tween after the given delay if its object is active. Returns the delay for the next one.</summary>
    public static float UpdateTweenerDelay(Tweener tweener, float currentDelay, float extraDelay, bool addsDuration = true)
    {
        if (!tweener.SceneObject.ActiveInHierarchy)
            return currentDelay;
        tweener.Delay = currentDelay;
        tweener.ResetToBeginning();
        tweener.PlayForward();
        return addsDuration ? tweener.Duration + currentDelay + extraDelay : currentDelay;
    }
}
