using System.Numerics;
using System.Text.Json;

namespace Morvane.Engine;

/// <summary>The clips of one file. The frames of a clip are read when it is first played.</summary>
public sealed class ClipFile
{
    const float FramesPerSecond = 30;

    /// <summary>Metres. A bone whose offsets are all smaller counts as not moving.</summary>
    const float MinOffset = 1e-5f;

    /// <summary>The movement of one node. Times and values are indices of accessors in the file.</summary>
    readonly record struct Track(int Node, int Times, int Values);

    readonly GltfFile file = null!;
    readonly GltfNodes nodes = null!;
    readonly CoordinateSystem space = null!;
    readonly Dictionary<string, JsonElement> animations = [];
    readonly Dictionary<string, Clip> clips = [];

    internal ClipFile(GltfFile file, GltfNodes nodes, CoordinateSystem space)
    {
        (this.file, this.nodes, this.space) = (file, nodes, space);
        foreach (var animation in file["animations"])
            animations.TryAdd(GltfFile.Text(animation, "name"), animation);
    }

    /// <summary>Creates a file without clips.</summary>
    internal ClipFile() { }

    public IReadOnlyCollection<string> Names => animations.Keys;

    /// <summary>Returns the clip with this name, the same instance for all callers; null if the file has none.</summary>
    public Clip? Find(string name)
    {
        lock (clips)
        {
            if (!clips.TryGetValue(name, out var clip) && animations.TryGetValue(name, out var animation))
                clips[name] = clip = Read(name, animation);
            return clip;
        }
    }

    Clip Read(string name, JsonElement animation)
    {
        float seconds = 0;
        foreach (var sampler in animation.GetProperty("samplers").EnumerateArray())
            seconds = Math.Max(seconds, file.MaxValue(sampler.GetProperty("input").GetInt32()));
        var clip = new Clip(name, seconds, () => ReadFrames(name, animation, seconds));
        if (animation.TryGetProperty("extras", out var extras) && extras.ValueKind == JsonValueKind.Object
            && extras.TryGetProperty("events", out var events))
            foreach (var clipEvent in events.EnumerateArray())
                clip.Add(new ClipEvent(clipEvent[1].GetString()!, clipEvent[0].GetSingle()));
        return clip;
    }

    /// <summary>A damaged clip is logged once, and figures keep their rest pose while it plays.</summary>
    ClipFrames ReadFrames(string name, JsonElement animation, float seconds)
    {
        try
        {
            return ReadFrames(animation, seconds);
        }
        catch (Exception error)
        {
            Log.Error($"{Resources.GetDisplayPath(file.Path)}: the clip {name} cannot be read: {error.Message}");
            return new ClipFrames(2, [], 0, [], []);
        }
    }

    ClipFrames ReadFrames(JsonElement animation, float seconds)
    {
        // The small tolerance prevents an additional frame due to rounding errors.
        int count = Math.Max(2, (int)MathF.Ceiling(seconds * FramesPerSecond - 0.01f) + 1);
        var rotations = new Dictionary<int, Quaternion[]>();
        var offsets = new Dictionary<int, Vector3[]>();
        var samplers = animation.GetProperty("samplers");
        foreach (var channel in animation.GetProperty("channels").EnumerateArray())
        {
            var sampler = samplers[channel.GetProperty("sampler").GetInt32()];
            var target = channel.GetProperty("target");
            var track = new Track(target.GetProperty("node").GetInt32(),
                sampler.GetProperty("input").GetInt32(), sampler.GetProperty("output").GetInt32());
            if (target.GetProperty("path").GetString() == "rotation")
                rotations[track.Node] = ReadRotations(track, count, seconds);
            else if (ReadOffsets(track, count, seconds) is { } boneOffsets)
                offsets[track.Node] = boneOffsets;
        }
        // Nodes with offsets come first, as ClipFrames requires.
        int[] movedNodes = [.. offsets.Keys, .. rotations.Keys.Where(node => !offsets.ContainsKey(node))];
        return new ClipFrames(count, Array.ConvertAll(movedNodes, nodes.Name), offsets.Count,
            Interleave(count, movedNodes, node => rotations.GetValueOrDefault(node), nodes.Rotation),
            Interleave(count, movedNodes[..offsets.Count], node => offsets[node], _ => default));
    }

    /// <summary>Interleaves the values of all bones, frame by frame. Bones without values keep their rest value.</summary>
    static T[] Interleave<T>(int count, int[] movedNodes, Func<int, T[]?> getValues, Func<int, T> getRestValue)
    {
        var interleaved = new T[count * movedNodes.Length];
        for (int bone = 0; bone < movedNodes.Length; bone++)
        {
            var boneValues = getValues(movedNodes[bone]);
            var restValue = boneValues == null ? getRestValue(movedNodes[bone]) : default!;
            for (int frame = 0; frame < count; frame++)
                interleaved[frame * movedNodes.Length + bone] = boneValues == null ? restValue : boneValues[frame];
        }
        return interleaved;
    }

    Quaternion[] ReadRotations(Track track, int count, float seconds)
    {
        var frames = new Quaternion[count];
        var times = file.Values<float>(track.Times);
        var keys = file.ReadNormalized<Quaternion>(track.Values);
        int key = 0;
        for (int frame = 0; frame < count; frame++)
        {
            float fraction = Advance(times, ref key, seconds * frame / (count - 1));
            frames[frame] = space.ConvertRotation(Quaternion.Normalize(Quaternion.Slerp(keys[key], keys[Math.Min(key + 1, keys.Length - 1)], fraction)));
        }
        return frames;
    }

    /// <summary>Returns the offsets from the rest position; null if the bone never leaves it.</summary>
    Vector3[]? ReadOffsets(Track track, int count, float seconds)
    {
        var frames = new Vector3[count];
        var times = file.Values<float>(track.Times);
        var keys = file.Values<Vector3>(track.Values);
        var rest = nodes.Position(track.Node);
        bool isMoving = false;
        int key = 0;
        for (int frame = 0; frame < count; frame++)
        {
            float fraction = Advance(times, ref key, seconds * frame / (count - 1));
            frames[frame] = space.ConvertPoint(Vector3.Lerp(keys[key], keys[Math.Min(key + 1, keys.Length - 1)], fraction)) - rest;
            isMoving |= frames[frame].LengthSquared() > MinOffset * MinOffset;
        }
        return isMoving ? frames : null;
    }

    /// <summary>Advances to the last key not after this time. Returns the fraction of the way to the next key.</summary>
    static float Advance(ReadOnlySpan<float> times, ref int key, float time)
    {
        while (key + 1 < times.Length && times[key + 1] <= time)
            key++;
        if (key + 1 >= times.Length || time <= times[key])
            return 0;
        return (time - times[key]) / (times[key + 1] - times[key]);
    }
}
