namespace QProject;

/// <summary>The ranks that unlock parts of the game, for a variant of the ranking system.</summary>
public sealed class ABTestRankSystemRecord
{
    [Unique] public string Type = "";

    /// <summary>The mission that unlocks the endless mode.</summary>
    public int EndlessRank;
    public int ChallengeRank;
    public int DailyQuestRank;
    public int MaxGunLevel;

    /// <summary>Whether the game suggests upgrading a gun.</summary>
    public bool UpgradeGunPopup;
}
