namespace QProject;

// The pay of battles. It is saved as pending before the player sees any of it. If the game ends between the last shot and
// the payment, it is paid at the next start.
public sealed partial class QSystem
{
    internal const string BattleSource = "battle";

    /// <summary>Percentage of the money won in a battle that remains after a defeat.</summary>
    public float percentLoseReward = 30;

    public void SavePendingBattleReward(IEnumerable<ConfigLuckyMissionGiftRecord> rewards) => SavePendingReward(BattleSource, ToRewards(rewards));

    /// <summary>Pays the rewards of a battle, which replace the pending ones.</summary>
    public void PayBattle(IEnumerable<ConfigLuckyMissionGiftRecord> rewards)
    {
        DiscardPendingReward(BattleSource);
        Grant(ToRewards(rewards), BattleSource, isShown: false);
    }

    /// <summary>Pays the last battle if the game ended before the payment, and shows a message about it on the map.</summary>
    public void PayUnpaidBattle()
    {
        if (!pendingRewards.TryGetValue(BattleSource, out var rewards) || !PayPendingReward(BattleSource, isShown: false)
            || !rewards.Exists(static reward => reward.Amount > 0))
            return;
        int cash = Sum(RewardKind.Cash), gold = Sum(RewardKind.Gold);
        int others = rewards.Sum(static reward => reward.Amount) - cash - gold;
        (int Name, int Amount)[] pay = [(TextId.Cash, cash), (TextId.Gold, gold), (TextId.OtherBattleRewards, others)];
        string text = QUtil.ParseString(TextId.LateBattleReward, string.Join('\n', pay.Where(static part => part.Amount > 0)
            .Select(static part => $"{QUtil.GetString(part.Name)} ×{QUtil.GetStringFormatNum(part.Amount)}")));
        PopupController.Instance?.Push(_ => QMessageBox.instance.ShowNotice(text), PopupController.POPUP_NAME.RECALLREWARD,
            PopupController.POPUP_TYPE.MESSAGEBOX, PopupController.DISPLAY_TYPE.WORLDMAP, [], 0);

        int Sum(RewardKind kind) => rewards.Where(reward => reward.Kind == kind).Sum(static reward => reward.Amount);
    }

    static IEnumerable<Reward> ToRewards(IEnumerable<ConfigLuckyMissionGiftRecord> rewards) => rewards.Select(RewardCodes.FromBattle).OfType<Reward>();

    /// <summary>Returns how much of a reward is paid. A defeat reduces money, but no other rewards.</summary>
    public int PaidAmount(ConfigLuckyMissionGiftRecord reward, bool isWon) =>
        isWon || reward.typeGift is not (eTypeLuckyGift.GameMoney or eTypeLuckyGift.PayMoney)
            ? reward.number
            : (int)(reward.number * (percentLoseReward / 100));
}
