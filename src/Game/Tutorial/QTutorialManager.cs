using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Leads the player through the tutorials, step by step: the guide says something, or a hint lies on a control until it was used.
/// The other files hold the guide, the ends of the tutorials, and what happens when a control does not come.
/// </summary>
public sealed partial class QTutorialManager : Component
{
    public enum TUTORIALDATA { FRISTGAME = 0, INVIFRIEND = 1, SNIPER = 2 }

    const string HintTemplate = "Prefab/UI/Tutorial/TutorialNodeOB";
    const float SlowSpeed = 0.01f;

    static readonly PerRun<TutorialCourse[]> courses = new(() => [new(TUTORIALDATA.FRISTGAME), new(TUTORIALDATA.INVIFRIEND), new(TUTORIALDATA.SNIPER)]);
    static readonly PerRun<bool> armedSecond = new(() => false), armedSniper = new(() => false), loads = new(() => false), slow = new(() => false), locked = new(() => false);
    static readonly PerRun<HashSet<int>> signals = new(() => []), assists = new(() => []);

    /// <summary>A change of scene is going on.</summary>
    [Runtime] public bool isLoading = true;

    /// <summary>A hint that comes with the next scene.</summary>
    TutorialNode? nodeShowNextScene;

    /// <summary>Hints follow one another, so that one is enough.</summary>
    TutorialNodeOB? spareHint;

    internal static TutorialCourse First => Of(TUTORIALDATA.FRISTGAME);

    internal static TutorialCourse Of(TUTORIALDATA kind) => courses.Value[(int)kind];

    /// <summary>The first tutorial is playing: much of the game holds back.</summary>
    public static bool isTutorialPlay { get => First.isPlaying; set => First.isPlaying = value; }

    /// <summary>The tutorial about friends has been begun in this run, and that of the sniper missions.</summary>
    public static bool isActiveTutorial2 { get => armedSecond.Value; set => armedSecond.Value = value; }

    public static bool isActiveTutorial3 { get => armedSniper.Value; set => armedSniper.Value = value; }

    /// <summary>The player chose in the midst of a tutorial to go on with the game of the cloud.</summary>
    public static bool callLoadGameFromTutorial { get => loads.Value; set => loads.Value = value; }

    /// <summary>Zombies all but stand still while the tutorial explains something.</summary>
    public static bool isSlowMotion { get => slow.Value; set => slow.Value = value; }

    /// <summary>What talks and hints have waited for.</summary>
    public static HashSet<int> stepNPCCanShow => signals.Value;

    /// <summary>Steps whose second hint may show.</summary>
    public static HashSet<int> tutoAssistCanShow => assists.Value;

    /// <summary>The hint that lies on a control now.</summary>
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

    /// <summary>A question has come that the lesson knows nothing of.</summary>
    internal static bool IsUnderQuestion =>
        QMessageBox.instance.isMessageBoxShowing && ShowingNode?.GetComponentInParent<QMessageBox>() == null;

    /// <summary>The trigger is not on the screen: a captured mouse presses no button.</summary>
    public static void TellTrigger(bool isPulled)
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
        // A tutorial of a later mode that was begun in another run is not taken up again.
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
        if (!First.IsDone)
        {
            EndHintsOfBattle();
            NextStep(First);
            PassOverWhatNeverComes();
        }
        else if (isActiveTutorial3 && !Of(TUTORIALDATA.SNIPER).IsDone)
        {
            NextStep(Of(TUTORIALDATA.SNIPER));
        }
        UpdateNPCTalk();
        Guide?.Transform.LocalScale = Game.isGamePaused ? Vector3.Zero : Vector3.One;
    }

    void NextStep(TutorialCourse course)
    {
        if (!isLoading && locked.Value)
            LockAllControl(false);
        if (course.Row is not { } row)
            return;
        if (IsTalk(row))
        {
            if (course.Step != curNpcStep)
                BeginTalk(course, row);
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

    /// <summary>From the end of a hint to the next step nothing can be touched.</summary>
    public static void LockAllControl(bool _isEnable)
    {
        locked.Value = _isEnable;
        Screens.lockAllControl.OrNull()?.SetActiveWithChildren(_isEnable);
    }

    /// <summary>Signals of two quest screens count only when their talk is due.</summary>
    public static void AddIDNpcNext(int idControlNPCNext)
    {
        const int Early = 25, AfterSecondBattle = 33;
        if (idControlNPCNext switch { Early => First.Step == 26, AfterSecondBattle => First.Step == 27, _ => true })
            stepNPCCanShow.Add(idControlNPCNext);
    }

    public static void AddTutoAssistShow(int id) => tutoAssistCanShow.Add(id);

    /// <summary>After the second battle there is nothing more to see in the quests once a new one has come.</summary>
    internal static void AllowWayOutOfQuests()
    {
        const int AfterSecondBattle = 27;
        if (First.Step == AfterSecondBattle)
            AddTutoAssistShow(AfterSecondBattle);
    }

    /// <summary>Lends a hint to a control.</summary>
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
            zombie.SetSlowMotion(SlowSpeed);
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
        if (isMap && isActiveTutorial3)             // the sniper battle is over, with or without a look through the scope
        {
            isActiveTutorial3 = false;
            curNpcStep = 0;                         // who left while the guide was speaking hears her again in the next one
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
