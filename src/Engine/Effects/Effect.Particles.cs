using System.Numerics;

namespace Morvane.Engine;

public sealed partial class Effect
{
    /// <summary>Limit for each emitter, for example when the effect has been moved very far.</summary>
    const int MaxParticlesPerFrame = 1000;

    static readonly Quaternion upwards = Angles.LookRotation(Vector3.UnitY);

    /// <summary>Whether it has been played, but not yet updated since.</summary>
    bool isNew;

    /// <summary>Whether its first particles have been emitted, which <see cref="PlayHere"/> does immediately.</summary>
    bool hasStarted;

    /// <summary>Whether the tint applies to all particles, because the file marks none as tinted.</summary>
    bool tintsAllParticles;

    int soundsPlayed;
    Vector3 lastPosition;
    float scale = 1;

    // A separate random number generator, so that visual effects do not change the random rewards.
    static readonly PerRun<RandomSource> random = new(() => RandomSource.Named("effects"));

    static RandomSource Random => random.Value;

    /// <summary>
    /// Emits one particle of the first emitter. Position and speed are in the effect's local space if its particles are
    /// attached to it, otherwise in world space.
    /// </summary>
    public void Emit(Vector3 position, Vector3 velocity, float size, float lifetime, Color color)
    {
        UpdateScale();
        if (Streams.Count == 0)
            return;
        var emitter = streams[0].Data;
        streams[0].Add(new Particle
        {
            Position = position, Velocity = velocity, Size = size, Lifetime = lifetime, Colour = color.ToVector(), Seed = (float)Random.NextDouble(),
            Rotation = emitter.Rotation.Pick(Random), Spin = emitter.Spin.Pick(Random),
        });
    }

    void UpdateScale() => scale = Transform.LossyScale.X;

    protected internal override void OnLateFrame()
    {
        if (!IsAlive)
            return;
        UpdateScale();
        // The first frame shows the very start of the effect, however long it took, so that a flash is never missed.
        bool isFirst = isNew;
        float seconds = isFirst ? 0 : Clock.Delta;
        if (isFirst && IsPlaying && !hasStarted)
            StartEmitting();
        isNew = false;
        Time += seconds;
        foreach (var stream in streams)
        {
            // Even if the effect restarts in every frame, the particles that it emitted before still move.
            MoveParticles(stream, isFirst ? stream.ShownCount : stream.Count);
            if (IsPlaying)
                EmitDueParticles(stream, seconds);
            stream.ShownCount = stream.Count;
        }
        PlaySounds();
        lastPosition = Transform.Position;
        if (IsPlaying && data!.Duration > 0 && Time >= data.Duration)
            EndCycle(data.Duration);
    }

    void StartEmitting()
    {
        SurfaceDecals.AddDecals(this);
        foreach (var stream in streams)
            EmitDueParticles(stream, 0);
        (hasStarted, lastPosition) = (true, Transform.Position);
    }

    void EndCycle(float duration)
    {
        IsPlaying = Loops;
        if (!Loops)
            return;
        Time %= duration;
        soundsPlayed = 0;
        foreach (var stream in streams)
            stream.NextBurst = stream.Data.Delay;
    }

    void EmitDueParticles(ParticleStream stream, float seconds)
    {
        var emitter = stream.Data;
        float until = data!.Duration > 0 ? MathF.Min(Time, data.Duration) : Time;
        while (emitter.BurstSize.High > 0 && until >= stream.NextBurst)
        {
            for (int remaining = (int)MathF.Round(emitter.BurstSize.Pick(Random)); remaining > 0; remaining--)
                AddParticle(stream, Transform.Position);
            stream.NextBurst = emitter.BurstInterval > 0 ? stream.NextBurst + emitter.BurstInterval : float.MaxValue;
        }
        bool isEmitting = Time >= emitter.Delay && (emitter.Duration == 0 || Time <= emitter.Delay + emitter.Duration);
        if (!isEmitting || emitter.Rate + emitter.RatePerMetre == 0)
            return;
        var position = Transform.Position;
        float due = emitter.Rate * RateFactor * seconds + emitter.RatePerMetre * Vector3.Distance(lastPosition, position) / MathF.Max(scale, 1e-6f);
        stream.PendingParticles = MathF.Min(stream.PendingParticles + due, MaxParticlesPerFrame);
        // The particles are spread along the path of the effect since the last frame.
        for (; stream.PendingParticles >= 1; stream.PendingParticles--)
            AddParticle(stream, Vector3.Lerp(position, lastPosition, Math.Clamp((stream.PendingParticles - 1) / MathF.Max(due, 1), 0, 1)));
    }

