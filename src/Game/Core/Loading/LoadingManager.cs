using Morvane.Engine;

namespace QProject;

/// <summary>
/// Changes scenes: fades out, runs the steps of the scene's loader, waits at the last step of a battle
/// until the player is ready, and fades in.
/// </summary>
public sealed partial class LoadingManager : SingletonMono<LoadingManager>, TransitionActionDelegate, IProgressable
{
    const int Idle = -1;

    /// <summary>Number of texts that are shown during loading, starting with <see cref="TextId.FirstLoadingText"/>.</summary>
    internal const int LoadingTextCount = 8;

    /// <summary>The panel with the progress bar.</summary>
    public UILoadingController? progressPanel;
    public SceneObject? touchToPlay;
    public SceneObject? goTip;
    public Transform? loadingCamera;
    public LoadingTipCotroller? tipController;

    /// <summary>Whether to show new kinds of zombies to the player before a battle.</summary>
    public bool isReviewZombies = true;

    [Runtime] public Loading? currentLoading;
    [Runtime] public int step = Idle;
    [Runtime] public SceneID loadScene;
    [Runtime] public string sceneName = "";

    /// <summary>Whether the last step has run, or loading has failed.</summary>
    [Runtime] public bool endLoading;

    /// <summary>Whether the player has clicked to start the battle, or does not have to.</summary>
    [Runtime] public bool isReady;

    /// <summary>Whether the player has seen the new kinds of zombies, or there is nothing to show.</summary>
    [Runtime] public bool isReady2;

    public event Action? LoadingSceneStart;
    public event Action? LoadingSceneEnd;
    public event Action? OnLoadedBattle;

    /// <summary>The scene that is being loaded; <see cref="SceneID.End"/> if there is none.</summary>
    public SceneID GetLoadingScene() => loadScene;

    public void LoadToScene(SceneID scene, string inputSceneName = "")
    {
        loadScene = scene;
        sceneName = inputSceneName;
        endLoading = false;
        Game.curSceneID = scene;
        Trace.Event("load", $"{scene}");
        if (TransitionManager.instance is { } transition)
        {
            ShowLoadingArt(transition, scene);
            loadingCamera.OrNull()?.SceneObject.SetActive(true);
            transition.DoAction(this, fadeOutFirst: true);
            transition.GameLogo.OrNull()?.SetActive(true);
        }
        Raise(LoadingSceneStart);
    }

    /// <summary>Shows the picture of the scene and, for a battle, a tip over it.</summary>
    void ShowLoadingArt(TransitionManager transition, SceneID scene)
    {
        var tip = scene == SceneID.Map ? null : Tables.configLoadingTip.GetRecord();
        if (transition.fadingTexture is { } art)
            (art.Picture, art.Color) = (GetLoadingArt(scene), Color.White with { A = art.Color.A });
        if (tip == null)
            tipController.OrNull()?.MyDisable();
        else
            tipController.OrNull()?.MyEnable(tip);
    }

    /// <summary>
    /// Replaces the loading picture with black during the preview of new zombies. Otherwise the picture and its tip would
    /// flash between the preview and the battle.
    /// </summary>
    void HideLoadingArt()
    {
        tipController.OrNull()?.MyDisable();
        if (TransitionManager.instance?.fadingTexture is { } art)
            art.Color = Color.Black with { A = art.Color.A };
    }

    /// <summary>Some places have a second picture, for every other battle.</summary>
    static Texture? GetLoadingArt(SceneID scene)
    {
        string path = scene == SceneID.Map ? "Pictures/grounds/00Splash" : $"Pictures/loading/{scene}";
        string alternativePath = $"{path}_2";
        bool usesAlternative = Record.playBatleTime % 2 == 1 && Resources.FindFile(alternativePath, ".jpg") != null;
        return Resources.Texture(usesAlternative ? alternativePath : path);
    }

    /// <summary>
    /// Prepares the loading picture and the tips when the player is about to go to a place. If they were only read during
    /// loading, they would be late, because the first steps of a loader keep the screen dark for a second.
    /// </summary>
    public void PrepareArt(SceneID scene)
    {
        GetLoadingArt(scene)?.Prepare();
        if (tipController.OrNull() is { } tips)
            Widget.PrepareTextures(tips.SceneObject);
    }

