using Morvane.Engine;

namespace QProject;

/// <summary>What the results of battles leave behind for quests and offers.</summary>
public sealed partial class QSystem
{
    /// <summary>Wins in a row, and those of them without a scratch at the end. They outlive a restart: many play one battle at a time.</summary>
    [Runtime] public int consWin, consWinFullHP;

    /// <summary>Defeats since the last offer of each kind answered them.</summary>
    [Runtime] public int countLoseToSale, countLoseToAd;

    /// <summary>The gun that the last mission recommended; 0 for none.</summary>
    [Runtime] public int idGunRecommand;

    /// <summary>The gun that was lent in the last battle, which may now be cheaper; 0 for none.</summary>
    [Runtime] public int SaleOffTrialGunId;

    /// <summary>The player's own battle with a lent gun, while a developer fights another one; 0 for none.</summary>
    [Runtime] public int BackupTrialMissionId;

    /// <summary>The skin of the starter pack was lent in the last battle: the pack is to be offered once more.</summary>
    [Runtime] public bool ShowStarterPackOffer;
}
