using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    static readonly PerRun<bool> recommends = new(() => false);

    /// <summary>A box on the map recommends quests. It is off: the badges say enough.</summary>
    public static bool useNoticePanelForQuest { get => recommends.Value; set => recommends.Value = value; }

    /// <summary>Cash for a zombie's shield or hat that was knocked off.</summary>
    public int shotOffShieldGold = 2, shotOffHatGold = 2;
}
