using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Marks one target of the auto-aim gun.</summary>
public sealed class AutoTargetCrosshair : Component
{
    const float AppearSeconds = 0.25f, SmallestScale = 0.1f, DepthStep = 0.00001f;

    /// <summary>The visible object.</summary>
    public SceneObject crosshair;

    /// <summary>The target that it follows; null if the marker is free.</summary>
    [Runtime] public FastCollider? myTarget;

    /// <summary>Draw order among the markers.</summary>
    [Runtime] public int zOrder;
    Tween? tweener1;

    public bool isFree() => myTarget == null;

    protected override void OnFirstFrame()
    {
        if (isFree())
            crosshair.SetActiveWithChildren(false);
    }

    public void SetTarget(FastCollider target, int zOrder)
    {
        if (!isFree())
            return;
        (myTarget, this.zOrder) = (target, zOrder);
        UpdateTargetPosition();
        tweener1?.Kill();
        crosshair.Transform.LocalScale = new Vector3(SmallestScale);
        crosshair.SetActiveWithChildren(true);
        tweener1 = Tween.Scale(crosshair.Transform, Vector3.One, AppearSeconds).With(Ease.QuadIn);
    }

    /// <summary>Frees the marker if it follows this target.</summary>
    public void DisableTarget(FastCollider target)
    {
        if (myTarget == target)
            Free();
    }

    public void Free()
    {
        myTarget = null;
        tweener1?.Kill();
        crosshair.SetActiveWithChildren(false);
    }

    /// <summary>Moves to the position of the target on the screen.</summary>
    public void UpdateTargetPosition()
    {
        if (myTarget.OrNull() is { colliderNodes: [var node, ..] } && GuiManager.WorldToInterface(node.GetWorldCenter()) is { } position)
            Transform.Position = position with { Z = zOrder * DepthStep };
    }

    protected override void OnFrame()
    {
        if (myTarget is not { } target)
            return;
        if (target == null || target.GetComponent<ZombiePartDetectOnHit>()?.zombieRoot.OrNull()?.GetComponent<ZombieBase>()?.isDead() == true)
            Free();
        else if (Game.player.OrNull() is { } player)
            crosshair.SetActive(player.Transform.ToLocal(target.Transform.Position).Z > 0);
    }
}
