using Morvane.Engine;

namespace QProject;

/// <summary>Rage: the meter that hits fill, the button when it is full, and the time that is left of it.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>Rage from elsewhere than from hits.</summary>
    [Runtime] public float bonusRageTemp;

    public bool ReadyForRage() => false;

    public void BtnPowOnClick() { }

    public void GiveBonusRage(float value) => bonusRageTemp += value;

    /// <summary>Rage is over.</summary>
    public void BeginDisableFireEffect() { }

    /// <summary>The battle is over.</summary>
    public void DisableEffect() { }
}
