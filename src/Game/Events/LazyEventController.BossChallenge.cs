using Morvane.Engine;

namespace QProject;

// The event's boss challenge: its battles, its score and the rewards.
public sealed partial class LazyEventController
{
    const int ChallengeBossId = 32609, FirstGunId = (int)GunInfos.GUNID.MP5;

    List<BattleConfig> Battles => configBattleFrankenstein?.records ?? [];

    /// <summary>Returns 0 if there is no battle.</summary>
    public int GetRandomBattleFrankenstein() => Battles is { Count: > 0 } battles ? battles[QSystem.random.Next(0, battles.Count)].battleInfoID : 0;

    public int GetNextBattleFrankenstein(int battleid) => GetNeighbour(battleid, 1);

    public int GetPreBattleFrankenstein(int battleid) => GetNeighbour(battleid, -1);

    int GetNeighbour(int battleId, int offset)
    {
        int index = Battles.FindIndex(battle => battle.battleInfoID == battleId);
        return index < 0 ? 0 : Battles[(index + offset + Battles.Count) % Battles.Count].battleInfoID;
    }

    /// <summary>Returns the zombies' health factor, which depends on the better of the player's two guns.</summary>
    public int GetZombieBiasHealthBattleFrankenstein()
    {
        int bestGun = FirstGunId, bestUnlockLevel = 1;
        if (Record.equipedItems.TryGetValue(DataPlayerDefault.Default_SlotEqui1, out int firstGun))
            (bestGun, bestUnlockLevel) = (firstGun, GetUnlockLevel(firstGun));
        if (Record.equipedItems.TryGetValue(DataPlayerDefault.Default_SlotEqui2, out int secondGun) && GetUnlockLevel(secondGun) > bestUnlockLevel)
            bestGun = secondGun;
        return configBattleFrankensteinBiasHealth?.GetConfigById(bestGun)?.BiasHealth ?? 1;
    }

    static int GetUnlockLevel(int gun) => Tables.configItem.GetConfigByID(gun)?.levelUnlock ?? 0;

    /// <summary>Points for a kill.</summary>
    public int GetFrankensteinScoreByKillZombie(int zombieId) => zombieId == ChallengeBossId ? 10 : 1;

    public List<ConfigLazyEventBossChallengeRewardRecord> GetFrankensteinRewardList() => bossChallengeReward?.records ?? [];

    public bool IsClaimFrankensteinAtRank(int rank) => Record.claimRewardFrankensteinEvent.Contains(rank);

    public void SetClaimFrankensteinRewardRank(int rankid) => Record.claimRewardFrankensteinEvent.Add(rankid);

    /// <summary>Pays a rank, but only once.</summary>
    public void GiveRewardFrankenstein(ConfigLazyEventBossChallengeRewardRecord rank)
    {
        if (IsClaimFrankensteinAtRank(rank.RankId))
            return;
        SetClaimFrankensteinRewardRank(rank.RankId);
        if (RewardCodes.FromEvent(rank.RewardId, rank.Number, nameof(ConfigLazyEventBossChallengeReward), rank.RankId) is not { } reward)
            return;
        Game.Grant(reward, "boss challenge");
        Game.trackingManager.OrNull()?.LogGA_Received(reward, TrackingManager.GAGameLocation.EVENT);
    }

    /// <summary>
    /// Returns the rank that pays a kind of reward; -1 if there is none. Reads the field, because the property is null if the
    /// event has no boss challenge.
    /// </summary>
    int GetIndexFrankensteinRewardId(LazyEventRewardEnum reward) =>
        _bossChallengeReward?.records.Find(rank => rank.RewardId == (int)reward)?.RankId ?? -1;

    /// <summary>Loads the rewards, even if the event has no boss challenge.</summary>
    void InitHalloweenFrankRewards() =>
        GetOrLoad(ref _bossChallengeReward, isUsed: true, "DataEvents/Frankenstein/" + EventStatics.currentFileNameDataEvent_BossChallengeReward);

    /// <summary>Pays the rank with a kind of reward, regardless of the score.</summary>
    public void ForceGetRewardFromFrankEvent(LazyEventRewardEnum reward)
    {
        InitHalloweenFrankRewards();
        if (GetIndexFrankensteinRewardId(reward) is >= 0 and var rank)
            GiveRewardFrankenstein(_bossChallengeReward!.GetConfigById((ushort)rank)!);
    }
}
