using System.Numerics;

namespace Morvane.Engine;

public sealed partial class Effect
{
    static readonly Quaternion upwards = Angles.Look(Vector3.UnitY);

    bool isNew, hasBegun, tintsAllParticles;
    int soundsPlayed;
    Vector3 lastPlace;
    float scale = 1;

    // A separate random number generator, so that visual effects do not change the random rewards.
    static readonly PerRun<RandomSource> chance = new(() => RandomSource.Named("effects"));

    static RandomSource Chance => chance.Value;

    /// <summary>
    /// Emits one particle of the first emitter. Position and speed are in the effect's local space if its particles are
    /// attached to it, otherwise in world space.
    /// </summary>
    public void Emit(Vector3 place, Vector3 speed, float size, float life, Color color)
    {
        UpdateScale();
        if (Streams.Count == 0)
            return;
        var emitter = streams[0].Data;
        streams[0].Add(new Particle
        {
            Place = place, Speed = speed, Size = size, Life = life, Colour = color.ToVector(), Seed = (float)Chance.NextDouble(),
            Turn = emitter.Turn.Pick(Chance), Spin = emitter.Spin.Pick(Chance),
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
        if (isFirst && IsPlaying && !hasBegun)
            BeginEmitting();
        isNew = false;
        Time += seconds;
        foreach (var stream in streams)
        {
            // Even if the effect restarts in every frame, the particles that it emitted before still move.
            Move(stream, isFirst ? stream.ShownCount : stream.Count);
            if (IsPlaying)
                EmitDueParticles(stream, seconds);
            stream.ShownCount = stream.Count;
        }
        PlaySounds();
        lastPlace = Transform.Position;
        if (IsPlaying && data!.Lasts > 0 && Time >= data.Lasts)
            End(data.Lasts);
    }

    void BeginEmitting()
    {
        SurfaceDecals.AddMarks(this);
        foreach (var stream in streams)
            EmitDueParticles(stream, 0);
        (hasBegun, lastPlace) = (true, Transform.Position);
    }

    void End(float lasts)
    {
        IsPlaying = Loops;
        if (!Loops)
            return;
        Time %= lasts;
        soundsPlayed = 0;
        foreach (var stream in streams)
            stream.NextBurst = stream.Data.After;
    }

    void EmitDueParticles(ParticleStream stream, float seconds)
    {
        var emitter = stream.Data;
        float until = data!.Lasts > 0 ? MathF.Min(Time, data.Lasts) : Time;
        while (emitter.Burst.High > 0 && until >= stream.NextBurst)
        {
            for (int left = (int)MathF.Round(emitter.Burst.Pick(Chance)); left > 0; left--)
                AddParticle(stream, Transform.Position);
            stream.NextBurst = emitter.Every > 0 ? stream.NextBurst + emitter.Every : float.MaxValue;
        }
        bool isOpen = Time >= emitter.After && (emitter.During == 0 || Time <= emitter.After + emitter.During);
        if (!isOpen || emitter.Rate + emitter.PerMetre == 0)
            return;
        var place = Transform.Position;
        float due = emitter.Rate * RateFactor * seconds + emitter.PerMetre * Vector3.Distance(lastPlace, place) / MathF.Max(scale, 1e-6f);
        stream.PendingParticles = MathF.Min(stream.PendingParticles + due, 1000);
        for (; stream.PendingParticles >= 1; stream.PendingParticles--)
            AddParticle(stream, Vector3.Lerp(place, lastPlace, Math.Clamp((stream.PendingParticles - 1) / MathF.Max(due, 1), 0, 1)));
    }

    void AddParticle(ParticleStream stream, Vector3 from)
    {
        var emitter = stream.Data;
        var turn = Transform.Rotation;
        var away = PickPoint(emitter.Shape, emitter.ShapeSize);
        var outwards = away.LengthSquared() < 1e-10f ? PickDirectionInCone(MathF.PI) : Vector3.Normalize(away);
        var way = emitter.Way == EmitterDirection.Out ? Vector3.Transform(outwards, turn) : PickDirection(emitter, turn);
        var speed = way * (emitter.Speed.Pick(Chance) * scale);
        var place = from + Vector3.Transform(away + emitter.At, turn) * scale;
        if (emitter.Shape == EmitterShape.Line)
            place += (TargetPlace - from) * (float)Chance.NextDouble();
        if (emitter.Attached)
        {
            var back = Quaternion.Inverse(turn);
            place = Vector3.Transform(place - Transform.Position, back) / scale;
            speed = Vector3.Transform(speed, back) / scale;
        }
        stream.Add(CreateParticle(emitter, place, speed));
    }

    /// <summary>The end of the effect's line, in world space.</summary>
    public Vector3 TargetPlace => Target ?? Transform.Position + Transform.Forward * scale;

    internal Particle CreateParticle(EmitterData emitter, Vector3 place, Vector3 speed)
    {
        var colour = Vector4.Lerp(emitter.Colour, emitter.OtherColour, (float)Chance.NextDouble());
        if (emitter.Tinted)
            colour = new Vector4(ApplyTint(colour.AsVector3()), colour.W * Tint.A);
        else if (tintsAllParticles)
            colour *= Tint.ToVector();
        if (emitter.Blood)
            colour *= new Vector4(BloodColour, 1);
        float life = emitter.ToTarget
            ? Vector3.Distance(TargetPlace, Transform.Position) / MathF.Max(speed.Length(), 0.01f)
            : emitter.Life.Pick(Chance);
        return new Particle
        {
            Place = place, Speed = speed, Colour = colour, Life = life,
            Size = emitter.Size.Pick(Chance) * SizeFactor * (emitter.Attached ? 1 : scale),
            Turn = emitter.Turn.Pick(Chance) + StartTurn * Angles.ToRadians, Spin = emitter.Spin.Pick(Chance), Seed = (float)Chance.NextDouble(),
        };
    }

    /// <summary>Tints a colour but keeps its brightness. Multiplying orange fire by blue would turn it grey.</summary>
    Vector3 ApplyTint(Vector3 own) => Tint is { R: 1, G: 1, B: 1 } ? own : new Vector3(Tint.R, Tint.G, Tint.B) * MathF.Max(own.X, MathF.Max(own.Y, own.Z));

    /// <param name="count">Number of particles to move, the oldest first. The others are first shown where they start.</param>
    void Move(ParticleStream stream, int count)
    {
        var emitter = stream.Data;
        float seconds = Clock.Delta;
        float slower = MathF.Exp(-emitter.Drag * seconds);
        float size = emitter.Attached ? 1 : scale;
        var down = Vector3.UnitY * (-emitter.Falls * seconds * size);
        if (emitter.Attached && emitter.Falls != 0)
            down = Vector3.Transform(down, Quaternion.Inverse(Transform.Rotation));
        float floor = emitter.Bounce > 0 ? Floor ??= FindFloor() : float.MinValue;
        var particles = stream.Particles;
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            ref var particle = ref particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
                continue;
            particle.Speed = (particle.Speed + down) * slower;
            if (emitter.Sway > 0)
                particle.Speed += Sway(particle) * (emitter.Sway * seconds * size);
            particle.Place += particle.Speed * seconds;
            particle.Turn += particle.Spin * seconds;
            if (emitter.Bounce > 0)
                Bounce(ref particle, emitter.Bounce, floor);
            particles[kept++] = particle;
        }
        particles[count..].CopyTo(particles[kept..]);
        stream.Count -= count - kept;
    }

    static Vector3 Sway(in Particle particle)
    {
        float beat = particle.Age * 3 + particle.Seed * 40;
        return new Vector3(MathF.Sin(beat), 0.5f * MathF.Sin(beat * 1.7f + 2), MathF.Cos(beat * 0.8f));
    }

    float FindFloor() =>
        SurfaceDecals.FindSurface(Transform.Position + Vector3.UnitY * 0.1f, -Vector3.UnitY, 6, out var place, out _) ? place.Y : float.MinValue;

    static void Bounce(ref Particle particle, float kept, float floor)
    {
        float lowest = floor + particle.Size * 0.3f;
        if (particle.Place.Y >= lowest || particle.Speed.Y >= 0)
            return;
        particle.Place.Y = lowest;
        particle.Speed *= new Vector3(0.55f, -kept, 0.55f);
        particle.Spin *= 0.4f;
    }

    static Vector3 PickPoint(EmitterShape shape, Vector3 size)
    {
        if (shape == EmitterShape.Box)
            return size * new Vector3((float)Chance.NextDouble() - 0.5f, (float)Chance.NextDouble() - 0.5f, (float)Chance.NextDouble() - 0.5f);
        if (shape == EmitterShape.Ball)
            return PickDirectionInCone(MathF.PI) * (size.X * MathF.Cbrt((float)Chance.NextDouble()));
        if (shape is not (EmitterShape.Ring or EmitterShape.Disc))
            return Vector3.Zero;
        float angle = (float)Chance.NextDouble() * MathF.Tau;
        float radius = shape == EmitterShape.Ring ? size.X : size.X * MathF.Sqrt((float)Chance.NextDouble());
        return new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * radius;
    }

    internal static Vector3 PickDirection(EmitterData emitter, Quaternion turn) => emitter.Way switch
    {
        EmitterDirection.Up => Vector3.Transform(PickDirectionInCone(emitter.Cone), upwards),
        EmitterDirection.Down => Vector3.Transform(-PickDirectionInCone(emitter.Cone), upwards),
        EmitterDirection.Back => Vector3.Transform(-PickDirectionInCone(emitter.Cone), turn),
        _ => Vector3.Transform(PickDirectionInCone(emitter.Cone), turn),
    };

    /// <summary>Returns a uniformly distributed direction, at most this many radians from the z axis.</summary>
    static Vector3 PickDirectionInCone(float angle)
    {
        float z = 1 - (float)Chance.NextDouble() * (1 - MathF.Cos(angle));
        float around = (float)Chance.NextDouble() * MathF.Tau, wide = MathF.Sqrt(MathF.Max(0, 1 - z * z));
        return new Vector3(wide * MathF.Cos(around), wide * MathF.Sin(around), z);
    }
}
