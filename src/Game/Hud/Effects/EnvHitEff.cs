using Morvane.Engine;

namespace QProject;

/// <summary>
/// An effect with a single instance for all hits of its kind. It is moved to each hit and emits new particles
/// there, while the earlier ones keep flying.
/// </summary>
public sealed class EnvHitEff : Component
{
    public void Emit() => GetComponent<Effect>()?.PlayHere();

    public void Play() => Emit();
}
