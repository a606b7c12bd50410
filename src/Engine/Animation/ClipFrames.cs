using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Where a clip has its bones, at least 30 times a second. Shifts are kept as the difference to the rest pose, so that a clip
/// fits bodies of other measures.
/// </summary>
/// <param name="Count">Number of frames, the first at the clip's start and the last at its end.</param>
/// <param name="Bones">Those that move, the ones that also shift first.</param>
/// <param name="Shifting">How many shift.</param>
/// <param name="Turns">Frame after frame, one for each bone.</param>
/// <param name="Shifts">Frame after frame, one for each that shifts.</param>
sealed record ClipFrames(int Count, string[] Bones, int Shifting, Quaternion[] Turns, Vector3[] Shifts);
