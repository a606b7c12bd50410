using Morvane.Engine;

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
    public static IReadOnlyList<int> GunChallengModeUnlocked { get; } = [2, 1, 9, 4, 3, 7, 10, 5, 15, 11, 14, 8, 13, 12, 16];

    /// <summary>The rank that unlocks daily quests.</summary>
    public static int MAX_DAILY_MISSION_SHOW => ranks.Value.DailyQuestRank;

    public static int MAX_GUN_LEVEL => ranks.Value.MaxGunLevel;

    public static bool SHOW_GUN_UPGRADING_SUGGESTION_POPUP => ranks.Value.UpgradeGunPopup;

    internal static void SetRanks(ABTestRankSystemRecord record) => ranks.Value = record;
}
