using System.Numerics;

namespace Morvane.Engine;

/// <summary>The pose of a skeleton: for each node its rotation and its offset, relative to the parent.</summary>
public sealed class Pose
{
    readonly Quaternion[] turns;
    readonly Vector3[] shifts;

    public Skeleton Skeleton { get; }

    /// <summary>Rotation of each node.</summary>
    public Span<Quaternion> Turns => turns;

    /// <summary>Offset of each node from its rest position.</summary>
    public Span<Vector3> Shifts => shifts;

    public Pose(Skeleton skeleton)
    {
        Skeleton = skeleton;
        turns = [.. skeleton.RestTurns];
        shifts = new Vector3[skeleton.Count];
    }

    public void ResetToRestPose()
    {
        Skeleton.RestTurns.CopyTo(turns);
        Array.Clear(shifts);
    }

    /// <summary>Samples a clip. Bones that the clip does not move return to their rest pose.</summary>
    public void Take(Clip clip, float time)
    {
        ResetToRestPose();
        var frames = clip.Frames;
        float position = clip.Seconds > 0 ? Math.Clamp(time / clip.Seconds, 0, 1) * (frames.Count - 1) : 0;
        int first = Math.Min((int)position, frames.Count - 2);
        float fraction = position - first;

        int[] nodes = Skeleton.Find(frames.Bones);
        var now = frames.Turns.AsSpan(first * nodes.Length, nodes.Length);
        var next = frames.Turns.AsSpan((first + 1) * nodes.Length, nodes.Length);
        for (int bone = 0; bone < nodes.Length; bone++)
            if (nodes[bone] is >= 0 and var node)
                turns[node] = Quaternion.Lerp(now[bone], next[bone], fraction);
        var shiftNow = frames.Shifts.AsSpan(first * frames.Shifting, frames.Shifting);
        var shiftNext = frames.Shifts.AsSpan((first + 1) * frames.Shifting, frames.Shifting);
        for (int bone = 0; bone < shiftNow.Length; bone++)
            if (nodes[bone] is >= 0 and var node)
                shifts[node] = Vector3.Lerp(shiftNow[bone], shiftNext[bone], fraction);
    }

    /// <summary>Copies another pose of the same skeleton, or of one whose bones have the same names.</summary>
    public void Take(Pose other)
    {
        if (other.Skeleton == Skeleton)
        {
            other.turns.CopyTo(turns, 0);
            other.shifts.CopyTo(shifts, 0);
            return;
        }
        int[] sources = other.Skeleton.Find(Skeleton.Names);
        for (int node = 0; node < turns.Length; node++)
            if (sources[node] is >= 0 and var source)
                (turns[node], shifts[node]) = (other.turns[source], other.shifts[source]);
    }

    /// <summary>Blends this pose with another one of the same skeleton, which gets this weight (0 to 1).</summary>
    public void Mix(Pose other, float fraction)
    {
        for (int node = 0; node < turns.Length; node++)
        {
            turns[node] = Quaternion.Lerp(turns[node], other.turns[node], fraction);
            shifts[node] = Vector3.Lerp(shifts[node], other.shifts[node], fraction);
        }
    }

    /// <summary>Becomes the difference between this pose and another one.</summary>
    internal void Subtract(Pose other)
    {
        for (int node = 0; node < turns.Length; node++)
        {
            turns[node] *= Quaternion.Conjugate(other.turns[node]);
            shifts[node] -= other.shifts[node];
        }
    }

    /// <summary>Adds a fraction of such a difference.</summary>
    internal void Add(Pose difference, float fraction)
    {
        for (int node = 0; node < turns.Length; node++)
        {
            turns[node] = Quaternion.Lerp(Quaternion.Identity, difference.turns[node], fraction) * turns[node];
            shifts[node] += difference.shifts[node] * fraction;
        }
    }

    /// <summary>The transform of a node relative to its parent.</summary>
    internal Matrix4x4 LocalPlace(int node) =>
        Matrix4x4.CreateFromQuaternion(turns[node]) with { Translation = Skeleton.RestShifts[node] + shifts[node] };
}
