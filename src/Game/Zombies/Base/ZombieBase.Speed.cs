using Morvane.Engine;

namespace QProject;

/// <summary>Speed, slow motion and ice. One factor slows the legs and the way they go.</summary>
public abstract partial class ZombieBase
{
    const float Frozen = 0.01f, Crawling = 0.3f;

    /// <summary>The speed it would have without any factor.</summary>
    [Runtime] public float originalSpeed;
    [Runtime] public bool beingSlow, beingFrozen;

    public void SetOriginalSpeed(float speed) => originalSpeed = speed;

    /// <summary>A slow motion begins. A body that waits to disappear waits as much longer as the player's rage lasts.</summary>
    public virtual void SetSlowMotion(float animSp)
    {
        beingSlow = true;
        SetAnimationSpeed(animSp);
        if (!isDestroying)
            return;
        StopRoutine(nameof(DestroyedMe));
        StartRoutine(DestroyedMe(timeDestroying + Battle.timePow));
    }

    public virtual void ResumeSlowMotion()
    {
        if (!beingFrozen)
            SetAnimationSpeed(1);
        beingSlow = false;
    }

    public virtual void FreezeZombie()
    {
        if (!beingSlow)
            SetAnimationSpeed(Frozen);
        beingFrozen = true;
    }

    public virtual void UnfreezeZombie()
    {
        beingFrozen = false;
        if (!beingSlow)
            SetAnimationSpeed(1);
    }

    public void SetAnimationSpeed(float animSp)
    {
        if (stateManager == null)
            return;
        moveSpeed = originalSpeed * animSp;
        SetMoveSpeed(moveSpeed);
        stateManager.SetAnimationSpeed(animSp);
    }

    public virtual void SetMoveSpeed(float newSpeed)
    {
        if (!IsInitialized())
            return;
        moveSpeed = newSpeed;
        stateManager?.SetMoveSpeed(newSpeed);
    }

    /// <summary>A leg is gone: it crawls on.</summary>
    public virtual void SlowDown() => SetMoveSpeed(originalSpeed * Crawling);
}