    void AddParticle(ParticleStream stream, Vector3 origin)
    {
        var emitter = stream.Data;
        var rotation = Transform.Rotation;
        var offset = PickPoint(emitter.Shape, emitter.ShapeSize);
        var outwardDirection = offset.LengthSquared() < 1e-10f ? PickDirectionInCone(MathF.PI) : Vector3.Normalize(offset);
        var direction = emitter.Direction == EmitterDirection.Outward ? Vector3.Transform(outwardDirection, rotation) : PickDirection(emitter, rotation);
        var velocity = direction * (emitter.Speed.Pick(Random) * scale);
        var position = origin + Vector3.Transform(offset + emitter.Offset, rotation) * scale;
        if (emitter.Shape == EmitterShape.Line)
            position += (TargetPosition - origin) * (float)Random.NextDouble();
        if (emitter.IsAttached)
        {
            var inverseRotation = Quaternion.Inverse(rotation);
            position = Vector3.Transform(position - Transform.Position, inverseRotation) / scale;
            velocity = Vector3.Transform(velocity, inverseRotation) / scale;
        }
        stream.Add(CreateParticle(emitter, position, velocity));
    }

    /// <summary>The end of the effect's line, in world space.</summary>
    public Vector3 TargetPosition => Target ?? Transform.Position + Transform.Forward * scale;

    internal Particle CreateParticle(EmitterData emitter, Vector3 position, Vector3 velocity)
    {
        var colour = Vector4.Lerp(emitter.Colour, emitter.OtherColour, (float)Random.NextDouble());
        if (emitter.IsTinted)
            colour = new Vector4(ApplyTint(colour.AsVector3()), colour.W * Tint.A);
        else if (tintsAllParticles)
            colour *= Tint.ToVector();
        if (emitter.UsesBloodColour)
            colour *= new Vector4(BloodColour, 1);
        float lifetime = emitter.FliesToTarget
            ? Vector3.Distance(TargetPosition, Transform.Position) / MathF.Max(velocity.Length(), 0.01f)
            : emitter.Lifetime.Pick(Random);
        return new Particle
        {
            Position = position, Velocity = velocity, Colour = colour, Lifetime = lifetime,
            Size = emitter.Size.Pick(Random) * SizeFactor * (emitter.IsAttached ? 1 : scale),
            Rotation = emitter.Rotation.Pick(Random) + StartRotation * Angles.ToRadians, Spin = emitter.Spin.Pick(Random), Seed = (float)Random.NextDouble(),
        };
    }

    /// <summary>Tints a colour but keeps its brightness. Multiplying orange fire by blue would turn it grey.</summary>
    Vector3 ApplyTint(Vector3 colour) => Tint is { R: 1, G: 1, B: 1 }
        ? colour
        : new Vector3(Tint.R, Tint.G, Tint.B) * MathF.Max(colour.X, MathF.Max(colour.Y, colour.Z));

