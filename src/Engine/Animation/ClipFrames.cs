using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// The poses of a clip, at least 30 per second. Positions are stored as offsets from the rest pose, so that a
/// clip fits bodies with other proportions.
/// </summary>
/// <param name="Count">Number of frames, the first at the clip's start and the last at its end.</param>
/// <param name="Bones">Names of the bones that move, starting with those that also change position.</param>
/// <param name="TranslatedBoneCount">Number of bones that change position.</param>
/// <param name="Rotations">Rotations, frame by frame, one per bone.</param>
/// <param name="Offsets">Offsets, frame by frame, one per bone that changes position.</param>
sealed record ClipFrames(int Count, string[] Bones, int TranslatedBoneCount, Quaternion[] Rotations, Vector3[] Offsets);
