using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Interpolates an object that moves in physics steps: between two steps it is shown between their poses, so that it moves
/// smoothly. If other code moves the object, it is placed there immediately.
/// </summary>
sealed class StepMotion(Component owner)
{
    /// <summary>Metres in one step. Longer moves count as teleports and are not interpolated.</summary>
    const float LongestWay = 1.5f;

    static readonly PerRun<List<StepMotion>> all = new(() => []);

    Vector3 before, now;
    Quaternion turnBefore, turnNow;
    int depth, settled;
    bool isMoving;

    Transform Place => owner.Transform;

    /// <summary>The real position of the object, while it is still shown on the way there.</summary>
    public Vector3 Position => isMoving && !WasPut ? now : Place.Position;

    public Quaternion Rotation => isMoving && !WasPut ? turnNow : Place.Rotation;

    /// <summary>Whether other code has moved the object.</summary>
    public bool WasPut => Place.Version != settled;

    public void Begin()
    {
        (settled, isMoving, depth) = (-1, false, 0);
        for (var above = Place.Parent; above is not null; above = above.Parent)
            depth++;
        var list = all.Value;
        int index = list.Count;
        while (index > 0 && list[index - 1].depth > depth)
            index--;
        list.Insert(index, this);                   // parents first, because moving them also moves their children
    }

    public void End()
    {
        if (isMoving && !WasPut)
            Place.SetPose(now, turnNow);
        all.Value.Remove(this);
    }

    /// <summary>Moves the object in a step. Call <see cref="Settle"/> once all objects that move together are in place.</summary>
    public void Move(Vector3 position, Quaternion rotation)
    {
        (now, turnNow, isMoving) = (position, rotation, true);
        Place.SetPose(position, rotation);
    }

    public void Settle() => settled = Place.Version;

    /// <summary>Moves all objects to their real poses before a step.</summary>
    public static void BeginStep()
    {
        ShowAll(1);
        foreach (var motion in all.Value)
            (motion.before, motion.turnBefore, motion.isMoving) = (motion.Place.Position, motion.Place.Rotation, false);
    }

    /// <summary>Shows all objects at this fraction of their movement in the last step.</summary>
    public static void ShowAll(float fraction)
    {
        var list = all.Value;
        foreach (var motion in list)
            motion.isMoving &= !motion.WasPut;
        foreach (var motion in list)
            if (motion.isMoving)
                motion.Show(fraction);
        foreach (var motion in list)
            if (motion.isMoving)
                motion.Settle();
    }

    void Show(float fraction)
    {
        if (fraction >= 1 || Vector3.DistanceSquared(before, now) > LongestWay * LongestWay)
            Place.SetPose(now, turnNow);
        else
            Place.SetPose(Vector3.Lerp(before, now, fraction), Quaternion.Lerp(turnBefore, turnNow, fraction));
    }
}
