using Morvane.Engine;

namespace QProject;

/// <summary>What is counted for the result while the battle goes on.</summary>
public sealed partial class ControlResult
{
    sealed class Counters
    {
        public int Killed, HeadShotCash, HeadShotsInARow, MultiKillCash, Pieces;
        public Dictionary<int, int> Shots = [];
    }

    static readonly PerRun<Counters> counters = new(() => new Counters());

    public static int zombieKilled { get => counters.Value.Killed; set => counters.Value.Killed = value; }

    /// <summary>Cash that head shots have paid.</summary>
    public static int headShots { get => counters.Value.HeadShotCash; set => counters.Value.HeadShotCash = value; }

    /// <summary>Cash for several kills at once.</summary>
    public static int comboKillBonus { get => counters.Value.MultiKillCash; set => counters.Value.MultiKillCash = value; }

    /// <summary>Pieces of a gun's skin that were won.</summary>
    public static int gunpiece { get => counters.Value.Pieces; set => counters.Value.Pieces = value; }

    /// <summary>Shots of each gun. They heat it, once the battle is over.</summary>
    public static Dictionary<int, int> dicBulShtCo { get => counters.Value.Shots; set => counters.Value.Shots = value; }

    public static int headShotContinuously { get => counters.Value.HeadShotsInARow; set => counters.Value.HeadShotsInARow = value; }

    /// <summary>A battle is being started.</summary>
    public static void ResetScore()
    {
        TargetObject.destroyobject.Clear();
        zombieKilled = headShots = comboKillBonus = headShotContinuously = gunpiece = 0;
    }
}
