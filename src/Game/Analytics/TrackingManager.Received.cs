namespace QProject;

public sealed partial class TrackingManager
{
    /// <summary>Reports a reward where resources are counted. Skins, gloves and tokens are not among them.</summary>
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
                LogGA_BuyItem(GAVirtualCurrency.OTHER, 0, NameOf(reward), reward.Amount, location);
                break;
        }
    }

    /// <summary>The name under which reports know a reward.</summary>
    public static string NameOf(Reward reward) => reward.Kind switch
    {
        RewardKind.Cash => "GAME_CASH",
        RewardKind.Gold => "GOLD",
        RewardKind.Grenades => "Grenades",
        RewardKind.AidKits => "AidKit",
        RewardKind.Boost or RewardKind.LentBoost => $"{(BoostItems)reward.Id}",
        _ => $"{reward.Kind}",
    };
}
