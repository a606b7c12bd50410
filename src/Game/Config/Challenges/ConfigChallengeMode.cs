using Morvane.Engine;

namespace QProject;

public sealed class ConfigChallengeMode : GConfigDataTable<ConfigChallengeModeRecord>
{
    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigChallengeModeRecord.ID));

    public ConfigChallengeModeRecord? GetConfigByID(int ID) => FindRecordByIndex(nameof(ConfigChallengeModeRecord.ID), ID);

    public List<int> GetListChallengeByGunId(int gunid) => [.. ChallengesOf(gunid).Select(challenge => challenge.ID)];

    /// <summary>Returns a random challenge of a gun, except the unwanted one; null if there is none.</summary>
    public ConfigChallengeModeRecord? RandomChallengeMission(int gunid, int notuse = -1)
    {
        var choice = ChallengesOf(gunid).FindAll(challenge => challenge.ID != notuse);
        return choice.Count > 0 ? choice[RandomSource.Engine.Next(0, choice.Count)] : null;
    }

    /// <summary>Returns the next challenge in the gun's list, and the first one after the last; -1 if the gun has none.</summary>
    public int GetNextChallengeMission(int gunid, int challengeid) => Step(gunid, challengeid, 1);

    public int GetPreChallengeMission(int gunid, int challengeid) => Step(gunid, challengeid, -1);

    int Step(int gunid, int challengeid, int by)
    {
        var ring = GetListChallengeByGunId(gunid);
        int index = Math.Max(0, ring.LastIndexOf(challengeid));
        return ring.Count > 0 ? ring[(index + by + ring.Count) % ring.Count] : -1;
    }

    List<ConfigChallengeModeRecord> ChallengesOf(int gunid) => records.FindAll(challenge => challenge.gunid == gunid);
}
