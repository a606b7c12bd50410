namespace Morvane.Engine;

/// <summary>The living particles of one emitter. Room is taken once and kept.</summary>
public sealed class ParticleStream(EmitterData data)
{
    const int MostRoom = 4096;

    Particle[] particles = new Particle[Math.Clamp(data.Most, 1, MostRoom)];

    public EmitterData Data { get; } = data;
    public int Count { get; internal set; }

    /// <summary>The living ones, to read and to change.</summary>
    public Span<Particle> Particles => particles.AsSpan(0, Count);

    /// <summary>How many there were in the last picture.</summary>
    internal int Seen;

    /// <summary>Particles that are due by rate and not sent yet, and when the next burst comes.</summary>
    internal float Owed, NextBurst;

    internal void Add(in Particle particle)
    {
        if (Count == particles.Length)
        {
            if (particles.Length >= MostRoom)
                return;
            Array.Resize(ref particles, Math.Min(MostRoom, particles.Length * 2));
        }
        particles[Count++] = particle;
    }
}
