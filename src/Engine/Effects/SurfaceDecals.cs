using System.Numerics;
using System.Runtime.InteropServices;

namespace Morvane.Engine;

/// <summary>
/// Blood, holes and soot on the surfaces of a scene. They outlive the effects that create them. If there are too
/// many of one kind, new ones replace the oldest.
/// </summary>
public static class SurfaceDecals
{
    const int MaxPerKind = 48;

    sealed class State
    {
        public readonly Dictionary<EmitterData, ParticleStream> Kinds = [];
        public readonly List<ParticleStream> Streams = [];
        public int Mask = ~0;
        public float AgedUntil;
    }

    static readonly PerRun<State> state = new(() => new State());

    /// <summary>The layers whose surfaces get decals, and off which particles bounce.</summary>
    public static int Mask
    {
        get => state.Value.Mask;
        set => state.Value.Mask = value;
    }

    /// <summary>All decals with their current age. The speed of a decal contains the normal of its surface.</summary>
    public static ReadOnlySpan<ParticleStream> Streams
    {
        get
        {
            var now = state.Value;
            float passed = Clock.Time - now.AgedUntil;
            now.AgedUntil = Clock.Time;
            if (passed > 0)
                foreach (var stream in now.Streams)
                    foreach (ref var mark in stream.Particles)
                        mark.Age += passed;
            return CollectionsMarshal.AsSpan(now.Streams);
        }
    }

    public static void Clear()
    {
        foreach (var stream in state.Value.Streams)
            (stream.Count, stream.PendingParticles) = (0, 0);
    }

    internal static void AddMarks(Effect effect)
    {
        var kinds = effect.Data.Marks;
        if (kinds.Length == 0)
            return;
        _ = Streams;                                // updates the age of existing decals first, so that new ones do not age with them
        var random = RandomSource.Named("effects");
        foreach (var data in kinds)
            for (int left = (int)MathF.Round(data.Burst.Pick(random)); left > 0; left--)
            {
                var way = Effect.PickDirection(data, effect.Transform.Rotation);
                if (FindSurface(effect.Transform.Position - way * 0.3f, way, data.Reach + 0.3f, out var place, out var normal))
                    Add(data, effect.CreateParticle(data, place + normal * 0.006f, normal));
            }
    }

    static void Add(EmitterData data, in Particle mark)
    {
        var now = state.Value;
        if (!now.Kinds.TryGetValue(data, out var stream))
            now.Streams.Add(now.Kinds[data] = stream = new ParticleStream(data with { MaxParticles = MaxPerKind }));
        if (stream.Count < MaxPerKind)
            stream.Add(mark);
        else                                        // replaces the oldest: PendingParticles counts these replacements here
            stream.Particles[(int)stream.PendingParticles++ % MaxPerKind] = mark;
    }

    /// <summary>Finds the nearest surface that can get decals.</summary>
    internal static bool FindSurface(Vector3 from, Vector3 way, float reach, out Vector3 place, out Vector3 normal)
    {
        bool found = Physics.Ray(from, way, out var hit, reach, Mask);
        (place, normal) = (hit.Point, hit.Normal);
        return found;
    }
}
