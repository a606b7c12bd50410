using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Marks one target of the gun that finds them by itself.</summary>
public sealed class AutoTargetCrosshair : Component
{
    const float AppearSeconds = 0.25f, SmallestScale = 0.1f, DepthStep = 0.00001f;

    /// <summary>What is seen of it.</summary>
    public SceneObject crosshair;

    /// <summary>The target that the mark follows; without one it is free.</summary>
    [Runtime] public FastCollider? myTarget;

    /// <summary>Its rank among the marks.</summary>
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

    /// <summary>Is free again, if it follows this one.</summary>
    public void DisableTarget(FastCollider target)
    {
        if (myTarget == target)
            Free();
    }

    /// <summary>Is free again, whomever it follows.</summary>
    public void Free()
    {
        myTarget = null;
        tweener1?.Kill();
        crosshair.SetActiveWithChildren(false);
    }

    /// <summary>Goes to where the target is on the screen.</summary>
    public void UpdateTargetPosition()
    {
        if (myTarget.OrNull() is { colliderNodes: [var volume, ..] } && GuiManager.PlaceInInterface(volume.GetWorldCenter()) is { } place)
            Transform.Position = place with { Z = zOrder * DepthStep };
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