    /// <summary>
    /// Calls all listeners. If one of them fails, the error is logged, and the others and the loading continue.
    /// </summary>
    static void Raise(Action? listeners)
    {
        foreach (var listener in listeners?.GetInvocationList() ?? [])
            try
            {
                ((Action)listener)();
            }
            catch (Exception error)
            {
                Log.Error($"An event handler for the loading of a scene failed: {error}");
            }
    }

    public void Begin()
    {
        goTip.OrNull()?.SetActive(true);
        if (loadScene == SceneID.End)
            return;
        if (progressPanel != null)
        {
            progressPanel.SceneObject.SetActive(true);
            progressPanel.SetObject(this);
            progressPanel.caption.OrNull()?.SceneObject.SetActive(true);
            touchToPlay.OrNull()?.SetActive(false);
            isReady = isReady2 = false;
        }
        OnLoadedBattle = null;                      // a loader that was cancelled must not start its battle
        try
        {
            currentLoading = CreateLoader();
            if (currentLoading is BattleLoading battle)
                OnLoadedBattle += battle.OnLoadedBattle;
            step = 0;
        }
        catch (InvalidOperationException error)
        {
            FailToLoad(error.Message);
        }
    }

    Loading CreateLoader() => loadScene switch
    {
        SceneID.Map when Scenes.Current == (int)SceneID.Splash => new FirstLoading(this),
        SceneID.Map => new MapLoading(this),
        _ when Game.gameNextState == GameState.GAME_STATE_FASTLOGIN => new FastLoginLoading(this),
        SceneID.Hospital => new HospitalLoading(this),
        SceneID.Bridge => new BridgeLoading(this),
        SceneID.Prison => new PrisonLoading(this),
        SceneID.Subway_Station => new TrainStationLoading(this),
        SceneID.City_Corner => new CityCornerLoading(this),
        SceneID.Slum => new SlumLoading(this),
        SceneID.ARMap01 => new ARLoading(this),
        SceneID.RailRoad => new RailRoadLoading(this, sceneName),
        SceneID.ChinaTown or SceneID.ChinaTownView_2 => new ChinaTownLoading(this, loadScene, sceneName),
        SceneID.Biolab => new BiolabLoading(this),
        _ => throw new InvalidOperationException($"{loadScene} is no battle scene"),
    };

    protected override void OnFrame()
    {
        if (currentLoading == null || step < 0 || Game.IsWaitingForAnswer)
            return;
        if (step >= Loading.numberLoadingSteps)
        {
            endLoading = true;
            step = Idle;
            loadScene = SceneID.End;
            TransitionManager.instance?.GameLogo.OrNull()?.SetActive(false);
            return;
        }
        if (currentLoading.currentStep < step && !RunStep())
            return;
        if (currentLoading is BattleLoading && step == Loading.numberLoadingSteps - 1 && IsWaitingForPlayer())
        {
            progressPanel.OrNull()?.UpdateAll();
            return;
        }
        Host.Current?.IsFrameRateUncapped = true;   // makes loading faster; the host resets it each frame
        step++;
        progressPanel.OrNull()?.UpdateAll();
    }

    bool RunStep()
    {
        try
        {
            currentLoading!.Update(step);
            return true;
        }
        catch (Exception error)
        {
            FailToLoad($"{currentLoading!.GetType().Name}, step {step}: {error}");
            return false;
        }
    }

