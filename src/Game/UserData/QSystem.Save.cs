using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    internal const string MissionsKey = "dicMissionV2";

    // Seconds.
    const float RetryAfter = 10, CompareEvery = 1;

    /// <summary>Entries that change all the time. They alone are no reason to save.</summary>
    static readonly HashSet<string> clocks = ["playingTimeInMin", "playingTimeInDay", "lastLocalTimePlaying", "timerecordToPlayingGame"];

    float nextSave, nextCompare;

    /// <summary>Whether the last save has failed, and whether the player was told.</summary>
    bool isSaveFailing, isFailureTold;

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
        if (Clock.RealTime < nextSave)
            return;
        if (!isGameResourceChanged && gameCurState == GameState.GAME_STATE_MAP && Clock.RealTime >= nextCompare)
        {
            nextCompare = Clock.RealTime + CompareEvery;
            isGameResourceChanged = HasRecordChanged();
        }
        SaveChanges();
        nextSave = isGameResourceChanged && isSaveFailing ? Clock.RealTime + RetryAfter : 0;
    }

    void SaveChanges()
    {
        if (!isGameResourceChanged || gameCurState is GameState.GAME_STATE_NONE or GameState.GAME_STATE_SPLASH || IsFirstPlayUnfinished
            || (IsUnsettled && !hasNewReward))
            return;
        // After a failure the flag stays set, because a full disk may have space again later.
        isGameResourceChanged = !TrySaveLocal();
        hasNewReward &= isGameResourceChanged;
        OfferToCloud();
    }

    bool HasRecordChanged()
    {
        if (!CanSave)
            return false;
        WriteWithLentItemsReturned();
        return Preferences.Changed.Any(static key => !clocks.Contains(key));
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
        isFailureTold &= isSaveFailing;
        CheckProblemBoostItemWhenLocalSave();
        return !isSaveFailing;
    }

    /// <summary>Tells players that nothing can be saved, so that they know it when they play on.</summary>
    void ShowSaveFailure()
    {
        if (!isSaveFailing || isFailureTold || gameCurState != GameState.GAME_STATE_MAP || Preferences.IsLockedByOtherProcess || QMessageBox.instance.isMessageBoxShowing)
            return;
        isFailureTold = true;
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
        for (int wheel = 0; wheel < userData.remainFreeSpinTime?.Length && wheel < lastRealTimeFreeSpin.Length; wheel++)
        {
            ref float remaining = ref userData.remainFreeSpinTime[wheel];
            if (remaining <= 0)
                continue;
            remaining = Math.Max(0, remaining - (now - lastRealTimeFreeSpin[wheel]));
            lastRealTimeFreeSpin[wheel] = now;
            if (wheel < userData.lastTimeFreeSpin?.Length)
                userData.lastTimeFreeSpin[wheel] = Clock.LocalNow.Ticks;
        }
    }

    /// <summary>Subtracts the time for which the game was closed from the waiting times for free spins.</summary>
    void CountDownAbsence()
    {
        for (int wheel = 0; wheel < userData.remainFreeSpinTime?.Length && wheel < userData.lastTimeFreeSpin?.Length; wheel++)
            if (userData.lastTimeFreeSpin[wheel] is > 0 and var counted && Clock.LocalNow.Ticks - counted is > 0 and var away)
                userData.remainFreeSpinTime[wheel] = Math.Max(0, userData.remainFreeSpinTime[wheel] - away / (float)TimeSpan.TicksPerSecond);
    }
}
