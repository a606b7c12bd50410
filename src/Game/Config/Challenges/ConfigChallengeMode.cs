using Morvane.Engine;

namespace QProject;

/// <summary>Challenges that are rewarded with pieces of a gun's skin.</summary>
public sealed class ConfigChallengeMode : GConfigDataTable<ConfigChallengeModeRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigChallengeModeRecord.ID));

    public ConfigChallengeModeRecord? GetConfigByID(int ID) => FindRecordByIndex(nameof(ConfigChallengeModeRecord.ID), ID);

    public List<int> GetListChallengeByGunId(int gunid) => [.. GetChallenges(gunid).Select(challenge => challenge.ID)];

    /// <summary>Returns a random challenge of a gun, except the unwanted one; null if there is none.</summary>
    public ConfigChallengeModeRecord? RandomChallengeMission(int gunid, int notuse = -1)
    {
        var candidates = GetChallenges(gunid).FindAll(challenge => challenge.ID != notuse);
        return candidates.Count > 0 ? candidates[RandomSource.Engine.Next(0, candidates.Count)] : null;
    }

    /// <summary>Returns the next challenge in the gun's list, and the first one after the last; -1 if the gun has none.</summary>
    public int GetNextChallengeMission(int gunid, int challengeid) => GetNeighbour(gunid, challengeid, 1);

    public int GetPreChallengeMission(int gunid, int challengeid) => GetNeighbour(gunid, challengeid, -1);

    int GetNeighbour(int gunId, int challengeId, int offset)
    {
        var challenges = GetListChallengeByGunId(gunId);
        int index = Math.Max(0, challenges.LastIndexOf(challengeId));
        return challenges.Count > 0 ? challenges[(index + offset + challenges.Count) % challenges.Count] : -1;
    }

    List<ConfigChallengeModeRecord> GetChallenges(int gunId) => records.FindAll(challenge => challenge.gunid == gunId);
}
