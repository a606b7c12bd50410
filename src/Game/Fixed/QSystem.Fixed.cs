using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Whether the player has requested the current login.</summary>
    [Runtime] public bool isManualCallLogin;

    const float NarrowestRatio = 1.6f;
    float _scaleGO = 1;
    bool isCalScale;
    const string RemindersKey = "syncCancelCounter";
    const int HalloweenGloves = 1, NoelGloves = 2;
    public event Action? ActivityNotifications;
    public event Action? DownloadingMission;

    public void EnterGameTrigger() => _callEnterGameTrigger = true;

    /// <summary>Shows the last control of the start screen.</summary>
    public void OpenCheckingStatus() => splashScreenControlButtons[3].SetActive(true);

    /// <summary>Saves all changes immediately. The game itself does this at the end of the frame.</summary>
    public void SaveGame() => SaveChanges();

    public bool IsBossMissionCur() => IsBossMission(GetCurMissionSelect());

    public bool IsGunTrainMissionCur() => GunTrainManager.IsGunTrainMission(GetCurMissionSelect());

    /// <summary>Applies the language of the player's country, unless the player has chosen one.</summary>
    public void ResetLang()
    {
        if (!isLoadedCountry || !isAutoCountry || goLangChoose.OrNull() is { ActiveInHierarchy: true } || userData.countryCode != "")
            return;
        userData.countryCode = countryAutoDetect;
        if (countryAutoDetect == "")
            return;
        langUseByCountry = QUtil.GetLangCountryByCode(countryAutoDetect);
        RefreshSuperMenuLang();
    }

    public void InitGameData() => InitDataPlayerDefault();

    /// <summary>Scale of the interface on a narrow screen. It is calculated at the first access.</summary>
    public float scaleGO
    {
        get
        {
            if (isCalScale)
                return _scaleGO;
            isCalScale = true;
            float ratio = Device.ScreenSize.X / Device.ScreenSize.Y;
            return _scaleGO = ratio < NarrowestRatio ? ratio / NarrowestRatio : _scaleGO;
        }
        set => _scaleGO = value;
    }

    /// <summary>If the window is narrower than the interface, reduces its height.</summary>
    [Message]
    public void OKChangeRes() => WidenScreen(Device.ScreenSize);

    /// <summary>
    /// Switches to full screen or back. Two frames later, reduces the height if the window was
    /// narrower than the interface before the switch.
    /// </summary>
    public IEnumerator<Wait> WaitForScreenChange(bool fullScreen)
    {
        var screen = Device.ScreenSize;
        Host.Current?.IsFullScreen = fullScreen;
        yield return Wait.FrameEnd;
        yield return Wait.FrameEnd;
        WidenScreen(screen);
    }

    void WidenScreen(Vector2 screen)
    {
        if (screen.X / screen.Y >= NarrowestRatio)
            return;
        _ = scaleGO;                                // calculates the scale before the size changes
        Host.Current?.Resize(new Vector2(screen.X, MathF.Round(screen.X / NarrowestRatio)));
    }

    public void AddMonkeyEventTokensFromIAP(int value, int eventMinigame) =>
        ForEachMiniEvent(eventMinigame, progress => progress.token += value);

    /// <summary>
    /// Tells the player that new data has arrived, and then closes the game, because
    /// the data takes effect at the next start.
    /// </summary>
    public IEnumerator<Wait> OpenPopupAskRestartGameWhenCompleteLoadBundle(float delayTime)
    {
        yield return Wait.Seconds(delayTime);
        PopupController.Instance?.Push(_ => QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.NewDataNeedsRestart), DoPreApplicationQuit),
            PopupController.POPUP_NAME.RESTART_WHEN_COMPLETE_CDN, PopupController.POPUP_TYPE.MESSAGEBOX, PopupController.DISPLAY_TYPE.ANYWHERE, [], 0);
    }

    /// <summary>Asks on the start screen whether to load from the cloud. <see cref="UpdateCloudCheck"/> continues from there.</summary>
    public void LoadFromCloud() =>
        AskOnStartScreen(TextId.AskToLoadFromCloud, isLoad: true, static () => Preferences.SetInt("isAskedLoadData", 1));

    public void SaveToCloud() => AskOnStartScreen(TextId.AskToSaveToCloud, isLoad: false, null);

    void AskOnStartScreen(int question, bool isLoad, Action? declined) =>
        QMessageBox.instance.Show(QMessageType.Question, QUtil.GetString(TextId.Notice), QUtil.GetString(question), () =>
        {
            QMessageBox.instance.Hide();
            (checkingLoadDataState, isConfirmedLoadData) = (SubCheckLoadDataState.CHECKLOADDATA_STATE_LOGIN, isLoad);
        }, () =>
        {
            declined?.Invoke();
            QMessageBox.instance.Hide();
        });

    public void QuickRemindSyncDataWhenShoppingSuccessful() => Remind(TextId.KeepCopyAfterPurchase);

    public IEnumerator<Wait> QuickRemindSyncDataWhenShoppingSuccessful_WithDelay(float delay)
    {
        yield return Wait.Seconds(delay);
        QuickRemindSyncDataWhenShoppingSuccessful();
    }

    public void QuickRemindSyncDataWhenCompleteBattle() => Remind(TextId.KeepCopyAfterBattle);

    /// <summary>Asks the player only once, whatever the answer is.</summary>
    void Remind(int text)
    {
        int answered = Preferences.GetInt(RemindersKey);
        if (userData.isSynchonized || answered > 0 || NetworkInfos.CLOUD_SERVER == "")
            return;
        QMessageBox.instance.ShowCustom(QMessageType.Question, QUtil.GetString(TextId.KeepCopyTitle), QUtil.GetString(text), () =>
        {
            QMessageBox.instance.Hide();
            Preferences.SetInt(RemindersKey, answered + 1);
            QuickRemindUserSyncData();
        }, () =>
        {
            Preferences.SetInt(RemindersKey, answered + 1);
            QMessageBox.instance.Hide();
            StartRoutine(ShowManualSyncDataGuide(0.1f));
        }, QUtil.GetString(TextId.BackUp), QUtil.GetString(TextId.Cancel));
    }

    /// <summary>Tells the player where a copy can be made at any time.</summary>
    public IEnumerator<Wait> ShowManualSyncDataGuide(float delay)
    {
        yield return Wait.Seconds(delay);
        string way = QUtil.ParseString(TextId.MenuPath, QUtil.GetString(TextId.Settings), QUtil.GetString(TextId.SaveToCloudButton));
        QMessageBox.instance.ShowNotice(QUtil.ParseString(TextId.HowToSaveToCloudLater, way));
    }

    public static void LoginFBSuccessCB() => AppsflyerEventTracking.TrackEventLoginFB();

    public SkillSpAbConfig GetTotalFireSkill() => GetTotalSkillByBranch(1);

    public SkillSpAbConfig GetTotalLightningSkill() => GetTotalSkillByBranch(3);

    public SkillSpAbConfig GetTotalFireEnvirSkill() => GetTotalSkillByBranch(4);

    public SkillSpAbConfig GetTotalFireMiniGrenadeSkill() => GetTotalSkillByBranch(5);

    public SkillSpAbConfig GetTotalFireSpecialSkill() => GetTotalSkillByBranch(6);

    public void SetDataSensitivity(float value) => userData.sensitivity = value;

    /// <summary>Formats seconds as minutes, seconds and hundredths: "01:05:50".</summary>
    public string ParseToMSMS(float second) =>
        $"{ParseMinute(second)}:{ParseSecond(second)}:{SavedText.Format((int)(second % 1 * 100))}";

    /// <summary>Runs a coroutine that must continue even if the calling object is destroyed.</summary>
    public Routine? StartRoutine_Temp(IEnumerator<Wait> steps) => StartRoutine(steps);

    public bool IsUseNew100LevelDesign() => false;

    /// <summary>Lends a boost for some time, unless the player already has it.</summary>
    public void AddBoostItemTrial(BoostItems boostItems, int day, int hour, int minute, eBoostTrialReason reason)
    {
        if (GetRemainBoostItemValue(boostItems) > 0 || !boostItems.IsLendable())
            return;
        userData.inventoryBoostItem[(int)boostItems] = 1;
        SetValueBoostItemToTracker(boostItems, "D1", 1);
        userData.inventoryBoostItemTrialTime[(int)boostItems] = (Clock.LocalNow + new TimeSpan(day, hour, minute, 0)).Ticks;
        userData.inventoryBoostItemTrialReason[(int)boostItems] = (int)reason;
        BoostMonitor_Receive(boostItems, "AddTrial");
    }

    public void UnlockGunByEvent(string picName, int skin)
    {
        if (Tables.configItem.GetConfigByName(picName) is { } gun)
            UnlockGunByEvent(gun.idItem, skin);
    }

    public void UnlockGlove(string glovename)
    {
        if (Tables.configHandSkin.GetConfigByName(glovename) is { } glove)
            UnlockGlove(glove.handID);
    }

    public void ForceUnlockHalloween2017Gloves() => UnlockGlove(HalloweenGloves);

    public void ForceUnlockNoel2017Gloves() => UnlockGlove(NoelGloves);

    /// <summary>Returns the glove received first; -1 if there is none.</summary>
    public int GetHandGlove() => userData.listHandSkin is [var first, ..] ? first : -1;

    /// <summary>Whether the player already owns everything in the first pack of an offer.</summary>
    public bool IsOfferSkinExistFromUserStock(int checkId, PackTables tables) =>
        tables.GetPacks(checkId) is [var first, ..] && canSkipPromoPack(first, tables.Items);

    /// <summary>Writes missions as "12:3:7;40:1:2;": battle, icon and position.</summary>
    public void FillDataMissionToString(out string listMission, Dictionary<string, MisssionInfo>? missions) =>
        listMission = string.Concat((missions ?? []).Values.Select(mission => string.Create(CultureInfo.InvariantCulture,
            $"{mission.battleInfoID}:{mission.iconID}:{mission.idPosition};")));

    /// <summary>Parses saved missions and skips invalid ones.</summary>
    public void FillDataMissionToDic(string listMission, Dictionary<int, MisssionInfo>? missions)
    {
        if (string.IsNullOrEmpty(listMission) || missions == null)
            return;
        missions.Clear();
        foreach (string part in GetNonEmptyParts(listMission, ';'))
        {
            string[] fields = GetNonEmptyParts(part, ':');
            var mission = new MisssionInfo(0);
            byte icon = mission.iconID, position = mission.idPosition;
            if (fields.Length == 0 || !ushort.TryParse(fields[0], CultureInfo.InvariantCulture, out ushort battle)
                || (fields.Length > 1 && !byte.TryParse(fields[1], CultureInfo.InvariantCulture, out icon))
                || (fields.Length > 2 && !byte.TryParse(fields[2], CultureInfo.InvariantCulture, out position)))
                continue;
            missions[position] = mission with { battleInfoID = battle, iconID = icon, idPosition = position };
        }
    }

    public void CallActivityNotifications() => Raise(ActivityNotifications);

    public void CallMissionDownloadUpdateStatus() => Raise(DownloadingMission);

    /// <summary>Notifies all listeners that the currencies and the level may have changed.</summary>
    public void OnChangeAllData()
    {
        Raise(GamemoneyChange);
        Raise(PaymoneyChange);
        Raise(LevelChange);
    }

    [Message]
    public void SignInGoogle()
    {
        QMessageBox.instance.ShowPleaseWait();
        gPGSManager.SignIn(result =>
            QMessageBox.instance.ShowNotice(result == GPGSResult.SUCCESS
                ? QUtil.GetString(TextId.SignedIn) : QUtil.GetString(TextId.SignInFailed)));
    }

    public int LoadGame() => LoadGameLocal();

    public bool[]? LoadBoolArrayData(string key) => LoadArray(key, SavedText.ParseFlag);

    public int tapjoyMoney { get => userData.tapjoyMoney; set => userData.tapjoyMoney = value; }

    public bool isFirstInvited { get => userData.isFirstInvited; set => userData.isFirstInvited = value; }

    public void SaveBoolArrayData(string key, bool[]? values) => SaveElements(key, values, SavedText.Format);

    /// <summary>
    /// Returns the battle of a mission. Only the campaign uses the number. The challenge, endless and
    /// trial modes return their selected battle. For other types, the current mode decides, or the
    /// campaign if the current mode is one of those three.
    /// </summary>
    public BattleConfig? GetConfigByID(int p, MissionType missionType)
    {
        if (missionType == MissionType.None)
            return Mode.Battle(p);
        if (!AnswersAnyone(missionType))
            missionType = AnswersAnyone(missiontype) ? MissionType.Normal : missiontype;
        return BattleMode.Of(missionType).Battle(p);

        static bool AnswersAnyone(MissionType kind) => kind is MissionType.Challenge or MissionType.Endless or MissionType.Trial;
    }
}
