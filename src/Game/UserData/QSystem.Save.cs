using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    internal const string MissionsKey = "dicMissionV2";

    const int NothingIsSaved = 100703, LeaveUnsaved = 100704, LeaveLessons = 10518;

    // Seconds.
    const float RetryAfter = 10, CompareEvery = 1;

    /// <summary>Entries that change while nothing happens. They alone are not worth a save.</summary>
    static readonly HashSet<string> clocks = ["playingTimeInMin", "playingTimeInDay", "lastLocalTimePlaying", "timerecordToPlayingGame"];

    float nextSaveOnMap, nextCompare;

    /// <summary>The disk did not take the last save, and the player has read so.</summary>
    bool isSaveFailing, isFailureTold;

    /// <summary>Something is being changed of which no save may have a part.</summary>
    bool isSaveHeld;

    /// <summary>
    /// The save was read, or there was none. Until then nothing is written: what could not be read must not be replaced by the
    /// defaults that stand in for it.
    /// </summary>
    public bool isDataLoadOK;

    /// <summary>For each reel of the gift machine, the real time up to which its waiting time has been counted.</summary>
    public float[] lastRealTimeFreeSpin = [0, 0, 0];

    /// <summary>Writes the record if something in it changed. Callers need not ask whether it is allowed.</summary>
    public void SaveGame()
    {
        if (IsFirstPlayUnfinished || gameCurState is GameState.GAME_STATE_NONE or GameState.GAME_STATE_SPLASH || IsFighting
            || !isGameResourceChanged)
            return;
        // A full disk may have room again at the next save.
        isGameResourceChanged = !TrySaveLocal();
        OfferToCloud();
    }

    /// <summary>Changes what only makes sense together, and saves it: no save has a part of it.</summary>
    public void SaveAsOne(Action change)
    {
        isSaveHeld = true;
        try
        {
            change();
        }
        finally
        {
            isSaveHeld = false;
        }
        isGameResourceChanged = true;
        SaveGame();
    }

    /// <summary>
    /// On the map everything that is won or bought is written in the frame in which it happens, and whatever else has changed
    /// within a second. What a disk does not take is offered again after a while.
    /// </summary>
    void SaveOnMap()
    {
        if (gameCurState != GameState.GAME_STATE_MAP || Clock.RealTime < nextSaveOnMap)
            return;
        if (!isGameResourceChanged && Clock.RealTime >= nextCompare)
        {
            nextCompare = Clock.RealTime + CompareEvery;
            isGameResourceChanged = HasRecordChanged();
        }
        if (!isGameResourceChanged)
            return;
        SaveGame();
        nextSaveOnMap = isGameResourceChanged ? Clock.RealTime + RetryAfter : 0;
    }

    bool HasRecordChanged()
    {
        if (!MaySave)
            return false;
        WriteAsLeft();
        return Preferences.Changed.Any(static key => !clocks.Contains(key));
    }

    /// <summary>Writes the record now, changed or not.</summary>
    public void SaveGameLocal() => TrySaveLocal();

    /// <summary>A new player's half-made record is not worth keeping before the first battle is over.</summary>
    bool IsFirstPlayUnfinished =>
        isShowFirstPlay && userData.tutorialStep < ConfigManager.instance.configTutorial.GetEndTuto();

    bool MaySave => !isSaveHeld && !IsFirstPlayUnfinished && isDataLoadOK;

    /// <summary>False when the disk did not take it; a save that is not allowed has nothing to repeat.</summary>
    bool TrySaveLocal()
    {
        if (!MaySave)
            return true;
        CountDownFreeSpins();
        WriteAsLeft();
        isSaveFailing = !Preferences.Save();
        isFailureTold &= isSaveFailing;
        CheckProblemBoostItemWhenLocalSave();
        return !isSaveFailing;
    }

    /// <summary>Whoever plays on must know what it is worth.</summary>
    void TellFailedSave()
    {
        if (!isSaveFailing || isFailureTold || gameCurState != GameState.GAME_STATE_MAP || Preferences.IsTaken || QMessageBox.instance.isMessageBoxShowing)
            return;
        isFailureTold = true;
        QMessageBox.instance.Tell(QUtil.GetString(NothingIsSaved));
    }

    void WriteEntries()
    {
        var entries = new SavedEntries(isSaving: true);
        WalkEntries(entries);
        SaveMission(MissionsKey, userData.dicMission);
        if (lazyEventController.OrNull()?.isValidEventTime() == true)
            EventStatics.SaveEventStaticInfoDB();
        WalkEvent(entries);
        SaveMiniEventData(LazyEventController.crtUserDataMiniEventStoreData, userData.crossbowminieventdata);
        userData.dicVideoAdsInfo?.SaveData();
        if (userData.friendlist != null)
            entries.Field("FriendInvited", ref userData.friendlist.strInvitedList);
        UnfinishedOrders.RemoveGranted();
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
        }
    }
}
