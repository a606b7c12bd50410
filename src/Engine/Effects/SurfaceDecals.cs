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

    /// <summary>The raycast starts this far before the effect, so that it also finds a surface that the effect touches.</summary>
    const float RayStartDistance = 0.3f;

    /// <summary>Metres between a decal and its surface, which prevents flickering.</summary>
    const float SurfaceDistance = 0.006f;

    sealed class State
    {
        public readonly Dictionary<EmitterData, ParticleStream> StreamsByEmitter = [];
        public readonly List<ParticleStream> Streams = [];
        public int Mask = ~0;
        public float AgeUpdateTime;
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
            var current = state.Value;
            float elapsed = Clock.Time - current.AgeUpdateTime;
            current.AgeUpdateTime = Clock.Time;
            if (elapsed > 0)
                foreach (var stream in current.Streams)
                    foreach (ref var decal in stream.Particles)
                        decal.Age += elapsed;
            return CollectionsMarshal.AsSpan(current.Streams);
        }
    }

    public static void Clear()
    {
        foreach (var stream in state.Value.Streams)
            (stream.Count, stream.PendingParticles) = (0, 0);
    }

    internal static void AddDecals(Effect effect)
    {
        var kinds = effect.Data.Decals;
        if (kinds.Length == 0)
            return;
        _ = Streams;                                // updates the age of existing decals first, so that new ones do not age with them
        var random = RandomSource.Named("effects");
        foreach (var data in kinds)
            for (int remaining = (int)MathF.Round(data.BurstSize.Pick(random)); remaining > 0; remaining--)
            {
                var direction = Effect.PickDirection(data, effect.Transform.Rotation);
                var origin = effect.Transform.Position - direction * RayStartDistance;
                if (FindSurface(origin, direction, data.MaxSurfaceDistance + RayStartDistance, out var point, out var normal))
                    Add(data, effect.CreateParticle(data, point + normal * SurfaceDistance, normal));
            }
    }

    static void Add(EmitterData data, in Particle decal)
    {
        var current = state.Value;
        if (!current.StreamsByEmitter.TryGetValue(data, out var stream))
            current.Streams.Add(current.StreamsByEmitter[data] = stream = new ParticleStream(data with { MaxParticles = MaxPerKind }));
        if (stream.Count < MaxPerKind)
            stream.Add(decal);
        else                                        // replaces the oldest: PendingParticles counts these replacements here
            stream.Particles[(int)stream.PendingParticles++ % MaxPerKind] = decal;
    }

    /// <summary>Finds the nearest surface that can get decals.</summary>
    internal static bool FindSurface(Vector3 origin, Vector3 direction, float maxDistance, out Vector3 point, out Vector3 normal)
    {
        bool found = Physics.Raycast(origin, direction, out var hit, maxDistance, Mask);
        (point, normal) = (hit.Point, hit.Normal);
        return found;
    }
}
