using System.Numerics;

namespace Morvane.Engine;

/// <summary>The pose of a skeleton: for each node its rotation relative to the parent, and its offset from the rest position.</summary>
public sealed class Pose
{
    readonly Quaternion[] rotations;
    readonly Vector3[] offsets;

    public Skeleton Skeleton { get; }

    /// <summary>Rotation of each node, relative to its parent.</summary>
    public Span<Quaternion> Rotations => rotations;

    /// <summary>Offset of each node from its rest position.</summary>
    public Span<Vector3> Offsets => offsets;

    public Pose(Skeleton skeleton)
    {
        Skeleton = skeleton;
        rotations = [.. skeleton.RestRotations];
        offsets = new Vector3[skeleton.Count];
    }

    public void ResetToRestPose()
    {
        Skeleton.RestRotations.CopyTo(rotations);
        Array.Clear(offsets);
    }

    /// <summary>Samples a clip. Bones that the clip does not move return to their rest pose.</summary>
    public void Sample(Clip clip, float time)
    {
        ResetToRestPose();
        var frames = clip.Frames;
        float framePosition = clip.Seconds > 0 ? Math.Clamp(time / clip.Seconds, 0, 1) * (frames.Count - 1) : 0;
        int first = Math.Min((int)framePosition, frames.Count - 2);
        float fraction = framePosition - first;

        int[] nodes = Skeleton.Find(frames.Bones);
        var currentRotations = frames.Rotations.AsSpan(first * nodes.Length, nodes.Length);
        var nextRotations = frames.Rotations.AsSpan((first + 1) * nodes.Length, nodes.Length);
        for (int bone = 0; bone < nodes.Length; bone++)
            if (nodes[bone] is >= 0 and var node)
                rotations[node] = Quaternion.Lerp(currentRotations[bone], nextRotations[bone], fraction);
        // Only the first bones of the clip change position.
        var currentOffsets = frames.Offsets.AsSpan(first * frames.TranslatedBoneCount, frames.TranslatedBoneCount);
        var nextOffsets = frames.Offsets.AsSpan((first + 1) * frames.TranslatedBoneCount, frames.TranslatedBoneCount);
        for (int bone = 0; bone < currentOffsets.Length; bone++)
            if (nodes[bone] is >= 0 and var node)
                offsets[node] = Vector3.Lerp(currentOffsets[bone], nextOffsets[bone], fraction);
    }

    /// <summary>Copies another pose of the same skeleton, or of one whose bones have the same names.</summary>
    public void CopyFrom(Pose other)
    {
        if (other.Skeleton == Skeleton)
        {
            other.rotations.CopyTo(rotations, 0);
            other.offsets.CopyTo(offsets, 0);
            return;
        }
        int[] sources = other.Skeleton.Find(Skeleton.Names);
        for (int node = 0; node < rotations.Length; node++)
            if (sources[node] is >= 0 and var source)
                (rotations[node], offsets[node]) = (other.rotations[source], other.offsets[source]);
    }

    /// <summary>Blends this pose with another one of the same skeleton, which gets this weight (0 to 1).</summary>
    public void Blend(Pose other, float weight)
    {
        for (int node = 0; node < rotations.Length; node++)
        {
            rotations[node] = Quaternion.Lerp(rotations[node], other.rotations[node], weight);
            offsets[node] = Vector3.Lerp(offsets[node], other.offsets[node], weight);
        }
    }

    /// <summary>Turns this pose into its difference from another one: this pose minus the other.</summary>
    internal void Subtract(Pose other)
    {
        for (int node = 0; node < rotations.Length; node++)
        {
            rotations[node] *= Quaternion.Conjugate(other.rotations[node]);
            offsets[node] -= other.offsets[node];
        }
    }

    /// <summary>Adds a fraction (0 to 1) of a difference that <see cref="Subtract"/> has computed.</summary>
    internal void Add(Pose difference, float fraction)
    {
        for (int node = 0; node < rotations.Length; node++)
        {
            rotations[node] = Quaternion.Lerp(Quaternion.Identity, difference.rotations[node], fraction) * rotations[node];
            offsets[node] += difference.offsets[node] * fraction;
        }
    }

    /// <summary>The transform of a node relative to its parent.</summary>
    internal Matrix4x4 GetLocalTransform(int node) =>
        Matrix4x4.CreateFromQuaternion(rotations[node]) with { Translation = Skeleton.RestPositions[node] + offsets[node] };
}
