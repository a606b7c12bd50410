namespace QProject;

public sealed partial class LazyEventController
{
    public int GetNumberOfZombieSkin() => zombieSkin?.records.Count ?? 0;

    public ConfigLazyEventZombieSkinRecord? GetZombieEventSkinByIndex(int index) => zombieSkin?.records[index];

    public ConfigLazyEventZombieSkinRecord? GetZombieEventSkinById(int id) => zombieSkin?.GetConfigById((ushort)id);

    public ConfigLazyEventBossChallengeRewardRecord? GetFrankensteinRewardById(ushort rankid) => bossChallengeReward?.GetConfigById(rankid);

    /// <summary>Returns the highest rank for a score; 0 for none.</summary>
    public int GetCurRankReachedFrankensteinEvent(int curScore) =>
        GetFrankensteinRewardList().TakeWhile(rank => curScore >= rank.Score).LastOrDefault()?.RankId ?? 0;

    public int GetMaxRankRewardFrankensteinReward() => GetFrankensteinRewardList().Count;

    public string GetCrateName(LazyEventCrate crate) => CrateRow(crate)?.name ?? "";

    public static int crtUserDataEventQuestDataCodeNumber => Number(7);

    /// <summary>Returns the number of tokens for the first rank that is not secret.</summary>
    public int numberTokenToUnlockSecretMode() =>
        GetListRank().Find(static rank => !rank.RandName.Contains('S', StringComparison.Ordinal))?.ItemRequired ?? int.MaxValue;
}
