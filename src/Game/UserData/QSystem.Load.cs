using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Whether the save is read at all; without it every start is a first one.</summary>
    public bool isLoadData = true;

    /// <summary>The stored language and country are known.</summary>
    public bool isLoadedCountry;

    /// <summary>Ids of friends who were invited.</summary>
    public List<string> listToInviteByUniqueId = [];

    /// <summary>
    /// Reads the record from the preference store over the defaults. 1 when all of it was read. When the newest save makes no
    /// sense the one before it is taken, and the player is told; when that fails too nothing is saved in this run. While another
    /// program holds the save there is no game. Both are told in the language of the computer: that of the player stands in the save.
    /// </summary>
    public int LoadGameLocal()
    {
        if (Preferences.State == PreferencesState.Busy)
        {
            ResetLangByPhoneLang();
            QMessageBox.instance.Show(QMessageType.OKBtnOnly, QUtil.GetString(TextId.Error), QUtil.GetString(TextId.SaveIsHeld), DoPreApplicationQuit, null);
            return 0;
        }
        bool isRead = Preferences.State != PreferencesState.Failed && TryRead();
        bool isNewest = isRead && Preferences.State != PreferencesState.LoadedPrevious;
        if (!isRead && Preferences.TakePrevious())
        {
            userData = new UserData();
            InitDataPlayerDefault();
            isRead = TryRead();
        }
        if (!isRead)
        {
            Preferences.GiveUp();
            ResetLangByPhoneLang();
            string text = QUtil.GetString(TextId.SaveIsUnreadable);
            QMessageBox.instance.Show(QMessageType.OKBtnOnly, QUtil.GetString(TextId.Error), $"{text}\n\n{QUtil.GetString(TextId.WayToBeginAnew)}\n{Device.Folder}",
                DoPreApplicationQuit, null);
        }
        else if (!isNewest)
            QMessageBox.instance.Tell(QUtil.GetString(TextId.SaveBeforeIsTaken));
        else if (Preferences.IsTaken)
            QMessageBox.instance.Show(QMessageType.ExitGame, QUtil.GetString(TextId.NoticeCaption), QUtil.GetString(TextId.GameIsOpen), DoPreApplicationQuit,
                QMessageBox.instance.Hide, null, txtYes: QUtil.GetString(TextId.Exit), txtNo: QUtil.GetString(TextId.Stay));
        return isRead ? 1 : 0;
    }

    /// <summary>The first entry that cannot be read ends it: those before it are then in the record, the others are not.</summary>
    bool TryRead()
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
        WalkEntries(new SavedEntries(isSaving: false));
        // The computer's clock may have been turned back: nobody was here in the future.
        userData.lastLocalTimePlaying = lastplayinglocaltime = Math.Min(lastplayinglocaltime, Clock.LocalNow.Ticks);
        CountDownAbsence();
        trackingManager.OrNull()?.SetUserId(userData.udid);
        isLoadedCountry = true;
        userData.RaiseToLeast();
        userData.TakeOverEndlessGuns(haveNewForm: Preferences.Has("EndlessGunUsed_v2"));
        userData.TakeOverSkins();
        EventStatics.LoadDefaultConfigFromDB();
        LazyEventController.ReInitAllStaticVariables();
        LoadEventDataInfos();
        Raise(DicMissionChange);
        userData.dicVideoAdsInfo?.LoadData();
        ReadFriends();
        if (!Preferences.Has("abTestingInfo"))
            TakeOverOldVariants();
        battleEndlessLasttime = new DateTime(SavedText.Long(Preferences.GetText("LasttimePlayEndless", "0")));
        battleEndlessPlayedPerDay = Preferences.GetInt("PlayEndlessPerDayCounter", battleEndlessPlayedPerDay);
        LoadBoostItemToTracker("Local");
    }

    /// <summary>
    /// Reads the player's progress in the events that are described now. It starts from nothing, so that no event inherits from
    /// another.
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
        WalkEvent(new SavedEntries(isSaving: false));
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
        listToInviteByUniqueId = [.. Filled(ids ?? "", ';')];
    }

    /// <summary>A save may hold campaigns in entries of their own.</summary>
    void TakeOverOldVariants()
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
