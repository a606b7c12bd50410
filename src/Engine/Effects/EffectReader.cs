using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Reads effect files. A block with "extends: name" inherits from that block of
/// emitters.yaml; an effect inherits from another effect.
/// </summary>
sealed class EffectReader
{
    /// <summary>Longest chain of "extends" keys. A longer one is probably a circle.</summary>
    const int MaxDepth = 8;

    readonly string folder = Path.Combine(Resources.Folder, "Effects");
    readonly EffectBlock sprites, emitters;
    readonly Lock readLock = new();                              // effects are also preloaded on other threads

    public EffectReader()
    {
        sprites = EffectBlock.Load(Path.Combine(folder, "pictures.yaml"));
        emitters = EffectBlock.Load(Path.Combine(folder, "emitters.yaml"));
    }

    public EffectData Read(string path)
    {
        lock (readLock)
        {
            var sources = new List<string>();
            var block = Open(path, sources);
            var effect = Read(path, block) with { Sources = sources };
            block.ReportUnknown();
            return effect;
        }
    }

    /// <param name="sources">Gets the paths of all files that are read.</param>
    static EffectBlock Open(string path, List<string> sources)
    {
        sources.Add(path);
        var block = EffectBlock.Load(Path.Combine(Resources.Folder, path + ".yaml"));
        if (block.Text("extends") is not { Length: > 0 } other)
            return block;
        if (sources.Contains(other))
            throw block.CreateException("extends", "these effects refer to each other in a circle");
        return File.Exists(Path.Combine(Resources.Folder, other + ".yaml"))
            ? block.WithFallback(Open(other, sources))
            : throw block.CreateException("extends", $"there is no effect {other}");
    }

    EffectData Read(string path, EffectBlock block)
    {
        float size = block.Number("size", 1), duration = block.Number("duration");
        foreach (string other in (string[])["extends", "name", "rotation", "components", "children"])
            block.Text(other);                      // read elsewhere: by Open and by TemplatePlanner
        return new EffectData(path, duration,
            [.. block.List("emitters").Select(item => ReadEmitter(item, size, duration))],
            [.. block.List("decals").Select(item => ReadEmitter(item, size, duration) with { Facing = ParticleFacing.Surface })],
            [.. block.List("lights").Select(item => ReadLight(item, size, duration))],
            [.. block.List("sounds").Select(ReadSound).OrderBy(sound => sound.Delay)],
            block.Block("shake") is { } shake ? ReadShake(shake, size) : null);
    }

    static EffectSound ReadSound(EffectBlock block)
    {
        var sound = new EffectSound(block.Text("path"), block.Number("delay"));
        block.ReportUnknown();
        return sound;
    }

    static EffectShake ReadShake(EffectBlock block, float size)
    {
        var shake = new EffectShake(block.Number("strength"), block.Number("duration", 0.3f), block.Number("range", 10) * size);
        block.ReportUnknown();
        return shake;
    }

    static EffectLight ReadLight(EffectBlock block, float size, float duration)
    {
        var light = new EffectLight(block.Vector("colour", Vector3.One), block.Number("range", 6) * size, block.Vector("offset") * size,
            block.Number("delay"), block.Number("duration", duration), block.LifetimeCurve("intensity", 1, 0), block.Number("flicker"), block.Flag("tinted"));
        block.ReportUnknown();
        return light;
    }

    EmitterData ReadEmitter(EffectBlock block, float scale, float duration)
    {
        var original = block;
        string name = block.Text("extends");
        for (int depth = 0; name != ""; depth++)
        {
            var shared = emitters.Block(name);
            if (shared == null || depth > MaxDepth)
                throw original.CreateException("extends", $"there is no emitter {name}");
            (block, name) = (block.WithFallback(shared), shared.Text("extends"));
        }
        block.Text("extends");                      // marks the key as known in the combined block

        var colour = block.Colour("colour", Vector4.One);
        var lifetime = block.Range("lifetime", 1);
        var burst = block.Range("burst", 0);
        float burstInterval = block.Number("burst_interval"), rate = block.Number("rate"), emitterDuration = block.Number("duration");
        // Enough for all particles that can exist at the same time.
        float emitSeconds = MathF.Min(lifetime.High, emitterDuration > 0 ? emitterDuration : duration > 0 ? duration : lifetime.High);
        int maxParticles = (int)MathF.Ceiling(burst.High * (burstInterval > 0 ? 1 + lifetime.High / burstInterval : 1) + rate * (emitSeconds + 0.1f)) + 1;
        var data = new EmitterData
        {
            Sprite = ReadSprite(block), Delay = block.Number("delay"), Duration = emitterDuration,
            BurstSize = burst, BurstInterval = burstInterval, Rate = rate, RatePerMetre = block.Number("rate_per_metre"),
            Shape = block.Choice("shape", EmitterShape.Point), ShapeSize = block.Vector("shape_size") * scale, Offset = block.Vector("offset") * scale,
            Direction = block.Choice("direction", EmitterDirection.Outward), Cone = block.Number("cone", 180) * Angles.ToRadians,
            Speed = block.Range("speed", 0, scale), Lifetime = lifetime, FliesToTarget = block.Flag("flies_to_target"),
            Size = block.Range("size", 1, scale), HeightFactor = block.Number("height_factor", 1), VerticalOffset = block.Number("vertical_offset"),
            SizeOverLifetime = block.LifetimeCurve("size_over_lifetime", 1),
            Rotation = block.Range("rotation", 0, Angles.ToRadians), Spin = block.Range("spin", 0, Angles.ToRadians),
            Colour = colour, OtherColour = block.Colour("other_colour", colour), EndColour = block.Vector("end_colour", Vector3.One),
            UsesBloodColour = block.Flag("blood"), IsTinted = block.Flag("tinted"),
            Opacity = block.LifetimeCurve("opacity", 1), AdditiveFraction = block.LifetimeCurve("additive", 0),
            LitFraction = block.Number("lit"), SoftDistance = block.Number("soft", 0.2f) * scale, Gravity = block.Number("gravity"),
            Drag = block.Number("drag"), Sway = block.Number("sway"), Bounce = block.Number("bounce"), StretchSeconds = block.Number("stretch"),
            Facing = block.Choice("facing", ParticleFacing.Camera), IsAttached = block.Flag("attached"), Layer = (int)block.Number("layer"),
            MaxSurfaceDistance = block.Number("max_surface_distance") * scale, MaxParticles = (int)block.Number("max_particles", maxParticles),
        };
        block.ReportUnknown();
        return data;
    }

    SpriteAnimation ReadSprite(EffectBlock emitter)
    {
        string name = emitter.Text("sprite");
        if (name == "")
            throw emitter.CreateException("sprite", "this emitter needs a sprite, which is a name in pictures.yaml");
        var block = sprites.Block(name) ?? throw emitter.CreateException("sprite", $"there is no sprite {name} in pictures.yaml");
        var grid = block.Numbers("grid", 1, 1);
        var frames = block.Numbers("frames", 0, grid[0] * grid[^1]);
        var sprite = new SpriteAnimation(Path.Combine(folder, "pictures", block.Text("file")), (int)grid[0], (int)grid[^1],
            (int)frames[0], Math.Max(1, (int)frames[^1]), block.Choice("play", SpritePlayback.Random), block.Number("frames_per_second", 24));
        block.ReportUnknown();
        return sprite;
    }
}
