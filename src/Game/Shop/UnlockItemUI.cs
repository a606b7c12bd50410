using Morvane.Engine;

namespace QProject;

/// <summary>The pop-up of a new level, with what it unlocks.</summary>
public sealed partial class UnlockItemUI : Component
{
    static readonly PerRun<List<int>> guns = new(() => []);

    /// <summary>Newly unlocked guns that wait to be shown.</summary>
    public static List<int> listIDGun => guns.Value;
}
