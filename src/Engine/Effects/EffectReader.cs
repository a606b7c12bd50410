using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Reads effect files. A block with "like: name" inherits from that block of
/// emitters.yaml; an effect inherits from another effect.
/// </summary>
sealed class EffectReader
{
    /// <summary>Longest chain of "like" keys. A longer one is probably a circle.</summary>
    const int MaxDepth = 8;

    readonly string folder = Path.Combine(Resources.Folder, "Effects");
    readonly EffectBlock textures, emitters;
    readonly Lock readLock = new();                              // effects are also preloaded on other threads

    public EffectReader()
    {
        textures = EffectBlock.Load(Path.Combine(folder, "pictures.yaml"));
        emitters = EffectBlock.Load(Path.Combine(folder, "emitters.yaml"));
    }

    public EffectData Read(string path)
    {
        lock (readLock)
        {
            var block = Open(path, 0);
            var effect = Read(path, block);
            block.ReportUnknown();
            return effect;
        }
    }

    EffectBlock Open(string path, int depth)
    {
        var block = EffectBlock.Load(Path.Combine(Resources.Folder, path + ".yaml"));
        if (block.Text("like") is not { Length: > 0 } other)
            return block;
        return depth < MaxDepth ? block.WithFallback(Open(other, depth + 1)) : throw block.CreateException("like", "these effects refer to each other in a circle");
    }

    EffectData Read(string path, EffectBlock block)
    {
        float size = block.Number("size", 1), duration = block.Number("lasts");
        foreach (string other in (string[])["like", "on", "name", "turn", "components", "children"])
            block.Text(other);                      // keys for people and for templates, not read here
        return new EffectData(path, duration,
            [.. block.List("emitters").Select(item => ReadEmitter(item, size, duration))],
            [.. block.List("decals").Select(item => ReadEmitter(item, size, duration) with { Facing = ParticleFacing.Surface })],
            [.. block.List("lights").Select(item => ReadLight(item, size, duration))],
            [.. block.List("sounds").Select(item => new EffectSound(item.Text("name"), item.Number("after"))).OrderBy(sound => sound.Delay)],
            block.Block("shake") is { } shake
                ? new EffectShake(shake.Number("strength"), shake.Number("lasts", 0.3f), shake.Number("range", 10) * size)
                : null);
    }

    static EffectLight ReadLight(EffectBlock block, float size, float duration)
    {
        var light = new EffectLight(block.Vector("colour", Vector3.One), block.Number("range", 6) * size, block.Vector("at") * size,
            block.Number("after"), block.Number("lasts", duration), block.LifetimeCurve("fade", 1, 0), block.Number("flicker"), block.Flag("tinted"));
        block.ReportUnknown();
        return light;
    }

    EmitterData ReadEmitter(EffectBlock block, float scale, float duration)
    {
        var original = block;
        string name = block.Text("like");
        for (int depth = 0; name != ""; depth++)
        {
            var shared = emitters.Block(name);
            if (shared == null || depth > MaxDepth)
                throw original.CreateException("like", $"there is no emitter {name}");
            (block, name) = (block.WithFallback(shared), shared.Text("like"));
        }
        block.Text("like");                         // marks the key as known in the combined block

        var colour = block.Colour("colour", Vector4.One);
        var life = block.Range("life", 1);
        var burst = block.Range("burst", 0);
        float every = block.Number("every"), rate = block.Number("rate"), during = block.Number("during");
        // Enough for all particles that can exist at the same time.
        float emitSeconds = MathF.Min(life.High, during > 0 ? during : duration > 0 ? duration : life.High);
        int maxParticles = (int)MathF.Ceiling(burst.High * (every > 0 ? 1 + life.High / every : 1) + rate * (emitSeconds + 0.1f)) + 1;
        var data = new EmitterData
        {
            Sprite = ReadSprite(block), Delay = block.Number("after"), Duration = during, BurstSize = burst, BurstInterval = every, Rate = rate,
            RatePerMetre = block.Number("per_metre"), Shape = block.Choice("shape", EmitterShape.Point),
            ShapeSize = block.Vector("shape_size") * scale, Offset = block.Vector("at") * scale,
            Direction = block.Choice("way", EmitterDirection.Out), Cone = block.Number("cone", 180) * Angles.ToRadians,
            Speed = block.Range("speed", 0, scale), Lifetime = life, FliesToTarget = block.Flag("to_target"),
            Size = block.Range("size", 1, scale), HeightFactor = block.Number("tall", 1), VerticalOffset = block.Number("lift"),
            SizeOverLifetime = block.LifetimeCurve("grow", 1),
            Rotation = block.Range("turn", 0, Angles.ToRadians), Spin = block.Range("spin", 0, Angles.ToRadians),
            Colour = colour, OtherColour = block.Colour("or_colour", colour), EndColour = block.Vector("end_colour", Vector3.One),
            UsesBloodColour = block.Flag("blood"), IsTinted = block.Flag("tinted"),
            Opacity = block.LifetimeCurve("fade", 1), AdditiveFraction = block.LifetimeCurve("glow", 0),
            LitFraction = block.Number("lit"), SoftDistance = block.Number("soft", 0.2f) * scale, Gravity = block.Number("falls"), Drag = block.Number("drag"),
            Sway = block.Number("sway"), Bounce = block.Number("bounce"), StretchSeconds = block.Number("stretch"),
            Facing = block.Choice("facing", ParticleFacing.Eye), IsAttached = block.Flag("attached"), Layer = (int)block.Number("layer"),
            MaxSurfaceDistance = block.Number("reach") * scale, MaxParticles = (int)block.Number("most", maxParticles),
        };
        block.ReportUnknown();
        return data;
    }

    SpriteAnimation ReadSprite(EffectBlock emitter)
    {
        string name = emitter.Text("picture");
        var block = textures.Block(name) ?? throw emitter.CreateException("picture", $"there is no picture {name} in pictures.yaml");
        var grid = block.Numbers("grid", 1, 1);
        var frames = block.Numbers("frames", 0, grid[0] * grid[^1]);
        return new SpriteAnimation(Path.Combine(folder, "pictures", block.Text("file")), (int)grid[0], (int)grid[^1],
            (int)frames[0], Math.Max(1, (int)frames[^1]), block.Choice("play", SpritePlayback.One), block.Number("speed", 24));
    }
}
