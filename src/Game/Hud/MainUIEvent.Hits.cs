using Morvane.Engine;

namespace QProject;

/// <summary>What hits do to the player's sight.</summary>
public sealed partial class MainUIEvent
{
    public void BehitVenom(float time) { }

    public void BehitToad() { }

    public void PlayImmortalEffect() { }

    public void StopImmortalEffect() { }
}
