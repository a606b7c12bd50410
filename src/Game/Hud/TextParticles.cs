using System.Numerics;
using System.Runtime.InteropServices;
using Morvane.Engine;

namespace QProject;

/// <summary>One word or digit that is emitted as particles. Each particle moves independently and fades out.</summary>
/// <remarks>
/// Uses real time, so that particles also disappear while the game is paused and the player reads the pause screen.
/// </remarks>
public sealed class TextParticles : Widget
{
    struct Particle
    {
        public Vector2 Position, Velocity;
        public float Size, Age, Lifetime;
        public Color Color;
    }

    /// <summary>Distance from its object up to which particles are drawn.</summary>
    const float Range = 400;

    /// <summary>Distance from the centre of the icon to the start of the text, as a multiple of the font size.</summary>
    const float IconDistance = 0.7f;

    /// <summary>Fraction of its lifetime in which a particle fades out.</summary>
    const float FadeFraction = 0.4f;

    /// <summary>Maximum seconds that a frame counts, so that no text disappears unread because the game was loading.</summary>
    internal const float MaxStepSeconds = 0.1f;

    readonly List<Particle> particles = [];

    public string Text { get; set => Set(ref field, value); } = "";

    /// <summary>Text id, shown in the player's language; 0 to show <see cref="Text"/>.</summary>
    public int TextId { get; set => Set(ref field, value); }

    /// <summary>An icon to the left of the text; empty for none.</summary>
    public string IconName { get; set => Set(ref field, value); } = "";

    public TextStyle Style { get; set => Set(ref field, value); } = TextStyle.Number;

    /// <summary>Font size of a particle of size 1.</summary>
    public float FontSize { get; set => Set(ref field, value); } = 20;

    public Align Align { get; set => Set(ref field, value); } = Align.Left;

    /// <summary>Default lifetime in seconds, and default velocity in units per second.</summary>
    public float Lifetime { get; set; } = 1;

    public Vector3 Velocity { get; set; }

    protected override float PaintMargin => Range;

    protected override Vector2 Measure(Vector2 requested) => Vector2.Max(requested, Vector2.One);

    public void Emit() => Emit(Vector3.Zero, Velocity, size: 1, Lifetime, Color.White);

    /// <summary>
    /// Emits a particle at a position relative to this object. Its colour is multiplied with that of the widget.
    /// </summary>
    public void Emit(Vector3 position, Vector3 velocity, float size, float life, Color color)
    {
        SceneObject.SetActive(true);
        particles.Add(new Particle
        {
            Position = new(position.X, position.Y), Velocity = new(velocity.X, velocity.Y), Size = size, Lifetime = life, Color = color,
        });
        Repaint();
    }

    /// <summary>Makes room for another particle: all those at this height or above it rise.</summary>
    public void Raise(float minHeight, float offset)
    {
        foreach (ref var particle in CollectionsMarshal.AsSpan(particles))
            if (particle.Position.Y >= minHeight)
                particle.Position.Y += offset;
    }

    protected override void OnFrame()
    {
        if (particles.Count == 0)
            return;
        float passed = Math.Min(Clock.RealDelta, MaxStepSeconds);
        for (int i = particles.Count - 1; i >= 0; i--)
        {
            var particle = particles[i];
            particle.Age += passed;
            particle.Position += particle.Velocity * passed;
            if (particle.Age < particle.Lifetime)
                particles[i] = particle;
            else
                particles.RemoveAt(i);
        }
        Repaint();
    }

    protected override void Paint(Brush brush)
    {
        string text = TextId == 0 ? Text : QUtil.GetString(TextId);
        foreach (var particle in particles)
        {
            var colour = new Color(Color.R * particle.Color.R, Color.G * particle.Color.G, Color.B * particle.Color.B, Color.A * particle.Color.A);
            float size = FontSize * particle.Size, fade = Math.Min(1, (1 - particle.Age / particle.Lifetime) / FadeFraction);
            var box = new Box(particle.Position.X, -particle.Position.Y - size, 0, size * 2);
            if (IconName != "")
            {
                var iconCenter = new Vector2(particle.Position.X - size * IconDistance, -particle.Position.Y);
                brush.Icon(IconName, Box.Around(iconCenter, size, size), colour.WithAlpha(colour.A * fade), onScene: true);
            }
            brush.Text(text, box, Style, colour.WithAlpha(colour.A * fade), Align, size, onScene: true);
        }
    }
}
