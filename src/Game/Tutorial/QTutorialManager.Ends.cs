using Morvane.Engine;

namespace QProject;

/// <summary>The ends of the tutorials.</summary>
public sealed partial class QTutorialManager
{
    static QTutorialManager? Manager => Screens.qTutorialManager.OrNull();

    /// <summary>The last step is done, whatever it was.</summary>
    internal static void Finish(TutorialCourse course)
    {
        if (course == First && Game.askLoadDataWhenDoneTutorial)
        {
            LeaveCourse(First);                     // its locks would keep the answer away
            Game.AskToLoadInTutorial(CompleteTutorial);
        }
        else if (course == First)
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
        LeaveCourse(First);
        Game.ResetFreeSpin();
        Game.ShowIconFacebookAndGoogle();
        if (Game.curSceneID == SceneID.Map)
            GuiManager.FindMap()?.CheckShowBtnEvent();
        Game.isGameResourceChanged = true;
    }

    /// <summary>The game from the cloud did not come: this one goes on where it was.</summary>
    internal static void GoOnWithThisGame()
    {
        callLoadGameFromTutorial = false;
        if (First.IsDone)
            CompleteTutorial();
    }

    /// <summary>Another game was loaded in the midst of it, and begins anew.</summary>
    public static void CompleteTutorialToRestartGame()
    {
        LeaveCourse(First);
        Screens.dailyBonusGuiController.OrNull()?.Reset();
    }

    public static void CompleteTutorial2()
    {
        Complete(Of(TUTORIALDATA.INVIFRIEND));
        isActiveTutorial2 = false;
    }

    /// <summary>The player has looked through the scope, or has heard all about it.</summary>
    public static void CompleteTutorialSniper()
    {
        Complete(Of(TUTORIALDATA.SNIPER));
        isActiveTutorial3 = false;
    }

    static void Complete(TutorialCourse course)
    {
        LeaveCourse(course);
        course.End();
        HideTalk();
        Game.isGameResourceChanged = true;
    }

    static void LeaveCourse(TutorialCourse course)
    {
        course.isPlaying = false;
        foreach (var node in course.nodes.Values)
            node.OrNull()?.Dismiss();
        if (Manager is { } manager)
            manager.curNpcStep = 0;
        ResumeAllZombie();
        if (locked.Value)
            LockAllControl(false);
        GuiManager.FindMap()?.GetComponent<PinchZoom>()?.ZoomAfterTutorial();
    }

    /// <summary>A sniper battle begins for somebody who has never fought one.</summary>
    public bool IsActiveTutorialSniper() =>
        First.IsDone && !isActiveTutorial3 && !Of(TUTORIALDATA.SNIPER).IsDone && Game.isNetworkAvailable;

    /// <summary>Makes the sniper tutorial ready: such a battle is about to begin.</summary>
    internal void ArmSniperTutorial()
    {
        if (IsActiveTutorialSniper())
            isActiveTutorial3 = Record.tutorialStep3Active = true;
    }

    /// <summary>The player has come far enough to ask friends in.</summary>
    public bool IsActiveTutorial2()
    {
        const int Rank = 3;
        return Game.level == Rank && !isActiveTutorial2 && !Of(TUTORIALDATA.INVIFRIEND).IsDone && Game.isNetworkAvailable;
    }
}
