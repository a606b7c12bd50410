using Morvane.Engine;

namespace QProject;

/// <summary>The result of a battle, and what is counted for it while it goes on.</summary>
public sealed partial class ControlResult : Component
{
    sealed class Counters
    {
        public int Killed, HeadShotCash, HeadShotsInARow, MultiKillCash;
        public Dictionary<int, int> Shots = [];
    }

    static readonly PerRun<Counters> counters = new(() => new Counters());

    public static int zombieKilled { get => counters.Value.Killed; set => counters.Value.Killed = value; }

    /// <summary>Cash that head shots have paid.</summary>
    public static int headShots { get => counters.Value.HeadShotCash; set => counters.Value.HeadShotCash = value; }

    /// <summary>Cash for several kills at once.</summary>
    public static int comboKillBonus { get => counters.Value.MultiKillCash; set => counters.Value.MultiKillCash = value; }

    /// <summary>Shots of each gun.</summary>
    public static Dictionary<int, int> dicBulShtCo { get => counters.Value.Shots; set => counters.Value.Shots = value; }

    public static int headShotContinuously { get => counters.Value.HeadShotsInARow; set => counters.Value.HeadShotsInARow = value; }
}
