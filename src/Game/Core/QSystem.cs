using Morvane.Engine;

namespace QProject;

/// <summary>
/// The central object of the game, which exists for the whole run. It holds the player's record, switches between the
/// phases of the game, and contains the rules that change the record, such as purchases and rewards. Each part of this
/// class is in the folder of the subsystem that it belongs to.
/// </summary>
public sealed partial class QSystem : SingletonMono<QSystem>
{
    /// <summary>Random numbers for game rules and for draws from tables. Effects have their own.</summary>
    public static RandomSource random => RandomSource.Named("game");
}