    /// <summary>
    /// Tells the player that the place cannot be entered, and returns to the map. If the
    /// map itself cannot be loaded, the game ends.
    /// </summary>
    /// <param name="reason">For the log.</param>
    /// <param name="playerMessage">Text for the player; null to say only that the way is blocked.</param>
    public void FailToLoad(string reason, string? playerMessage = null)
    {
        Log.Error($"Loading {loadScene} failed: {reason}");
        bool wasMap = loadScene == SceneID.Map;
        currentLoading = null;
        OnLoadedBattle = null;
        step = Idle;
        loadScene = SceneID.End;
        endLoading = true;
        Game.ResumeGame();
        if (wasMap)
        {
            QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.FilesAreDamaged), Game.DoPreApplicationQuit);
            return;
        }
        Game.CheckReStoreBoostIfUnused();
        QMessageBox.instance.ShowNotice(playerMessage ?? QUtil.GetString(TextId.SceneDidNotLoad),
            () => Game.SwitchState(GameState.GAME_STATE_LOADING_MAP));
    }

    /// <summary>
    /// Whether the last step of a battle is still waiting for the click to play, or for the preview of new zombies.
    /// </summary>
    bool IsWaitingForPlayer()
    {
        if (!isReady)
        {
            if (NewZombies is { } preview && preview.CheckPreview())
            {
                // Active, but rotated out of the player's sight: the preview below only starts if it is active.
                ShowTouchToPlay(new(0, 90, 0));
                isReady = true;
            }
            else
            {
                ShowTouchToPlay(rotation: default);
            }
        }
        if (isReady && !isReady2)
        {
            if (!isReviewZombies || NewZombies is not { } preview)
            {
                isReady2 = true;
            }
            else if (touchToPlay is { ActiveSelf: true })
            {
                touchToPlay.SetActive(false);
                progressPanel.OrNull()?.SceneObject.SetActive(false);
                goTip.OrNull()?.SetActive(false);
                HideLoadingArt();
                preview.ShowPreview();
            }
        }
        return !isReady || !isReady2;
    }

    void ShowTouchToPlay(System.Numerics.Vector3 rotation)
    {
        if (touchToPlay == null)
        {
            isReady = true;                         // there is no button, as in tests with an empty scene
            return;
        }
        if (!touchToPlay.ActiveSelf)
        {
            Trace.Event("ready-to-play");
            Game.autoPlay.CheckNewAction();
        }
        touchToPlay.SetActive(true);
        progressPanel.OrNull()?.caption.OrNull()?.SceneObject.SetActive(false);
        touchToPlay.Transform.LocalEulerAngles = rotation;
    }

    /// <summary>
    /// The preview of kinds that appear for the first time in the next battle; null if the game has no such screen.
    /// </summary>
    [Runtime] public IZombiePreview? NewZombies { get; set; }

    [Message]
    public void OnTouchToPlay()
    {
        isReady = true;
        if (Game.IsChinaTownMap())
            Screens.qTutorialManager.OrNull()?.ActivateSniperTutorial();
    }

    /// <summary>Called when the player has seen the new kinds of zombies, or if there were none.</summary>
    public void IsReadyPlay2() => isReady2 = true;

    public void End()
    {
        if (progressPanel != null)
        {
            progressPanel.SetObject(null);
            progressPanel.SceneObject.SetActive(false);
            touchToPlay.OrNull()?.SetActive(false);
            isReady = isReady2 = false;
        }
        Raise(LoadingSceneEnd);
        var onBattleLoaded = OnLoadedBattle;
        OnLoadedBattle = null;
        if (currentLoading is BattleLoading)
            Raise(onBattleLoaded);
        currentLoading = null;
        Game.autoPlay.CheckNewAction();
        if (Trace.IsOn)
        {
            int objects = World.Current.FindAll<Transform>(includeInactive: true).Count;
            Trace.Event("loaded", $"{Game.curSceneID} objects={objects} memory={GC.GetTotalMemory(true) >> 10}kB");
        }
    }

    public bool IsFinished() => loadScene == SceneID.End || endLoading;

    public float GetProgress() => step < 0 ? 0 : Math.Min((step + 1f) / Loading.numberLoadingSteps, 1);

    public ProgressableStatus GetProgressStatus() =>
        step < 0 ? ProgressableStatus.Pending
        : step < Loading.numberLoadingSteps ? ProgressableStatus.Running
        : ProgressableStatus.Finished;

    /// <summary>
    /// Sets the text below the progress bar. Only developers see what the loader is doing. Players read what the town is
    /// doing meanwhile, with a new text for each part of the progress.
    /// </summary>
    internal void SetCaption(string text)
    {
        if (progressPanel.OrNull()?.curLoadText is { } label)
            label.Text = text == "" || Game.isUseCheat ? text : QUtil.GetString(TextId.FirstLoadingText + step * LoadingTextCount / Loading.numberLoadingSteps);
    }
}
