using Morvane.Engine;

namespace QProject;

// The counters for the result, which are updated during the battle.
public sealed partial class ControlResult
{
    sealed class Counters
    {
        public int Killed, HeadShotCash, HeadShotsInARow, MultiKillCash, Pieces;
        public Dictionary<int, int> Shots = [];
    }

    static readonly PerRun<Counters> counters = new(() => new Counters());

    public static int zombieKilled { get => counters.Value.Killed; set => counters.Value.Killed = value; }

    /// <summary>Cash earned with headshots.</summary>
    public static int headShots { get => counters.Value.HeadShotCash; set => counters.Value.HeadShotCash = value; }

    /// <summary>Cash earned with several kills at once.</summary>
    public static int comboKillBonus { get => counters.Value.MultiKillCash; set => counters.Value.MultiKillCash = value; }

    /// <summary>Number of gun skin pieces that were won.</summary>
    public static int gunpiece { get => counters.Value.Pieces; set => counters.Value.Pieces = value; }

    /// <summary>Number of shots by gun. They heat the guns after the battle.</summary>
    public static Dictionary<int, int> dicBulShtCo { get => counters.Value.Shots; set => counters.Value.Shots = value; }

    public static int headShotContinuously { get => counters.Value.HeadShotsInARow; set => counters.Value.HeadShotsInARow = value; }

    /// <summary>Called when a battle starts.</summary>
    public static void ResetScore()
    {
        TargetObject.destroyobject.Clear();
        zombieKilled = headShots = comboKillBonus = headShotContinuously = gunpiece = 0;
    }
}
