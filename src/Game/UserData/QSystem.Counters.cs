namespace QProject;

// Counters that are saved with the record.
public sealed partial class QSystem
{
    /// <summary>When the player last played, in ticks of local time.</summary>
    public long lastplayinglocaltime;
    public long playingTimeInMin;
    public int playingTimeInDay;
    /// <summary>The first server time that was ever received, in ticks.</summary>
    public long serverTimeStartPlayingGame;
    public int playingSession;
    public int playingFailed;
    public bool isPurchasedGold;
    public int purchasedCount;
    public string? prevPurchased = "";
    public int enterGiftCodeFailed;
    public float realTimeLockGiftCode;
    public int playedChallengeModeCounterPerday;
    public int boughtChallengeTurnCounterPerday;
    public bool isUsedRestoreNonConsumablePurchaseInThisDevice;
    public int popupRequestLoginFacebookTimelifeCounter;
    public long timeToPlayingGameRecordOnceAtBeginning;
    public int sessionPlayingGamePerDay;

    /// <summary>The day for which the crossbow trial has last given tickets.</summary>
    public int dayOfTrialTickets;

    /// <summary>The day whose prizes the crossbow hunt shows and pays.</summary>
    public int dayOfHuntPrizes;

    /// <summary>
    /// Number of endless battles in a row, each at most a day after the last. Saved when a battle starts, not with the record.
    /// </summary>
    public int battleEndlessPlayedPerDay = -1;

    /// <summary>Time of the last endless battle. Saved when a battle starts, not with the record.</summary>
    public DateTime battleEndlessLasttime;

    public int trk_totalGolds;
    public int trk_totalCashes;
    public int trk_totalGrenades;
    public int trk_totalAidKits;
    public int trk_totalEndlessPlayedCounter;
    public int trk_totalChallengePlayedCounter;
    public int trk_totalMainMissionPlayedCounter;
    public int trk_totalSessionPerDay;
    public int trk_totalGrenadesUsed;
    public int trk_totalAidKitUsed;
    public int trk_totalSkipQuest;
    public int trk_totalCompletedDailyQuest;
    public int trk_totalRebornCounter;
    public long trk_timeSpanToEnterGame = -1;

    public void ResetTimeChallengeForLogger() =>
        (playedChallengeModeCounterPerday, boughtChallengeTurnCounterPerday) = (0, 0);
}
