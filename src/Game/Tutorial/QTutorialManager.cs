using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Runs the tutorials step by step: either the guide says something, or a hint points at a control until that has been
/// used. The other files of this class contain the guide's talks, the ends of the tutorials, and the skipping of blocked
/// steps.
/// </summary>
public sealed partial class QTutorialManager : Component
{
    public enum TUTORIALDATA { FRISTGAME = 0, INVIFRIEND = 1, SNIPER = 2 }

    const string HintTemplate = "Prefab/UI/Tutorial/TutorialNodeOB";
    const float SlowMotionFactor = 0.01f;

    /// <summary>The talk after the second battle.</summary>
    const int StepAfterSecondBattle = 27;

    static readonly PerRun<TutorialCourse[]> courses = new(() => [new(TUTORIALDATA.FRISTGAME), new(TUTORIALDATA.INVIFRIEND), new(TUTORIALDATA.SNIPER)]);
    static readonly PerRun<bool> isFriendTutorialActive = new(() => false), isSniperTutorialActive = new(() => false);
    static readonly PerRun<bool> loadsCloudGame = new(() => false), slowMotion = new(() => false), isInputLocked = new(() => false);
    static readonly PerRun<HashSet<int>> sentSignals = new(() => []), allowedAssists = new(() => []);

    /// <summary>Whether a scene is being loaded.</summary>
    [Runtime] public bool isLoading = true;

    /// <summary>A control whose hint appears in the next scene.</summary>
    TutorialNode? nodeShowNextScene;

    /// <summary>The hint object. One is enough, because hints appear one after another.</summary>
    TutorialNodeOB? spareHint;

    internal static TutorialCourse FirstCourse => Of(TUTORIALDATA.FRISTGAME);

    internal static TutorialCourse Of(TUTORIALDATA kind) => courses.Value[(int)kind];

    /// <summary>Whether the first tutorial is running. Much of the game is disabled meanwhile.</summary>
    public static bool isTutorialPlay { get => FirstCourse.isPlaying; set => FirstCourse.isPlaying = value; }

    /// <summary>Whether the tutorial about inviting friends is active.</summary>
    public static bool isActiveTutorial2 { get => isFriendTutorialActive.Value; set => isFriendTutorialActive.Value = value; }

    /// <summary>Whether the tutorial of the sniper missions is active.</summary>
    public static bool isActiveTutorial3 { get => isSniperTutorialActive.Value; set => isSniperTutorialActive.Value = value; }

    /// <summary>Whether the player has chosen during a tutorial to load the game from the cloud.</summary>
    public static bool callLoadGameFromTutorial { get => loadsCloudGame.Value; set => loadsCloudGame.Value = value; }

    /// <summary>Whether zombies almost stand still while the tutorial explains something.</summary>
    public static bool isSlowMotion { get => slowMotion.Value; set => slowMotion.Value = value; }

    /// <summary>Signals that were sent. Some talks and hints wait for one.</summary>
    public static HashSet<int> stepNPCCanShow => sentSignals.Value;

    /// <summary>Steps whose second hint (<see cref="TutorialAssist"/>) may appear.</summary>
    public static HashSet<int> tutoAssistCanShow => allowedAssists.Value;

    /// <summary>The control whose hint is showing; null if there is none.</summary>
    public static TutorialNode? ShowingNode
    {
        get
        {
            foreach (var course in courses.Value)
                if (course.nodes.GetValueOrDefault(course.Step).OrNull() is { isShowing: true } node)
                    return node;
            return null;
        }
    }

    /// <summary>Whether a message box is open that is not part of the current hint.</summary>
    internal static bool IsCoveredByMessageBox =>
        QMessageBox.instance.isMessageBoxShowing && ShowingNode?.GetComponentInParent<QMessageBox>() == null;

    /// <summary>Reports the trigger to its hint, because a captured mouse does not click the button on the screen.</summary>
    public static void OnTriggerChanged(bool isPulled)
    {
        if (ShowingNode is not { IsTrigger: true } hint)
            return;
        if (isPulled)
            hint.OnClick();
        else
            hint.OnRelease();
    }

    protected override void OnFirstFrame()
    {
        LoadingManager.instance.LoadingSceneStart += LoadingSceneStart;
        LoadingManager.instance.LoadingSceneEnd += LoadingSceneEnd;
        effText.OnComplete += OnCompleteTextEff;
        // Later tutorials that were started in an earlier run are not resumed.
        if (Record.tutorialStep2Active)
            Of(TUTORIALDATA.INVIFRIEND).End();
        if (Record.tutorialStep3Active)
            Of(TUTORIALDATA.SNIPER).End();
    }

    protected override void OnRemoved()
    {
        if (!LoadingManager.IsInstanceValid())
            return;
        LoadingManager.instance.LoadingSceneStart -= LoadingSceneStart;
        LoadingManager.instance.LoadingSceneEnd -= LoadingSceneEnd;
    }

