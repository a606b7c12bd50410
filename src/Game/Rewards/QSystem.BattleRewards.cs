namespace QProject;

/// <summary>
/// What battles pay. It is promised, and with it the mission that it settles, before the player sees any of it: a game that ends
/// between the last shot and the payment pays at its next start.
/// </summary>
public sealed partial class QSystem
{
    const string BattleSource = "battle";

    /// <summary>Percent of the money won in a battle that a defeat leaves.</summary>
    public float percentLoseReward = 30;

    /// <summary>The mission that a won battle takes off the map, as "position:battle"; empty for none.</summary>
    string promisedMission = "";

    /// <param name="settled">The mission that leaves the map; null when it stays.</param>
    public void PromiseBattle(IEnumerable<ConfigLuckyMissionGiftRecord> rewards, MisssionInfo? settled)
    {
        promisedMission = settled is { } won ? $"{SavedText.Of(won.idPosition)}:{SavedText.Of(won.battleInfoID)}" : "";
        Promise(BattleSource, ToRewards(rewards));
    }

    /// <summary>Pays a battle in place of what was promised: by now luck may have added to it.</summary>
    public void PayBattle(IEnumerable<ConfigLuckyMissionGiftRecord> rewards)
    {
        promisedMission = "";
        ForgetPromise(BattleSource);
        Give(ToRewards(rewards), BattleSource, isShown: false);
    }

    static IEnumerable<Reward> ToRewards(IEnumerable<ConfigLuckyMissionGiftRecord> rewards) => rewards.Select(RewardCodes.FromBattle).OfType<Reward>();

    void SettlePromisedMission()
    {
        if (promisedMission.Split(':') is [var position, var battle]
            && userData.dicMission.TryGetValue(SavedText.Int(position), out var mission) && mission.battleInfoID == SavedText.Int(battle))
            RemoveMission(SavedText.Int(position));
        promisedMission = "";
    }

    /// <summary>What a battle pays of a reward: a defeat takes most of the money, and leaves the rest.</summary>
    public int PaidAmount(ConfigLuckyMissionGiftRecord reward, bool isWon) =>
        isWon || reward.typeGift is not (eTypeLuckyGift.GameMoney or eTypeLuckyGift.PayMoney)
            ? reward.number
            : (int)(reward.number * (percentLoseReward / 100));
}
