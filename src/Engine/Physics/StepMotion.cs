using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Interpolates an object that moves in physics steps: between two steps it is shown between their poses, so that it moves
/// smoothly. If other code moves the object, it is placed there immediately.
/// </summary>
sealed class StepMotion(Component owner)
{
    /// <summary>Metres in one step. Longer moves count as teleports and are not interpolated.</summary>
    const float MaxInterpolatedDistance = 1.5f;

    static readonly PerRun<List<StepMotion>> all = new(() => []);

    Vector3 fromPosition, toPosition;
    Quaternion fromRotation, toRotation;
    int depth, settledVersion;
    bool isMoving;

    Transform Transform => owner.Transform;

    /// <summary>The real position of the object, while it is still shown on the way there.</summary>
    public Vector3 Position => isMoving && !WasMovedExternally ? toPosition : Transform.Position;

    public Quaternion Rotation => isMoving && !WasMovedExternally ? toRotation : Transform.Rotation;

    /// <summary>Whether other code has moved the object.</summary>
    public bool WasMovedExternally => Transform.Version != settledVersion;

    public void Begin()
    {
        (settledVersion, isMoving, depth) = (-1, false, 0);
        for (var ancestor = Transform.Parent; ancestor is not null; ancestor = ancestor.Parent)
            depth++;
        var list = all.Value;
        int index = list.Count;
        while (index > 0 && list[index - 1].depth > depth)
            index--;
        list.Insert(index, this);                   // parents first, because moving them also moves their children
    }

    public void End()
    {
        if (isMoving && !WasMovedExternally)
            Transform.SetPose(toPosition, toRotation);
        all.Value.Remove(this);
    }

    /// <summary>Moves the object in a step. Call <see cref="Settle"/> once all objects that move together are in place.</summary>
    public void Move(Vector3 position, Quaternion rotation)
    {
        (toPosition, toRotation, isMoving) = (position, rotation, true);
        Transform.SetPose(position, rotation);
    }

    public void Settle() => settledVersion = Transform.Version;

    /// <summary>Moves all objects to their real poses before a step.</summary>
    public static void BeginStep()
    {
        InterpolateAll(1);
        foreach (var motion in all.Value)
            (motion.fromPosition, motion.fromRotation, motion.isMoving) = (motion.Transform.Position, motion.Transform.Rotation, false);
    }

    /// <summary>Shows all objects at this fraction of their movement in the last step.</summary>
    public static void InterpolateAll(float fraction)
    {
        var list = all.Value;
        foreach (var motion in list)
            motion.isMoving &= !motion.WasMovedExternally;
        foreach (var motion in list)
            if (motion.isMoving)
                motion.Interpolate(fraction);
        foreach (var motion in list)
            if (motion.isMoving)
                motion.Settle();
    }

    void Interpolate(float fraction)
    {
        if (fraction >= 1 || Vector3.DistanceSquared(fromPosition, toPosition) > MaxInterpolatedDistance * MaxInterpolatedDistance)
            Transform.SetPose(toPosition, toRotation);
        else
            Transform.SetPose(Vector3.Lerp(fromPosition, toPosition, fraction), Quaternion.Lerp(fromRotation, toRotation, fraction));
    }
}
