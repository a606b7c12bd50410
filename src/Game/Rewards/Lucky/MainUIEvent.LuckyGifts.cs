using Morvane.Engine;

namespace QProject;

// The time of the gifts that fly through a battle.
public sealed partial class MainUIEvent
{
    /// <summary>Seconds on the gifts' clock. Shooting down a clock subtracts some.</summary>
    [Runtime] public float currentTimeGift;

    /// <summary>Whether gifts fly; false while they are stopped.</summary>
    [Runtime] public bool CountingTimeGift { get; set; } = true;

    public void PlusTimeGift(float value) => currentTimeGift = Math.Max(currentTimeGift - value, 0);
}
