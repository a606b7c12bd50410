using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    static readonly PerRun<bool> recommends = new(() => false);

    /// <summary>Whether a box on the map recommends quests. It is off, because the badges are enough.</summary>
    public static bool useNoticePanelForQuest { get => recommends.Value; set => recommends.Value = value; }

    /// <summary>Cash for shooting off a zombie's shield or hat, before all factors.</summary>
    public int shotOffShieldGold = 2, shotOffHatGold = 2;
}
