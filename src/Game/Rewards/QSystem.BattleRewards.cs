namespace QProject;

/// <summary>
/// What battles pay. It is promised before the player sees any of it: a game that ends between the last shot and the payment pays at
/// its next start.
/// </summary>
public sealed partial class QSystem
{
    const string BattleSource = "battle";

    /// <summary>Percent of the money won in a battle that a defeat leaves.</summary>
    public float percentLoseReward = 30;

    public void PromiseBattle(IEnumerable<ConfigLuckyMissionGiftRecord> rewards) => Promise(BattleSource, ToRewards(rewards));

    /// <summary>Pays a battle in place of what was promised.</summary>
    public void PayBattle(IEnumerable<ConfigLuckyMissionGiftRecord> rewards)
    {
        ForgetPromise(BattleSource);
        Give(ToRewards(rewards), BattleSource, isShown: false);
    }

    static IEnumerable<Reward> ToRewards(IEnumerable<ConfigLuckyMissionGiftRecord> rewards) => rewards.Select(RewardCodes.FromBattle).OfType<Reward>();

    /// <summary>What a battle pays of a reward: a defeat takes most of the money, and leaves the rest.</summary>
    public int PaidAmount(ConfigLuckyMissionGiftRecord reward, bool isWon) =>
        isWon || reward.typeGift is not (eTypeLuckyGift.GameMoney or eTypeLuckyGift.PayMoney)
            ? reward.number
            : (int)(reward.number * (percentLoseReward / 100));
}
