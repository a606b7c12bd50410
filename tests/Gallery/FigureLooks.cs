using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>One body in all its looks: normal, outlined, tinted, hit, frozen, glowing, and dissolving.</summary>
public sealed class FigureLooks : Exhibit
{
    static readonly Action<Figure>[] looks =
    [
        _ => { },
        figure => figure.Outline = Color.Parse("FF4B38"),
        figure => figure.Tint = Color.Parse("7CFF6A"),
        figure => figure.Flash = Color.Parse("FFFFFF99"),
        figure => figure.Flash = Color.Parse("9FD8FFB0"),
        figure => figure.Glow = Color.Parse("FF8A2B80"),
        figure => figure.DissolveFraction = 0.3f,
        figure => figure.DissolveFraction = 0.65f,
    ];

    public override int Frames => 10;

    protected override void Build()
    {
        var camera = Battle.Open("hospital");
        for (int i = 0; i < looks.Length; i++)
        {
            var zombie = new Battle.Zombie("machinist", "Walk/Normal.Idle", (i - 3.5f) * 0.85f, 5.4f, i * 0.4f);
            looks[i](Battle.Add(zombie, camera.Transform.Position));
        }
    }
}
