namespace Morvane.Engine;

/// <summary>What can be played. Sounds that are heard often have several takes, of which each play chooses one by chance.</summary>
public sealed class Sound
{
    internal sealed record Take(string Path, float Length);

    public string Path { get; }

    /// <summary>Seconds at normal pitch, of the first take.</summary>
    public float Length => Takes[0].Length;

    /// <summary>Made to go round without a seam.</summary>
    public bool Loops { get; }

    internal IReadOnlyList<Take> Takes { get; }

    internal Sound(string path, bool loops, IReadOnlyList<Take> takes) => (Path, Loops, Takes) = (path, loops, takes);

    internal Take Choose() => Takes.Count == 1 ? Takes[0] : Takes[RandomSource.Named("sound").Next(0, Takes.Count)];
}
