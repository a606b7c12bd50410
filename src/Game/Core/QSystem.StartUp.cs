using Morvane.Engine;

namespace QProject;

// The start, from the creation of the central object to the start menu.
public sealed partial class QSystem
{
    /// <summary>Seconds per physics step.</summary>
    const float StepOnStrongDevice = 0.02f, StepOnWeakDevice = 0.03f;

    const int LowMemoryMegabytes = 20;

    static readonly PerRun<bool> isInitialised = new(() => false);

    /// <summary>
    /// Whether the central object exists. From then on the map's scene is the world
    /// map, and no longer the start of the program.
    /// </summary>
    public static bool after_initscene { get => isInitialised.Value; set => isInitialised.Value = value; }

    /// <summary>Whether no earlier run has saved anything.</summary>
    [Runtime] public bool IsNewRegisterUser;

    /// <summary>Whether the player has reached the highest rank, after which there are no more quests.</summary>
    [Runtime] public bool isMaxRank;
    [Runtime] public bool isGameLogoShowing = true;
    [Runtime] public float orginalAspect;

    /// <summary>Real time up to which the minutes played have been counted.</summary>
    [Runtime] public float realTimeStartPlayingGame;
    [Runtime] public string buildVersionStr = "";
    [Runtime] public int buildVersion;
    /// <summary>First line of the version file of the shipped data; null if no data package replaces the tables.</summary>
    [Runtime] public string? dataControlVersion;

    protected override void OnCreated()
    {
        after_initscene = true;
        isUseCheat |= GameStart.IsForDeveloper;
        Clock.FixedStep = DeviceInfo.instance.performanceLevel == DeviceInfo.PerformanceLevel.High
            ? StepOnStrongDevice
            : StepOnWeakDevice;
        gameCurState = gameNextState = GameState.GAME_STATE_SPLASH;
        InitDataPlayerDefault();
        if (isLoadData)
        {
            isDataLoadOK = LoadGameLocal() == 1;
            MarkFirstStart();
        }
        else
        {
            isDataLoadOK = true;
            userData.newUserVersion = DataPlayerDefault.CUR_NEW_USER_VERSION;
        }
        playingSession++;
        Host.Current?.CanClose = CanClose;
        Prices.Balance = money => money == "gold" ? payMoney : gameMoney;
        ApplySoundOption();
        realTimeStartPlayingGame = Clock.RealTime;
    }

    void MarkFirstStart()
    {
        bool isReturning = userData.sessionId != 0;
        if (!isReturning && userData.newUserVersion == 0)
        {
            userData.newUserVersion = DataPlayerDefault.CUR_NEW_USER_VERSION;
            Preferences.SetInt("NewUserVersion", userData.newUserVersion);
        }
        if (userData.firstStartTime != 0)
            return;
        // Players from before the first start was recorded have already waited long enough for the challenges.
        int daysAgo = isReturning ? DataPlayerDefault.CHALLENGEMODE_UNLOCK_NUMOFDAY : 0;
        userData.firstStartTime = Clock.LocalNow.AddDays(-daysAgo).Ticks;
        Preferences.SetText("FirstStartTime", userData.firstStartTime.ToString());
    }

    protected override void OnFirstFrame()
    {
        had_init_system = playing_video = false;
        SwitchState(GameState.GAME_STATE_CHECK_REQUIREMENT);
        IsNewRegisterUser = Preferences.GetInt("SessionId", -1) < 0;
        orginalAspect = Device.ScreenSize.X / Device.ScreenSize.Y;
        AutoDetectCountry.instance.StartGetCountryCode();
    }

    /// <summary>The second part of the start, in the first frame of work.</summary>
    void init_system()
    {
        had_init_system = true;
        Tables.Init();
        isMaxRank = Tables.configQuestMission.GetMissionRecord(userData.levelQuestMission + 1) == null;
        LoadStaticBuildConfigs();
    }

    void LoadStaticBuildConfigs()
    {
        var build = new BuildConfig();
        build.LoadConfig("Version/Build");
        buildVersionStr = build.currentConfigStore.bundleVersion;
        buildVersion = int.TryParse(string.Concat(buildVersionStr.Where(char.IsAsciiDigit)), out int number) ? number : 0;
    }

    static string[]? LoadVersion(string fileName) => Resources.Text("Utils/" + fileName)?.ReplaceLineEndings("\n").Split('\n');

    /// <summary>Whether so little memory is left that a video might not play.</summary>
    public static bool isLowMemory() => Device.FreeMemory <= LowMemoryMegabytes;
}
