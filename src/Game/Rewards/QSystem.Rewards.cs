using Morvane.Engine;

namespace QProject;

// All rewards are paid here. If an animation comes before the payment, the reward is first saved as pending. Pending rewards
// are part of the record, so that a save contains either the pending reward or the payment, never both or neither.
public sealed partial class QSystem
{
    /// <summary>Pending rewards by source.</summary>
    Dictionary<string, List<Reward>> pendingRewards = [];

    /// <summary>
    /// Whether something was paid or saved as pending since the last save. If so, the record is saved at
    /// the end of the frame, even during a battle.
    /// </summary>
    bool hasNewReward;

    /// <summary>Pays a reward.</summary>
    /// <param name="source">Source of the reward, for the event log.</param>
    /// <param name="isShown">Whether the rising label shows it. If not, the caller's screen does.</param>
    public void Grant(Reward reward, string source, bool isShown = true) => Grant([reward], source, isShown);

    /// <inheritdoc cref="Grant(Reward, string, bool)"/>
    public void Grant(IEnumerable<Reward> rewards, string source, bool isShown = true)
    {
        foreach (var reward in rewards)
        {
            PayOut(reward, isShown);
            Trace.Event("reward", $"source={source} kind={reward.Kind} id={reward.Id} amount={reward.Amount}");
        }
        if (gameCurState == GameState.GAME_STATE_MAP)
            SoundManager.instance.PlayAudio2D(EffectID.Coins);
        isGameResourceChanged = hasNewReward = true;
    }

    /// <summary>
    /// Saves rewards that are still to be paid, and replaces the previous ones of this source.
    /// <see cref="PayPendingReward"/> pays them.
    /// </summary>
    public void SavePendingReward(string source, IEnumerable<Reward> rewards)
    {
        pendingRewards[source] = [.. rewards];
        isGameResourceChanged = hasNewReward = true;
    }

    /// <summary>Pays the pending rewards of a source, only once. Returns false if there is none.</summary>
    public bool PayPendingReward(string source, bool isShown = true)
    {
        if (!pendingRewards.Remove(source, out var rewards))
            return false;
        Grant(rewards, source, isShown);
        return true;
    }

    /// <summary>Removes the pending rewards of a source. The caller pays something else instead, in the same frame.</summary>
    public void DiscardPendingReward(string source) => pendingRewards.Remove(source);

    /// <summary>
    /// Pays all pending rewards whose animation can no longer pay them, because the game
    /// ends, or has ended before the animation did.
    /// </summary>
    /// <param name="exceptSource">A source whose rewards stay pending until the next start.</param>
    public void PayPendingRewards(string? exceptSource = null)
    {
        foreach (string source in pendingRewards.Keys.Where(source => source != exceptSource).ToList())
            PayPendingReward(source, isShown: false);
    }

    void PayOut(Reward reward, bool isShown)
    {
        var (kind, id, amount) = reward;
        var (gun, skin) = reward.SkinOfGun;
        switch (kind)
        {
            case RewardKind.Cash when isShown: AddGameMoney(amount, (int)ePopupNotEnoughResourceOpenFrom.Default); break;
            case RewardKind.Cash: AddGameMoneyInvi(amount); break;
            case RewardKind.Gold when isShown: AddPayMoney(amount); break;
            case RewardKind.Gold: AddPayMoneyInvi(amount); break;
            case RewardKind.Skulls: currSkull += amount; break;
            case RewardKind.Grenades: UpdateGrenades(amount, !isShown); break;
            case RewardKind.AidKits: UpdateAidKit(amount, !isShown); break;
            case RewardKind.Boost: AddBoostItems((BoostItems)id, amount, !isShown); break;
            case RewardKind.LentBoost: AddBoostItemTrial((BoostItems)id, amount); break;
            case RewardKind.Bullets: AddBulletGun(id, amount); break;
            case RewardKind.Gun: UnlockGunByEvent(id, 0); break;
            case RewardKind.GunWithSkin: UnlockGunByEvent(gun, skin); break;
            case RewardKind.Skin: UnlockGunSkinOnly(Tables.configItem.GetConfigByID(gun)?.picName ?? "", skin); break;
            case RewardKind.SkinPieces: AddSkinPart(gun, skin, amount, !isShown); break;
            case RewardKind.Glove: UnlockGlove(id); break;
            case RewardKind.EventTokens: AddLazyEventTokens(amount, !isShown); break;
            case RewardKind.BossScore: userData.lazyEventFrankensteinScore += amount; break;
            case RewardKind.TrialTokens: AddMonkeyEventTokensFromBattle(amount, id); break;
            case RewardKind.TrialTickets: AddMonkeyEventTicketFromIAP(amount, id); break;
            case RewardKind.StockedGun: GrantGunWithBullets(id, amount); break;
            default: Log.Error($"There is no code that pays {reward}"); break;
        }
    }

    // Example: "battle|0:0:500;1:0:10" contains cash and gold.
    internal string WritePendingRewards() => string.Join('\n', pendingRewards.Select(static pending => pending.Key + '|'
        + string.Join(';', pending.Value.Select(static reward =>
            $"{SavedText.Format((int)reward.Kind)}:{SavedText.Format(reward.Id)}:{SavedText.Format(reward.Amount)}"))));

    /// <summary>Replaces all pending rewards. Throws if the text is invalid, and then changes nothing.</summary>
    internal void ReadPendingRewards(string text)
    {
        Dictionary<string, List<Reward>> loaded = [];
        foreach (string line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            int end = line.IndexOf('|');
            loaded[line[..end]] = [.. GetNonEmptyParts(line[(end + 1)..], ';').Select(static reward => reward.Split(':'))
                .Select(static parts => new Reward((RewardKind)SavedText.ParseInt(parts[0]), SavedText.ParseInt(parts[1]), SavedText.ParseInt(parts[2])))];
        }
        pendingRewards = loaded;
    }
}