    protected override void OnFrame()
    {
        if (!Game.isShowFirstPlay || Array.TrueForAll(courses.Value, static course => course.IsDone))
        {
            HideTalk();
            SceneObject.SetActive(false);
            return;
        }
        if (isCompleteTextEff)
            timeWait -= Clock.Delta;
        if (!FirstCourse.IsDone)
        {
            EndBattleHints();
            NextStep(FirstCourse);
            SkipStuckStep();
        }
        else if (isActiveTutorial3 && !Of(TUTORIALDATA.SNIPER).IsDone)
        {
            NextStep(Of(TUTORIALDATA.SNIPER));
        }
        UpdateNPCTalk();
        Guide?.Transform.LocalScale = Game.isGamePaused ? Vector3.Zero : Vector3.One;
    }

    /// <summary>Starts the talk or the hint of the current step, unless it has already started or cannot appear yet.</summary>
    void NextStep(TutorialCourse course)
    {
        if (!isLoading && isInputLocked.Value)
            LockAllControl(false);
        if (course.Row is not { } row)
            return;
        if (IsTalk(row))
        {
            if (course.Step != curNpcStep)
                StartTalk(course, row);
        }
        else if (!isLoading && course.nodes.GetValueOrDefault(course.Step).OrNull() is { isShowing: false, SceneObject.ActiveInHierarchy: true } node)
        {
            HideTalk();
            if (row.showNextScene != 1)
                node.ShowMe();
            else
                nodeShowNextScene = nodeShowNextScene.OrNull() ?? node;
        }
    }

    static bool IsTalk(TutorialConfig row) => row.des.Contains("NPC talk", StringComparison.Ordinal);

    /// <summary>Blocks or unblocks all input. Used between the end of a hint and the next step.</summary>
    public static void LockAllControl(bool _isEnable)
    {
        isInputLocked.Value = _isEnable;
        Screens.lockAllControl.OrNull()?.SetActiveWithChildren(_isEnable);
    }

    /// <summary>Records a signal for a talk. Two of the signals count only while their talk is due.</summary>
    public static void AddIDNpcNext(int idControlNPCNext)
    {
        const int SecondBattleSignal = 33;
        bool isDue = idControlNPCNext switch
        {
            25 => FirstCourse.Step == 26,           // no screen sends this signal at present
            SecondBattleSignal => FirstCourse.Step == StepAfterSecondBattle,
            _ => true,
        };
        if (isDue)
            stepNPCCanShow.Add(idControlNPCNext);
    }

    public static void AddTutoAssistShow(int id) => tutoAssistCanShow.Add(id);

    /// <summary>
    /// Highlights the exit of the quest screen after the second battle. Called when the next quest has appeared.
    /// </summary>
    internal static void AllowLeavingQuests()
    {
        if (FirstCourse.Step == StepAfterSecondBattle)
            AddTutoAssistShow(StepAfterSecondBattle);
    }

    /// <summary>Returns the spare hint object, or a new one.</summary>
    public static TutorialNodeOB? CreateTutorialNodeOB()
    {
        if (Manager is not { } manager)
            return null;
        var hint = manager.spareHint.OrNull() ?? Resources.Template(HintTemplate)?.Create(Screens._UIcamera).GetComponent<TutorialNodeOB>();
        manager.spareHint = null;
        hint?.SceneObject.SetActive(true);
        return hint;
    }

    public static void FreeTutorialNodeOB(TutorialNodeOB hint)
    {
        hint.tuto = null;
        hint.SceneObject.SetActive(false);
        if (Manager is { } manager)
            manager.spareHint = hint;
    }

    internal static void PauseAllZombie()
    {
        isSlowMotion = true;
        foreach (var zombie in Game.zombilePool.OrNull()?.Zombies ?? [])
            zombie.SetSlowMotion(SlowMotionFactor);
    }

    internal static void ResumeAllZombie()
    {
        if (!isSlowMotion)
            return;
        isSlowMotion = false;
        foreach (var zombie in Game.zombilePool.OrNull()?.Zombies ?? [])
            zombie.ResumeSlowMotion();
    }

    void LoadingSceneStart() => isLoading = true;

    void LoadingSceneEnd()
    {
        isLoading = false;
        bool isMap = Game.curSceneID == SceneID.Map;
        if (isMap || !isTutorialPlay)
            isSlowMotion = false;
        if (isMap && isActiveTutorial3)             // the sniper battle has ended, even if the scope was never used
        {
            isActiveTutorial3 = false;
            curNpcStep = 0;                         // a talk that was interrupted is repeated in the next battle
            HideTalk();
        }
        if (nodeShowNextScene.OrNull() is { } node && node.sceneShow == Game.curSceneID)
        {
            nodeShowNextScene = null;
            node.ShowMe();
        }
        hasNewScene = true;
    }
}
