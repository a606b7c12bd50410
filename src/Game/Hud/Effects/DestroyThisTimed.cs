using Morvane.Engine;

namespace QProject;

/// <summary>
/// Returns its object to the effect pool a fixed time after each activation, or at a time that its owner sets. The latter is
/// a date, so it also passes while the game is paused.
/// </summary>
public sealed class DestroyThisTimed : Component
{
    /// <summary>Seconds.</summary>
    public float destroyTime;

    /// <summary>Whether the owner sets <see cref="timeDestroy"/>.</summary>
    public bool outControl;

    /// <summary>The time at which to return it, as counted by <see cref="QUtil.GetNumberOfMiliSecondsFromMilestone"/>.</summary>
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
