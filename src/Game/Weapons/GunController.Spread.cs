using Morvane.Engine;

namespace QProject;

// The spread of the gun: shots and quick turns increase it, and it shrinks again when they stop.
public sealed partial class GunController
{
    /// <summary>Seconds after the last shot or turn until the spread shrinks.</summary>
    const float SpreadPause = 0.1f;

    /// <summary>The current spread, between the two bounds. 0 is the most accurate.</summary>
    [Runtime] public float curAccuracy;
    [Runtime] public int minAccuracy, maxAccuracy = 100;

    /// <summary>Number of shots that take the spread from one bound to the other.</summary>
    [Runtime] public int maxChangeAccuracy;

    /// <summary>How fast the spread grows and shrinks.</summary>
    [Runtime] public float alphaUpRadius, alphaDownRadius;

    /// <summary>Radius within which shots land: now, and at the widest spread.</summary>
    [Runtime] public float curRadius, maxRadius;
    [Runtime] public Tween? accuracyTweener;

    /// <summary>Whether the spread is waiting to shrink.</summary>
    [Runtime] public bool needUpdateAccuracy;

    /// <summary>Real time at which the spread last grew.</summary>
    [Runtime] public float timeUpdateAccuracy;

    bool HasSpread => maxAccuracy - minAccuracy >= 1;

    /// <summary>Increases the spread by one step, for a shot.</summary>
    public void DescreaseAccuracy()
    {
        if (!HasSpread || alphaUpRadius <= 0)
            return;
        needUpdateAccuracy = true;
        GrowSpread(MathF.Ceiling((maxAccuracy - minAccuracy) / (float)maxChangeAccuracy));
    }

    /// <summary>Increases the spread when the player turns quickly.</summary>
    public void DescreaseAccuracyMoving(float deltaDist)
    {
        if (HasSpread && alphaUpRadius > 0)
            needUpdateAccuracy |= GrowSpread(deltaDist);
    }

    /// <summary>Returns false if the spread is already at its maximum.</summary>
    bool GrowSpread(float step)
    {
        accuracyTweener?.Kill();
        float target = Math.Min(curAccuracy + step, maxAccuracy);
        if (target == curAccuracy)
            return false;
        TweenAccuracy(target, 100 / (alphaUpRadius * maxChangeAccuracy));
        timeUpdateAccuracy = Clock.RealTime;
        return true;
    }

    /// <summary>Shrinks the spread to its minimum.</summary>
    public void IncreaseAccuracy()
    {
        if (!HasSpread || curAccuracy == minAccuracy)
            return;
        accuracyTweener?.Kill();
        TweenAccuracy(minAccuracy, 100 / alphaDownRadius * ((curAccuracy - minAccuracy) / (maxAccuracy - minAccuracy)));
    }

    void TweenAccuracy(float target, float seconds) =>
        accuracyTweener = Tween.Value(curAccuracy, target, seconds, value => curAccuracy = value).With(Ease.Linear).OnStep(UpdateAccuracy).EndWith(this);

    public void UpdateAccuracy()
    {
        curRadius = maxRadius * curAccuracy / 100;
        BattleScreen?.UpdateTaget();
    }
}