    /// <param name="count">Number of particles to move, the oldest first. The others are first shown where they start.</param>
    void MoveParticles(ParticleStream stream, int count)
    {
        var emitter = stream.Data;
        float seconds = Clock.Delta;
        float dragFactor = MathF.Exp(-emitter.Drag * seconds);
        float size = emitter.IsAttached ? 1 : scale;
        var gravity = Vector3.UnitY * (-emitter.Gravity * seconds * size);
        if (emitter.IsAttached && emitter.Gravity != 0)
            gravity = Vector3.Transform(gravity, Quaternion.Inverse(Transform.Rotation));
        float floor = emitter.Bounce > 0 ? FloorHeight ??= FindFloorHeight() : float.MinValue;
        var particles = stream.Particles;
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            ref var particle = ref particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Lifetime)
                continue;
            particle.Velocity = (particle.Velocity + gravity) * dragFactor;
            if (emitter.Sway > 0)
                particle.Velocity += GetSway(particle) * (emitter.Sway * seconds * size);
            particle.Position += particle.Velocity * seconds;
            particle.Rotation += particle.Spin * seconds;
            if (emitter.Bounce > 0)
                Bounce(ref particle, emitter.Bounce, floor);
            particles[kept++] = particle;
        }
        particles[count..].CopyTo(particles[kept..]);
        stream.Count -= count - kept;
    }

    /// <summary>Returns an irregular acceleration that differs between particles, as from turbulent air.</summary>
    static Vector3 GetSway(in Particle particle)
    {
        float phase = particle.Age * 3 + particle.Seed * 40;
        return new Vector3(MathF.Sin(phase), 0.5f * MathF.Sin(phase * 1.7f + 2), MathF.Cos(phase * 0.8f));
    }

    float FindFloorHeight() =>
        SurfaceDecals.FindSurface(Transform.Position + Vector3.UnitY * 0.1f, -Vector3.UnitY, 6, out var point, out _) ? point.Y : float.MinValue;

    /// <summary>Reflects a particle that has reached the floor. Friction slows its sideways movement and its spin.</summary>
    static void Bounce(ref Particle particle, float bounce, float floor)
    {
        float lowest = floor + particle.Size * 0.3f;
        if (particle.Position.Y >= lowest || particle.Velocity.Y >= 0)
            return;
        particle.Position.Y = lowest;
        particle.Velocity *= new Vector3(0.55f, -bounce, 0.55f);
        particle.Spin *= 0.4f;
    }

    static Vector3 PickPoint(EmitterShape shape, Vector3 size)
    {
        if (shape == EmitterShape.Box)
            return size * new Vector3((float)Random.NextDouble() - 0.5f, (float)Random.NextDouble() - 0.5f, (float)Random.NextDouble() - 0.5f);
        if (shape == EmitterShape.Sphere)
            return PickDirectionInCone(MathF.PI) * (size.X * MathF.Cbrt((float)Random.NextDouble()));
        if (shape is not (EmitterShape.Ring or EmitterShape.Disc))
            return Vector3.Zero;
        float angle = (float)Random.NextDouble() * MathF.Tau;
        float radius = shape == EmitterShape.Ring ? size.X : size.X * MathF.Sqrt((float)Random.NextDouble());
        return new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * radius;
    }

    internal static Vector3 PickDirection(EmitterData emitter, Quaternion rotation) => emitter.Direction switch
    {
        EmitterDirection.Up => Vector3.Transform(PickDirectionInCone(emitter.Cone), upwards),
        EmitterDirection.Down => Vector3.Transform(-PickDirectionInCone(emitter.Cone), upwards),
        EmitterDirection.Backward => Vector3.Transform(-PickDirectionInCone(emitter.Cone), rotation),
        _ => Vector3.Transform(PickDirectionInCone(emitter.Cone), rotation),
    };

    /// <summary>Returns a uniformly distributed direction, at most this many radians from the z axis.</summary>
    static Vector3 PickDirectionInCone(float angle)
    {
        float z = 1 - (float)Random.NextDouble() * (1 - MathF.Cos(angle));
        float around = (float)Random.NextDouble() * MathF.Tau, radius = MathF.Sqrt(MathF.Max(0, 1 - z * z));
        return new Vector3(radius * MathF.Cos(around), radius * MathF.Sin(around), z);
    }
}
