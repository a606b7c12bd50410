using Morvane.Engine;

namespace QProject;

// Results of past battles that affect quests and offers.
public sealed partial class QSystem
{
    /// <summary>
    /// Number of wins in a row, and of wins in a row with full health. Both are saved,
    /// because many players play one battle at a time.
    /// </summary>
    [Runtime] public int consWin, consWinFullHP;

    /// <summary>Number of defeats since the last offer of each kind that was made because of them.</summary>
    [Runtime] public int countLoseToSale, countLoseToAd;

    /// <summary>The gun that the last mission recommended; 0 for none.</summary>
    [Runtime] public int idGunRecommand;

    /// <summary>The gun that was lent in the last battle, and may go on sale now; 0 for none.</summary>
    [Runtime] public int SaleOffTrialGunId;

    /// <summary>The player's own trial battle, while a developer plays another one; 0 for none.</summary>
    [Runtime] public int BackupTrialMissionId;

    /// <summary>Whether to offer the starter pack once more, because its skin was lent in the last battle.</summary>
    [Runtime] public bool ShowStarterPackOffer;
}
