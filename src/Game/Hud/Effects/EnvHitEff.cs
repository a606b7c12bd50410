using Morvane.Engine;

namespace QProject;

/// <summary>
/// An effect that stays in the scene and serves all hits of its look: it is moved to each and sends a new burst, while the last
/// one still flies.
/// </summary>
public sealed class EnvHitEff : Component
{
    public void Emit() => GetComponent<Effect>()?.PlayHere();

    public void Play() => Emit();
}
