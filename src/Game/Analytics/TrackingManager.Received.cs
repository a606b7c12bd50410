namespace QProject;

public sealed partial class TrackingManager
{
    /// <summary>
    /// Reports a reward to the service that counts resources. Skins, gloves, tokens and lent boosts are not reported.
    /// </summary>
    public void LogGA_Received(Reward reward, GAGameLocation location)
    {
        switch (reward.Kind)
        {
            case RewardKind.Cash:
                LogGA_SourceCash(reward.Amount, location);
                break;
            case RewardKind.Gold:
                LogGA_SourceGold(reward.Amount, location);
                break;
            case RewardKind.Grenades or RewardKind.AidKits or RewardKind.Boost:
                LogGA_BuyItem(GAVirtualCurrency.OTHER, 0, GetReportName(reward), reward.Amount, location);
                break;
        }
    }

    /// <summary>Returns the name of a reward in reports.</summary>
    public static string GetReportName(Reward reward) => reward.Kind switch
    {
        RewardKind.Cash => "GAME_CASH",
        RewardKind.Gold => "GOLD",
        RewardKind.Grenades => "Grenades",
        RewardKind.AidKits => "AidKit",
        RewardKind.Boost or RewardKind.LentBoost => $"{(BoostItems)reward.Id}",
        _ => $"{reward.Kind}",
    };
}
