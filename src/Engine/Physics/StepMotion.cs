using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Lets an object that goes by physics steps be seen to move evenly: between two steps it stands between their poses.
/// Whoever else moves the object puts it there at once.
/// </summary>
sealed class StepMotion(Component owner)
{
    /// <summary>Metres in one step: who goes farther was put there.</summary>
    const float LongestWay = 1.5f;

    static readonly PerRun<List<StepMotion>> all = new(() => []);

    Vector3 before, now;
    Quaternion turnBefore, turnNow;
    int depth, settled;
    bool isMoving;

    Transform Place => owner.Transform;

    /// <summary>Where the object really is, while it is shown on the way there.</summary>
    public Vector3 Position => isMoving && !WasPut ? now : Place.Position;

    public Quaternion Rotation => isMoving && !WasPut ? turnNow : Place.Rotation;

    /// <summary>Somebody else has moved the object.</summary>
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
        list.Insert(index, this);                   // moving one moves those below it, so they come later
    }

    public void End()
    {
        if (isMoving && !WasPut)
            Place.SetPose(now, turnNow);
        all.Value.Remove(this);
    }

    /// <summary>Moves the object in a step. When all that move together are in place, settle them.</summary>
    public void Move(Vector3 position, Quaternion rotation)
    {
        (now, turnNow, isMoving) = (position, rotation, true);
        Place.SetPose(position, rotation);
    }

    public void Settle() => settled = Place.Version;

    /// <summary>Before a step everything is where it really is.</summary>
    public static void BeginStep()
    {
        ShowAll(1);
        foreach (var motion in all.Value)
            (motion.before, motion.turnBefore, motion.isMoving) = (motion.Place.Position, motion.Place.Rotation, false);
    }

    /// <summary>Shows everything at a share of the way that it went in the last step.</summary>
    public static void ShowAll(float share)
    {
        var list = all.Value;
        foreach (var motion in list)
            motion.isMoving &= !motion.WasPut;
        foreach (var motion in list)
            if (motion.isMoving)
                motion.Show(share);
        foreach (var motion in list)
            if (motion.isMoving)
                motion.Settle();
    }

    void Show(float share)
    {
        if (share >= 1 || Vector3.DistanceSquared(before, now) > LongestWay * LongestWay)
            Place.SetPose(now, turnNow);
        else
            Place.SetPose(Vector3.Lerp(before, now, share), Quaternion.Lerp(turnBefore, turnNow, share));
    }
}
