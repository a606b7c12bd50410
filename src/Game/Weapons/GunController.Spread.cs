using Morvane.Engine;

namespace QProject;

/// <summary>Shots and quick turns open the aim; it closes again when they stop.</summary>
public sealed partial class GunController
{
    /// <summary>Seconds.</summary>
    const float SpreadPause = 0.1f;

    /// <summary>How wide the aim is open, between the two bounds.</summary>
    [Runtime] public float curAccuracy;
    [Runtime] public int minAccuracy, maxAccuracy = 100;

    /// <summary>Shots that open the aim from one bound to the other.</summary>
    [Runtime] public int maxChangeAccuracy;

    /// <summary>How fast it opens and closes.</summary>
    [Runtime] public float alphaUpRadius, alphaDownRadius;

    /// <summary>Within which shots scatter: now, and with the aim wide open.</summary>
    [Runtime] public float curRadius, maxRadius;
    [Runtime] public Tween? accuracyTweener;

    /// <summary>The aim waits for its pause, and since when.</summary>
    [Runtime] public bool needUpdateAccuracy;
    [Runtime] public float timeUpdateAccuracy;

    bool HasSpread => maxAccuracy - minAccuracy >= 1;

    /// <summary>A shot opens the aim by a step.</summary>
    public void DescreaseAccuracy()
    {
        if (!HasSpread || alphaUpRadius <= 0)
            return;
        needUpdateAccuracy = true;
        Open(MathF.Ceiling((maxAccuracy - minAccuracy) / (float)maxChangeAccuracy));
    }

    /// <summary>The player turns quickly.</summary>
    public void DescreaseAccuracyMoving(float deltaDist)
    {
        if (HasSpread && alphaUpRadius > 0)
            needUpdateAccuracy |= Open(deltaDist);
    }

    bool Open(float step)
    {
        accuracyTweener?.Kill();
        float target = Math.Min(curAccuracy + step, maxAccuracy);
        if (target == curAccuracy)
            return false;
        Slide(target, 100 / (alphaUpRadius * maxChangeAccuracy));
        timeUpdateAccuracy = Clock.RealTime;
        return true;
    }

    public void IncreaseAccuracy()
    {
        if (!HasSpread || curAccuracy == minAccuracy)
            return;
        accuracyTweener?.Kill();
        Slide(minAccuracy, 100 / alphaDownRadius * ((curAccuracy - minAccuracy) / (maxAccuracy - minAccuracy)));
    }

    void Slide(float target, float seconds) =>
        accuracyTweener = Tween.Value(curAccuracy, target, seconds, value => curAccuracy = value).With(Ease.Linear).OnStep(UpdateAccuracy).EndWith(this);

    public void UpdateAccuracy()
    {
        curRadius = maxRadius * curAccuracy / 100;
        BattleScreen?.UpdateTaget();
    }
}
