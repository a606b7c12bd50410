using Morvane.Engine;
using static QProject.GunInfos;

namespace QProject;

// The ranks that unlock parts of the game. They are set by the table of the ranking system.
public static partial class QDefine
{
    static readonly PerRun<ABTestRankSystemRecord> ranks = new(() => new ABTestRankSystemRecord
    {
        EndlessRank = 25,
        ChallengeRank = 5,
        DailyQuestRank = 4,
        MaxGunLevel = int.MaxValue,
    });

    /// <summary>The mission that unlocks the endless mode.</summary>
    public static int MIN_MISSION_UNLOCK_ENLESS_MISSION => ranks.Value.EndlessRank;

    public static int LEVEL_UNLOCK_CHALLENGE_MODE => ranks.Value.ChallengeRank;

    /// <summary>Guns whose skins can be won in challenges.</summary>
    public static IReadOnlyList<int> GunChallengModeUnlocked { get; } = Array.ConvertAll(
    [
        GUNID.M1911, GUNID.MP5, GUNID.M3S90, GUNID.P90, GUNID.Magnum, GUNID.XM1014, GUNID.AK47, GUNID.FlameThrower,
        GUNID.McMilanCS5, GUNID.M249, GUNID.Laser, GUNID.Minigun, GUNID.MGL, GUNID.AC12, GUNID.SoundBreaker,
    ], static (GUNID gun) => (int)gun);

    /// <summary>The rank that unlocks daily quests.</summary>
    public static int MAX_DAILY_MISSION_SHOW => ranks.Value.DailyQuestRank;

    public static int MAX_GUN_LEVEL => ranks.Value.MaxGunLevel;

    public static bool SHOW_GUN_UPGRADING_SUGGESTION_POPUP => ranks.Value.UpgradeGunPopup;

    internal static void SetRanks(ABTestRankSystemRecord record) => ranks.Value = record;
}
