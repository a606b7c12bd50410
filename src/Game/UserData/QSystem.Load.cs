using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Whether the save is read at all. If not, every start is that of a new player.</summary>
    public bool isLoadData = true;

    /// <summary>Whether the stored language and country have been read.</summary>
    public bool isLoadedCountry;

    /// <summary>Ids of friends who were invited.</summary>
    public List<string> listToInviteByUniqueId = [];

    /// <summary>
    /// Reads the record from the preferences, on top of the defaults. Returns 1 if everything was read. If the newest save
    /// is invalid, the previous one is used, and the player is told. If that fails, too, nothing is saved in this run. If
    /// another program locks the save, the game cannot start. The last two messages are in the language of the computer,
    /// because the player's language is in the save.
    /// </summary>
    public int LoadGameLocal()
    {
        if (Preferences.State == PreferencesState.Busy)
        {
            ResetLangByPhoneLang();
            QMessageBox.instance.Show(QMessageType.OKBtnOnly, QUtil.GetString(TextId.Error), QUtil.GetString(TextId.SaveIsLocked), DoPreApplicationQuit, null);
            return 0;
        }
        bool isRead = Preferences.State != PreferencesState.Failed && TryReadEntries();
        bool isNewest = isRead && Preferences.State != PreferencesState.LoadedPrevious;
        if (!isRead && Preferences.RestorePrevious())
        {
            userData = new UserData();
            InitDataPlayerDefault();
            isRead = TryReadEntries();
        }
        if (!isRead)
        {
            Preferences.MarkAsFailed();
            ResetLangByPhoneLang();
            string text = QUtil.GetString(TextId.SaveIsUnreadable);
            QMessageBox.instance.Show(QMessageType.OKBtnOnly, QUtil.GetString(TextId.Error),
                $"{text}\n\n{QUtil.GetString(TextId.HowToStartOver)}\n{Device.Folder}", DoPreApplicationQuit, null);
        }
        else if (!isNewest)
            QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.PreviousSaveIsLoaded));
        else if (Preferences.IsLockedByOtherProcess)
            QMessageBox.instance.Show(QMessageType.ExitGame, QUtil.GetString(TextId.NoticeCaption), QUtil.GetString(TextId.GameIsAlreadyRunning),
                DoPreApplicationQuit, QMessageBox.instance.Hide, null, txtYes: QUtil.GetString(TextId.Exit), txtNo: QUtil.GetString(TextId.Stay));
        return isRead ? 1 : 0;
    }

    /// <summary>
    /// Stops at the first entry that cannot be read. The entries before it are then in the record, the others are not.
    /// </summary>
    bool TryReadEntries()
    {
        try
        {
            ReadEntries();
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"Load failed: {error.Message} ||| {error.StackTrace}");
            return false;
        }
    }

    void ReadEntries()
    {
        SerializeEntries(new SavedEntries(isSaving: false));
        // If the computer's clock was set back, the player seems to have played in the future.
        userData.lastLocalTimePlaying = lastplayinglocaltime = Math.Min(lastplayinglocaltime, Clock.LocalNow.Ticks);
        SubtractAbsence();
        trackingManager.OrNull()?.SetUserId(userData.udid);
        isLoadedCountry = true;
        userData.ClampToMinimums();
        userData.MigrateEndlessGuns(hasNewForm: Preferences.Has("EndlessGunUsed_v2"));
        userData.MigrateSkins();
        EventStatics.LoadDefaultConfigFromDB();
        LazyEventController.ReInitAllStaticVariables();
        LoadEventDataInfos();
        Raise(DicMissionChange);
        userData.dicVideoAdsInfo?.LoadData();
        ReadFriends();
        if (!Preferences.Has("abTestingInfo"))
            MigrateTestVariants();
        battleEndlessLasttime = new DateTime(SavedText.ParseLong(Preferences.GetText("LasttimePlayEndless", "0")));
        battleEndlessPlayedPerDay = Preferences.GetInt("PlayEndlessPerDayCounter", battleEndlessPlayedPerDay);
        LoadBoostItemToTracker("Local");
    }

    /// <summary>
    /// Reads the player's progress in the current events. Everything is reset before, so
    /// that no event inherits progress from another.
    /// </summary>
    public void LoadEventDataInfos()
    {
        var data = userData;
        data.lazyEventTokens = data.lazyEventFrankensteinScore = data.frankensteinBattelId = 0;
        data.isLazyEventPaidUser = data.hadGetLoginReward = data.havex2Token = false;
        data.claimRewardFrankensteinEvent = [];
        (data.eventQuestData, data.eventQuestClaimedBigReward, data.eventQuestNewFeature) = ([], false, true);
        data.lazyEventCDNSuffix = null;
        data.crossbowminieventdata = [];
        if (EventStatics.Form == EventForm.FORM1)
            (data.SilverBoxOpened, data.GoldenBoxOpened, data.skinPackListPurchased) = (0, 0, []);
        if (EventStatics.Form == EventForm.FORM2)
            data.claimRankRewardEvent2 = [];
        SerializeEvent(new SavedEntries(isSaving: false));
        LoadMiniEventData(LazyEventController.crtUserDataMiniEventStoreData);
    }

    void ReadFriends()
    {
        userData.friendlist ??= new FacebookFriendList();
        if (Preferences.Has("FriendInvited"))
            SetInvitedFriends(Preferences.GetText("FriendInvited"));
    }

    internal void SetInvitedFriends(string? ids)
    {
        (userData.friendlist ??= new FacebookFriendList()).strInvitedList = ids;
        listToInviteByUniqueId = [.. GetNonEmptyParts(ids ?? "", ';')];
    }

    /// <summary>Older saves contain the player's variant of each A/B test as a separate entry.</summary>
    void MigrateTestVariants()
    {
        foreach (var (key, campaign) in new[]
        {
            ("abTestingRankingSystemType", "RankingSystem"), ("abTestingStarterPackType", "StarterPack"),
            ("abTestingItemPriceType", "ItemPrice"), ("abTestingChallengeStatus", "ChallengeMode"),
        })
            if (Preferences.Has(key))
                userData.abTestingInfo[campaign] = Preferences.GetText(key);
    }

    Dictionary<int, int> LoadBoosts(string key)
    {
        Dictionary<int, int> boosts = [];
        InitDefaultBoost(ref boosts);
        LoadDictionaryBoost(boosts, key);
        return boosts;
    }
}
