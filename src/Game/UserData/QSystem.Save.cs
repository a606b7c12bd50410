using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    internal const string MissionsKey = "dicMissionV2";

    // Seconds.
    const float RetryAfter = 10, CompareEvery = 1;

    /// <summary>Entries that change while nothing happens. They alone are not worth a save.</summary>
    static readonly HashSet<string> clocks = ["playingTimeInMin", "playingTimeInDay", "lastLocalTimePlaying", "timerecordToPlayingGame"];

    float nextSave, nextCompare;

    /// <summary>The disk did not take the last save, and the player has read so.</summary>
    bool isSaveFailing, isFailureTold;

    /// <summary>
    /// The save was read, or there was none. Until then nothing is written: what could not be read must not be replaced by the
    /// defaults that stand in for it.
    /// </summary>
    public bool isDataLoadOK;

    /// <summary>For each reel of the gift machine, the real time up to which its waiting time has been counted.</summary>
    public float[] lastRealTimeFreeSpin = [0, 0, 0];

    /// <summary>
    /// A frame is over, and with it whatever belongs together: no save has a gift without its price, or a won battle without its pay. So
    /// nobody else saves while the game runs: who changes the record says so by <see cref="isGameResourceChanged"/>. On the map what nobody
    /// told of is found within a second. What a disk does not take is offered again after a while.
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
        // A full disk may have room again at the next save.
        isGameResourceChanged = !TrySaveLocal();
        hasNewReward &= isGameResourceChanged;
        OfferToCloud();
    }

    bool HasRecordChanged()
    {
        if (!MaySave)
            return false;
        WriteAsLeft();
        return Preferences.Changed.Any(static key => !clocks.Contains(key));
    }

    /// <summary>
    /// Writes the record now, changed or not, also in a fight. For what is whole by itself: the game or an event ends, another record has
    /// taken the place of this one, or the player has chosen his options.
    /// </summary>
    public void SaveGameLocal() => TrySaveLocal();

    /// <summary>A new player's half-made record is not worth keeping before the first battle is over.</summary>
    bool IsFirstPlayUnfinished =>
        isShowFirstPlay && userData.tutorialStep < Tables.configTutorial.GetEndTuto();

    bool MaySave => !IsFirstPlayUnfinished && isDataLoadOK;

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
        QMessageBox.instance.Tell(QUtil.GetString(TextId.DiskIsFull));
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
            if (wheel < userData.lastTimeFreeSpin?.Length)
                userData.lastTimeFreeSpin[wheel] = Clock.LocalNow.Ticks;
        }
    }

    /// <summary>The waits for free spins went on while the game was closed.</summary>
    void CountDownAbsence()
    {
        for (int wheel = 0; wheel < userData.remainFreeSpinTime?.Length && wheel < userData.lastTimeFreeSpin?.Length; wheel++)
            if (userData.lastTimeFreeSpin[wheel] is > 0 and var counted && Clock.LocalNow.Ticks - counted is > 0 and var away)
                userData.remainFreeSpinTime[wheel] = Math.Max(0, userData.remainFreeSpinTime[wheel] - away / (float)TimeSpan.TicksPerSecond);
    }
}
