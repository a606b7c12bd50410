using Morvane.Engine;

namespace QProject;

/// <summary>
/// The centre of the game. It lives for the whole run; each part of this class lies in the folder of the subsystem whose duty
/// it is.
/// </summary>
public sealed partial class QSystem : SingletonMono<QSystem>
{
    /// <summary>The chance behind table draws and rules; effects have their own.</summary>
    public static RandomSource random => RandomSource.Named("game");
}
