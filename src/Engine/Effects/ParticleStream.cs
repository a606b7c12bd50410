namespace Morvane.Engine;

/// <summary>The live particles of one emitter. Their buffer is kept and reused.</summary>
public sealed class ParticleStream(EmitterData data)
{
    const int MaxCapacity = 4096;

    Particle[] particles = new Particle[Math.Clamp(data.MaxParticles, 1, MaxCapacity)];

    public EmitterData Data { get; } = data;
    public int Count { get; internal set; }

    /// <summary>The live particles, which can be changed in place.</summary>
    public Span<Particle> Particles => particles.AsSpan(0, Count);

    /// <summary>Number of particles in the last frame.</summary>
    internal int ShownCount;

    /// <summary>Number of particles that are due by rate but not yet emitted, and the time of the next burst.</summary>
    internal float PendingParticles, NextBurst;

    internal void Add(in Particle particle)
    {
        if (Count == particles.Length)
        {
            if (particles.Length >= MaxCapacity)
                return;
            Array.Resize(ref particles, Math.Min(MaxCapacity, particles.Length * 2));
        }
        particles[Count++] = particle;
    }
}
