using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// Reads effect files. A block with "like: name" inherits from that block of
/// emitters.yaml; an effect inherits from another effect.
/// </summary>
sealed class EffectReader
{
    readonly string folder = Path.Combine(Resources.Folder, "Effects");
    readonly EffectBlock pictures, emitters;
    readonly Lock reading = new();                              // effects are also preloaded on other threads

    public EffectReader()
    {
        pictures = EffectBlock.Load(Path.Combine(folder, "pictures.yaml"));
        emitters = EffectBlock.Load(Path.Combine(folder, "emitters.yaml"));
    }

    public EffectData Read(string path)
    {
        lock (reading)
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
        return depth < 8 ? block.Over(Open(other, depth + 1)) : throw block.MakeException("like", "these effects refer to each other in a circle");
    }

    EffectData Read(string path, EffectBlock block)
    {
        float size = block.Number("size", 1), lasts = block.Number("lasts");
        foreach (string other in (string[])["like", "on", "name", "turn", "components", "children"])
            block.Text(other);                      // keys for people and for templates, not read here
        return new EffectData(path, lasts,
            [.. block.List("emitters").Select(item => ReadEmitter(item, size, lasts))],
            [.. block.List("decals").Select(item => ReadEmitter(item, size, lasts) with { Facing = ParticleFacing.Surface })],
            [.. block.List("lights").Select(item => ReadLight(item, size, lasts))],
            [.. block.List("sounds").Select(item => new EffectSound(item.Text("name"), item.Number("after"))).OrderBy(sound => sound.After)],
            block.Block("shake") is { } shake
                ? new EffectShake(shake.Number("strength"), shake.Number("lasts", 0.3f), shake.Number("range", 10) * size)
                : null);
    }

    static EffectLight ReadLight(EffectBlock block, float size, float lasts)
    {
        var light = new EffectLight(block.Vector("colour", Vector3.One), block.Number("range", 6) * size, block.Vector("at") * size,
            block.Number("after"), block.Number("lasts", lasts), block.LifetimeCurve("fade", 1, 0), block.Number("flicker"), block.Flag("tinted"));
        block.ReportUnknown();
        return light;
    }

    EmitterData ReadEmitter(EffectBlock block, float scale, float lasts)
    {
        var own = block;
        string name = block.Text("like");
        for (int depth = 0; name != ""; depth++)
        {
            var shared = emitters.Block(name);
            if (shared == null || depth > 8)
                throw own.MakeException("like", $"there is no emitter {name}");
            (block, name) = (block.Over(shared), shared.Text("like"));
        }
        block.Text("like");

        var colour = block.Colour("colour", Vector4.One);
        var life = block.Spread("life", 1);
        var burst = block.Spread("burst", 0);
        float every = block.Number("every"), rate = block.Number("rate"), during = block.Number("during");
        float sending = MathF.Min(life.High, during > 0 ? during : lasts > 0 ? lasts : life.High);
        int most = (int)MathF.Ceiling(burst.High * (every > 0 ? 1 + life.High / every : 1) + rate * (sending + 0.1f)) + 1;
        var data = new EmitterData
        {
            Picture = ReadPicture(block), After = block.Number("after"), During = during, Burst = burst, Every = every, Rate = rate,
            PerMetre = block.Number("per_metre"), Shape = block.Choice("shape", EmitterShape.Point),
            ShapeSize = block.Vector("shape_size") * scale, At = block.Vector("at") * scale,
            Way = block.Choice("way", EmitterDirection.Out), Cone = block.Number("cone", 180) * Angles.ToRadians,
            Speed = block.Spread("speed", 0, scale), Life = life, ToTarget = block.Flag("to_target"),
            Size = block.Spread("size", 1, scale), Tall = block.Number("tall", 1), Lift = block.Number("lift"), Grow = block.LifetimeCurve("grow", 1),
            Turn = block.Spread("turn", 0, Angles.ToRadians), Spin = block.Spread("spin", 0, Angles.ToRadians),
            Colour = colour, OtherColour = block.Colour("or_colour", colour), EndColour = block.Vector("end_colour", Vector3.One),
            Blood = block.Flag("blood"), Tinted = block.Flag("tinted"), Fade = block.LifetimeCurve("fade", 1), Glow = block.LifetimeCurve("glow", 0),
            Lit = block.Number("lit"), Soft = block.Number("soft", 0.2f) * scale, Falls = block.Number("falls"), Drag = block.Number("drag"),
            Sway = block.Number("sway"), Bounce = block.Number("bounce"), Stretch = block.Number("stretch"),
            Facing = block.Choice("facing", ParticleFacing.Eye), Attached = block.Flag("attached"), Layer = (int)block.Number("layer"),
            Reach = block.Number("reach") * scale, MaxParticles = (int)block.Number("most", most),
        };
        block.ReportUnknown();
        return data;
    }

    SheetData ReadPicture(EffectBlock emitter)
    {
        string name = emitter.Text("picture");
        var block = pictures.Block(name) ?? throw emitter.MakeException("picture", $"there is no picture {name} in pictures.yaml");
        var grid = block.Numbers("grid", 1, 1);
        var frames = block.Numbers("frames", 0, grid[0] * grid[^1]);
        return new SheetData(Path.Combine(folder, "pictures", block.Text("file")), (int)grid[0], (int)grid[^1],
            (int)frames[0], Math.Max(1, (int)frames[^1]), block.Choice("play", SheetPlay.One), block.Number("speed", 24));
    }
}
