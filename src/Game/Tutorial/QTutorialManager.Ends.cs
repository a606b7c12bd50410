using Morvane.Engine;

namespace QProject;

// Ends the tutorials, and starts the later ones.
public sealed partial class QTutorialManager
{
    /// <summary>Seconds before a sale may open on the map after the tutorial.</summary>
    const float SaleDelaySeconds = 8;

    static QTutorialManager? Manager => Screens.qTutorialManager.OrNull();

    /// <summary>Called after the last step of a tutorial.</summary>
    internal static void Finish(TutorialCourse course)
    {
        if (course == FirstCourse && Game.askLoadDataWhenDoneTutorial)
        {
            StopCourse(FirstCourse);                     // otherwise its input lock would block the dialog
            Game.AskToLoadInTutorial(CompleteTutorial);
        }
        else if (course == FirstCourse)
        {
            AppsflyerEventTracking.TrackEventCompleteTutorial(course.Step);
            CompleteTutorial();
        }
        else
        {
            Complete(course);
        }
    }

    public static void CompleteTutorial()
    {
        StopCourse(FirstCourse);
        Game.ResetFreeSpin();
        Game.ShowIconFacebookAndGoogle();
        if (Game.curSceneID == SceneID.Map)
            GuiManager.FindMap()?.CheckShowBtnEvent();
        GuiManager.FindMap()?.delayToTryOpenEventPackSaleoff = SaleDelaySeconds;
        Game.isGameResourceChanged = true;
    }

    /// <summary>Continues with the current game, because the one in the cloud could not be loaded.</summary>
    internal static void ResumeAfterFailedLoad()
    {
        callLoadGameFromTutorial = false;
        if (FirstCourse.IsDone)
            CompleteTutorial();
    }

    /// <summary>Called when another game was loaded during the tutorial. The game then restarts.</summary>
    public static void CompleteTutorialToRestartGame()
    {
        StopCourse(FirstCourse);
        Screens.dailyBonusGuiController.OrNull()?.Reset();
    }

    public static void CompleteTutorial2()
    {
        Complete(Of(TUTORIALDATA.INVIFRIEND));
        isActiveTutorial2 = false;
    }

    /// <summary>Called when the player looks through the scope while the sniper tutorial is active.</summary>
    public static void CompleteTutorialSniper()
    {
        Complete(Of(TUTORIALDATA.SNIPER));
        isActiveTutorial3 = false;
    }

    static void Complete(TutorialCourse course)
    {
        StopCourse(course);
        course.End();
        HideTalk();
        Game.isGameResourceChanged = true;
    }

    static void StopCourse(TutorialCourse course)
    {
        course.isPlaying = false;
        foreach (var node in course.nodes.Values)
            node.OrNull()?.Dismiss();
        if (Manager is { } manager)
            manager.curNpcStep = 0;
        ResumeAllZombie();
        if (isInputLocked.Value)
            LockAllControl(false);
        GuiManager.FindMap()?.GetComponent<PinchZoom>()?.ZoomAfterTutorial();
    }

    /// <summary>Whether the sniper tutorial should start: it is neither active nor finished, but the first tutorial is.</summary>
    public bool IsActiveTutorialSniper() =>
        FirstCourse.IsDone && !isActiveTutorial3 && !Of(TUTORIALDATA.SNIPER).IsDone && Game.isNetworkAvailable;

    /// <summary>Activates the sniper tutorial if it is due. Called before a sniper battle.</summary>
    internal void ActivateSniperTutorial()
    {
        if (IsActiveTutorialSniper())
            isActiveTutorial3 = Record.tutorialStep3Active = true;
    }

    /// <summary>Whether the tutorial about inviting friends should start.</summary>
    public bool IsActiveTutorial2()
    {
        const int Rank = 3;
        return Game.level == Rank && !isActiveTutorial2 && !Of(TUTORIALDATA.INVIFRIEND).IsDone && Game.isNetworkAvailable;
    }
}
