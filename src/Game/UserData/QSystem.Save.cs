using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    internal const string MissionsKey = "dicMissionV2";

    const float RetrySeconds = 10, CompareIntervalSeconds = 1;

    /// <summary>Entries that change all the time. They alone are no reason to save.</summary>
    static readonly HashSet<string> clockKeys = ["playingTimeInMin", "playingTimeInDay", "lastLocalTimePlaying", "timerecordToPlayingGame"];

    float nextSaveTime, nextCompareTime;

    /// <summary>Whether the last save has failed, and whether the player was told.</summary>
    bool isSaveFailing, isFailureShown;

    /// <summary>
    /// Whether the save was read, or there was none. Until then nothing is written, because a save that cannot be
    /// read must not be replaced by the defaults.
    /// </summary>
    public bool isDataLoadOK;

    /// <summary>For each reel of the gift machine, the real time up to which its waiting time was counted.</summary>
    public float[] lastRealTimeFreeSpin = [0, 0, 0];

    /// <summary>
    /// Saves at the end of the frame, so that a save always contains everything that belongs together: no gift
    /// without its price, and no won battle without its pay. Therefore other code must not save while the game runs,
    /// but set <see cref="isGameResourceChanged"/>. On the map, changes that did not set it are found within a
    /// second. If saving fails, it is repeated after a while.
    /// </summary>
    protected override void OnFrameEnd()
    {
        if (Clock.RealTime < nextSaveTime)
            return;
        if (!isGameResourceChanged && gameCurState == GameState.GAME_STATE_MAP && Clock.RealTime >= nextCompareTime)
        {
            nextCompareTime = Clock.RealTime + CompareIntervalSeconds;
            isGameResourceChanged = HasRecordChanged();
        }
        SaveChanges();
        nextSaveTime = isGameResourceChanged && isSaveFailing ? Clock.RealTime + RetrySeconds : 0;
    }

    void SaveChanges()
    {
        if (!isGameResourceChanged || gameCurState is GameState.GAME_STATE_NONE or GameState.GAME_STATE_SPLASH || IsFirstPlayUnfinished
            || (HasBattleWithoutResult && !hasNewReward))
            return;
        // After a failure the flag stays set, because a full disk may have space again later.
        isGameResourceChanged = !TrySaveLocal();
        hasNewReward &= isGameResourceChanged;
        ScheduleUpload();
    }

    bool HasRecordChanged()
    {
        if (!CanSave)
            return false;
        WriteWithLentItemsReturned();
        return Preferences.Changed.Any(static key => !clockKeys.Contains(key));
    }

    /// <summary>
    /// Saves the record now, whether it has changed or not, even during a battle. Only use this for complete changes: the
    /// game or an event ends, another record has replaced this one, or the player has changed the options.
    /// </summary>
    public void SaveGameLocal() => TrySaveLocal();

    /// <summary>Whether a new player has not completed the first tutorial. Until then the record is not worth saving.</summary>
    bool IsFirstPlayUnfinished =>
        isShowFirstPlay && userData.tutorialStep < Tables.configTutorial.GetEndTuto();

    bool CanSave => !IsFirstPlayUnfinished && isDataLoadOK;

    /// <summary>
    /// Returns false if the disk could not be written. If saving is not allowed, returns
    /// true, because there is nothing to repeat.
    /// </summary>
    bool TrySaveLocal()
    {
        if (!CanSave)
            return true;
        CountDownFreeSpins();
        WriteWithLentItemsReturned();
        isSaveFailing = !Preferences.Save();
        isFailureShown &= isSaveFailing;
        CheckProblemBoostItemWhenLocalSave();
        return !isSaveFailing;
    }

    /// <summary>Tells players that nothing can be saved, so that they know it when they play on.</summary>
    void ShowSaveFailure()
    {
        if (!isSaveFailing || isFailureShown || gameCurState != GameState.GAME_STATE_MAP
            || Preferences.IsLockedByOtherProcess || QMessageBox.instance.isMessageBoxShowing)
            return;
        isFailureShown = true;
        QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.DiskIsFull));
    }

    void WriteEntries()
    {
        var entries = new SavedEntries(isSaving: true);
        SerializeEntries(entries);
        SaveMission(MissionsKey, userData.dicMission);
        if (lazyEventController.OrNull()?.isValidEventTime() == true)
            EventStatics.SaveEventStaticInfoDB();
        SerializeEvent(entries);
        SaveMiniEventData(LazyEventController.crtUserDataMiniEventStoreData, userData.crossbowminieventdata);
        userData.dicVideoAdsInfo?.SaveData();
        if (userData.friendlist != null)
            entries.Field("FriendInvited", ref userData.friendlist.strInvitedList);
        PendingOrders.RemoveGranted();
    }

    void CountDownFreeSpins()
    {
        float now = Clock.RealTime;
        for (int reel = 0; reel < userData.remainFreeSpinTime?.Length && reel < lastRealTimeFreeSpin.Length; reel++)
        {
            ref float remaining = ref userData.remainFreeSpinTime[reel];
            if (remaining <= 0)
                continue;
            remaining = Math.Max(0, remaining - (now - lastRealTimeFreeSpin[reel]));
            lastRealTimeFreeSpin[reel] = now;
            if (reel < userData.lastTimeFreeSpin?.Length)
                userData.lastTimeFreeSpin[reel] = Clock.LocalNow.Ticks;
        }
    }

    /// <summary>Subtracts the time for which the game was closed from the waiting times for free spins.</summary>
    void SubtractAbsence()
    {
        for (int reel = 0; reel < userData.remainFreeSpinTime?.Length && reel < userData.lastTimeFreeSpin?.Length; reel++)
        {
            long lastCounted = userData.lastTimeFreeSpin[reel];
            long absentTicks = Clock.LocalNow.Ticks - lastCounted;
            if (lastCounted <= 0 || absentTicks <= 0)
                continue;                           // never counted, or the computer's clock was set back
            ref float remaining = ref userData.remainFreeSpinTime[reel];
            remaining = Math.Max(0, remaining - absentTicks / (float)TimeSpan.TicksPerSecond);
        }
    }
}
