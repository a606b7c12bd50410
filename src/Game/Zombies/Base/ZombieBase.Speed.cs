using Morvane.Engine;

namespace QProject;

/// <summary>Speed, slow motion and ice. One factor slows the legs, the way they go, and what it has thrown.</summary>
public abstract partial class ZombieBase
{
    const float Frozen = 0.01f, Crawling = 0.3f;

    /// <summary>Ice lets no other colour through, and lies on all of the body.</summary>
    static readonly Color iceTint = new(0.5f, 0.8f, 1), frost = new(0.5f, 0.78f, 1, 0.25f);

    /// <summary>The speed it would have without any factor.</summary>
    [Runtime] public float originalSpeed;
    [Runtime] public bool beingSlow, beingFrozen;

    /// <summary>That factor: 1 as a rule.</summary>
    public float Slowness => animManager?.curAnimSpeed ?? 1;

    public void SetOriginalSpeed(float speed) => originalSpeed = speed;

    /// <summary>A slow motion begins. A body that waits to disappear waits as much longer as the player's rage lasts.</summary>
    public virtual void SetSlowMotion(float animSp)
    {
        beingSlow = true;
        SetAnimationSpeed(animSp);
        if (isDestroying)
            DisappearIn(timeDestroying + Battle.timePow);
    }

    /// <summary>
    /// A rage ends early when nobody is left to aim at: then nobody waits for the rest of it. Whom it has killed falls only now, and
    /// lies as long as others.
    /// </summary>
    public virtual void ResumeSlowMotion()
    {
        if (beingSlow && isDestroying)
            DisappearIn(timeDestroying + (myRagdoll == null ? RestSeconds : 0));
        beingSlow = false;
        SetAnimationSpeed(beingFrozen ? Frozen : 1);
    }

    public virtual void FreezeZombie()
    {
        if (!beingSlow)
            SetAnimationSpeed(Frozen);
        beingFrozen = true;
        Colour(iceTint, frost);
    }

    public virtual void UnfreezeZombie()
    {
        beingFrozen = false;
        Colour(Color.White, Color.Clear);
        if (!beingSlow)
            SetAnimationSpeed(1);
    }

    /// <summary>Colours the body and all that it wears.</summary>
    void Colour(Color tint, Color over)
    {
        var gear = zombieEquipment.OrNull();
        foreach (var shown in (ReadOnlySpan<SceneObject?>)[.. skinnedMesh, gear?.HatObject, gear?.ShieldObject, gear?.EventEquiptObject, challengeHead])
            if (shown.OrNull()?.GetComponentInChildren<Figure>() is { } figure)
                (figure.Tint, figure.Flash) = (tint, over);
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

    /// <summary>A leg is gone: it crawls on, and is no faster after ice or a slow motion.</summary>
    public virtual void SlowDown()
    {
        originalSpeed *= Crawling;
        SetAnimationSpeed(Slowness);
    }
}
