using Morvane.Engine;

namespace QProject;

/// <summary>
/// The one door through which a player gets anything. What is decided before a show and paid at its end is promised first: the
/// promise is a part of the record, so that no save has both it and the payment, or neither.
/// </summary>
public sealed partial class QSystem
{
    /// <summary>What is still to be paid, by its source.</summary>
    Dictionary<string, List<Reward>> promises = [];

    /// <summary>Something was paid or promised since the last save. It holds from this frame on, also in a fight.</summary>
    bool hasNewReward;

    /// <summary>Pays a reward.</summary>
    /// <param name="source">Where it comes from, for the log of events.</param>
    /// <param name="isShown">A rising label tells of it; without one some screen of its own does.</param>
    public void Give(Reward reward, string source, bool isShown = true) => Give([reward], source, isShown);

    public void Give(IEnumerable<Reward> rewards, string source, bool isShown = true)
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

    /// <summary>Notes what a source has won in place of what it noted before. <see cref="KeepPromise"/> pays it.</summary>
    public void Promise(string source, IEnumerable<Reward> rewards)
    {
        promises[source] = [.. rewards];
        isGameResourceChanged = hasNewReward = true;
    }

    /// <summary>Pays what was promised, once. False when nothing was.</summary>
    public bool KeepPromise(string source, bool isShown = true)
    {
        if (!promises.Remove(source, out var rewards))
            return false;
        Give(rewards, source, isShown);
        return true;
    }

    /// <summary>Something else is paid in its place, in the same frame.</summary>
    public void ForgetPromise(string source) => promises.Remove(source);

    /// <summary>Pays what no show can pay any more: the game ends, or it ended before the show did.</summary>
    /// <param name="later">A source that pays at the next start.</param>
    public void KeepPromises(string? later = null)
    {
        foreach (string source in promises.Keys.Where(source => source != later).ToList())
            KeepPromise(source, isShown: false);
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
            case RewardKind.StockedGun: GiveStockedGun(id, amount); break;
            default: Log.Error($"There is no code that pays {reward}"); break;
        }
    }

    // "battle|0:0:500;1:0:10" promises cash and gold.
    internal string PromisesAsText() => string.Join('\n', promises.Select(static promise => promise.Key + '|'
        + string.Join(';', promise.Value.Select(static reward => $"{SavedText.Of((int)reward.Kind)}:{SavedText.Of(reward.Id)}:{SavedText.Of(reward.Amount)}"))));

    /// <summary>All of them, or none when the text makes no sense.</summary>
    internal void ReadPromises(string text)
    {
        Dictionary<string, List<Reward>> read = [];
        foreach (string line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            int end = line.IndexOf('|');
            read[line[..end]] = [.. Filled(line[(end + 1)..], ';').Select(static reward => reward.Split(':'))
                .Select(static parts => new Reward((RewardKind)SavedText.Int(parts[0]), SavedText.Int(parts[1]), SavedText.Int(parts[2])))];
        }
        promises = read;
    }
}
