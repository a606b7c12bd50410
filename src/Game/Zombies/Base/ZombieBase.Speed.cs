using Morvane.Engine;

namespace QProject;

// Speed, slow motion and freezing. One factor slows the animation, the movement, and what the zombie has thrown.
public abstract partial class ZombieBase
{
    const float FrozenSpeedFactor = 0.01f, CrawlingSpeedFactor = 0.3f;

    /// <summary>Multiplied with the colours of a frozen body.</summary>
    static readonly Color iceTint = new(0.5f, 0.8f, 1);

    /// <summary>Blended over a frozen body by its alpha.</summary>
    static readonly Color frost = new(0.5f, 0.78f, 1, 0.25f);

    /// <summary>The speed it would have without any factor.</summary>
    [Runtime] public float originalSpeed;
    [Runtime] public bool beingSlow, beingFrozen;

    /// <summary>The speed factor, which is normally 1.</summary>
    public float SpeedFactor => animManager?.curAnimSpeed ?? 1;

    public void SetOriginalSpeed(float speed) => originalSpeed = speed;

    /// <summary>Starts slow motion. A body that is about to disappear stays longer, by the length of the player's rage.</summary>
    public virtual void SetSlowMotion(float animSp)
    {
        beingSlow = true;
        SetAnimationSpeed(animSp);
        if (isDestroying)
            DisappearIn(timeDestroying + Battle.timePow);
    }

    /// <summary>
    /// Ends slow motion. This happens early if no target is left. Zombies that were killed during it fall only now, so
    /// their bodies stay for the usual time after the fall.
    /// </summary>
    public virtual void ResumeSlowMotion()
    {
        if (beingSlow && isDestroying)
            DisappearIn(timeDestroying + (myRagdoll == null ? LyingSeconds : 0));
        beingSlow = false;
        SetAnimationSpeed(beingFrozen ? FrozenSpeedFactor : 1);
    }

    public virtual void FreezeZombie()
    {
        if (!beingSlow)
            SetAnimationSpeed(FrozenSpeedFactor);
        beingFrozen = true;
        SetColours(iceTint, frost);
    }

    public virtual void UnfreezeZombie()
    {
        beingFrozen = false;
        SetColours(Color.White, Color.Clear);
        if (!beingSlow)
            SetAnimationSpeed(1);
    }

    /// <summary>Colours the body and all that it wears.</summary>
    void SetColours(Color tint, Color flash)
    {
        var gear = zombieEquipment.OrNull();
        foreach (var part in (ReadOnlySpan<SceneObject?>)[.. skinnedMesh, gear?.HatObject, gear?.ShieldObject, gear?.EventEquiptObject, challengeHead])
            if (part.OrNull()?.GetComponentInChildren<Figure>() is { } figure)
                (figure.Tint, figure.Flash) = (tint, flash);
    }

    public void SetAnimationSpeed(float speedFactor)
    {
        if (stateManager == null)
            return;
        moveSpeed = originalSpeed * speedFactor;
        SetMoveSpeed(moveSpeed);
        stateManager.SetAnimationSpeed(speedFactor);
    }

    public virtual void SetMoveSpeed(float newSpeed)
    {
        if (!IsInitialized())
            return;
        moveSpeed = newSpeed;
        stateManager?.SetMoveSpeed(newSpeed);
    }

    /// <summary>
    /// Slows the zombie down for good, because it has lost a leg and crawls. Freezing and slow motion do not reset this.
    /// </summary>
    public virtual void SlowDown()
    {
        originalSpeed *= CrawlingSpeedFactor;
        SetAnimationSpeed(SpeedFactor);
    }
}
