using Morvane.Engine;

namespace QProject;

/// <summary>Gives the light of shots on the surroundings the colour of the gun or of its skin.</summary>
public sealed class EnviromenSplashSetColor : Component
{
    [PartOfComponent]
    public sealed class particleColor
    {
        public Effect? SplashParticle;

        /// <summary>By the colour number in the table of guns.</summary>
        public Color[] Color1 = [];
    }

    public List<particleColor> ParticlesColor = [];

    public void SetColor(int colorIndex)
    {
        foreach (var particles in ParticlesColor)
            if (colorIndex < particles.Color1.Length)
                particles.SplashParticle.OrNull()?.Tint = particles.Color1[colorIndex];
    }

    public void SetColor(string? colorData, int colorIndex)
    {
        if (QUtil.ParseColour(colorData) is not { } colour)
        {
            SetColor(colorIndex);
            return;
        }
        foreach (var particles in ParticlesColor)
            particles.SplashParticle.OrNull()?.Tint = colour;
    }
}
