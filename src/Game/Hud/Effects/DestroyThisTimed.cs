using Morvane.Engine;

namespace QProject;

/// <summary>
/// Gives its object back to the pool of effects after its time, each time anew; or at a moment that its owner sets, by the clock
/// that a pause does not stop.
/// </summary>
public sealed class DestroyThisTimed : Component
{
    /// <summary>Seconds.</summary>
    public float destroyTime;

    /// <summary>The owner sets <see cref="timeDestroy"/>.</summary>
    public bool outControl;

    /// <summary>The moment, as <see cref="QUtil.GetNumberOfMiliSecondsFromMilestone"/> counts.</summary>
    public long timeDestroy;

    protected override void OnEnabled()
    {
        if (!outControl)
            EffectPoolManager.instance.DeSpawnEffByTime(Transform, destroyTime);
    }

    protected override void OnFrame()
    {
        if (outControl && QUtil.GetNumberOfMiliSecondsFromMilestone() > timeDestroy)
            EffectPoolManager.instance.DeSpawnEff(Transform);
    }
}
