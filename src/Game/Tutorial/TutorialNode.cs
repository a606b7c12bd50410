using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Stands on a control that a step of the first tutorial explains. When the step comes, a hint lies around the control; the
/// player's own use of it ends the step.
/// </summary>
public class TutorialNode : Component
{
    /// <summary>Turning the view and looking through a scope. No click is either of them, and the gun itself tells of the scope.</summary>
    public const int ViewControl = 1, ScopeControl = 211;

    const int ReloadControl = 5, AidKitControl = 6, StepWithStartReport = 4;

    /// <summary>The number by which the table of steps knows the control.</summary>
    public int idControl;

    /// <summary>Where a hint shows that waits for the next scene.</summary>
    public SceneID sceneShow = SceneID.Bridge;

    [Runtime] public TutorialConfig? myconfig;

    /// <summary>The hint is up, or will be after its delay and when it is needed.</summary>
    [Runtime] public bool isShowing;
    [Runtime] public int useCount;

    /// <summary>The hint around the control.</summary>
    [Runtime] public TutorialNodeOB? tutorialNodeUI;

    bool isSendStartTracking, isEnd;

    protected virtual TutorialCourse Course => QTutorialManager.Of(QTutorialManager.TUTORIALDATA.FRISTGAME);

    bool IsMotion => idControl is ViewControl or ScopeControl;

    internal bool IsTrigger => GetComponent<FireBtnEvent>() != null;

    /// <summary>A control of the battle screen.</summary>
    internal bool IsInBattle => GetComponentInParent<MainUIEvent>() != null;

    /// <summary>Nothing is left that the control could use.</summary>
    internal bool IsUsedUp => GetComponent<Button>() is { Enabled: false };

    /// <summary>What reloads and heals is explained when there is something to reload or to heal.</summary>
    bool IsNeeded => Game.player.OrNull() is not { } player || idControl switch
    {
        ReloadControl => player.gun.OrNull() is { handStatus: not TwoHandStatus.Reloading } gun && gun.curBullet <= gun.clipSize / 2,
        AidKitControl => player.curHP < player.maxHP,
        _ => true,
    };

    /// <summary>For controls that are made while the game runs.</summary>
    public static void AddTo(SceneObject control, int idControl) => control.AddComponent<TutorialNode>().idControl = idControl;

    protected override void OnFirstFrame() => InitNode();

    /// <summary>Waits for its step. A control that was made anew takes the place of the old one.</summary>
    public void InitNode()
    {
        if (Course.IsDone || Course.Table.GetConfigByIdControl((byte)idControl) is not { } row)
            return;
        myconfig = row;
        Course.nodes[row.step] = this;
    }

    IEnumerator<Wait> ShowMeDelay(float time)
    {
        yield return Wait.Seconds(time);
        while (this != null && isShowing && !IsNeeded)
            yield return Wait.Frame;
        if (this != null && isShowing)
            ShowMe();
    }

    public void ShowMe()
    {
        if (myconfig is not { } row)
            return;
        if (!isSendStartTracking)
        {
            isSendStartTracking = true;
            Game.trackingManager.OrNull()?.StartTutorial(row.step);
            if (row.step == StepWithStartReport)
                AppsflyerEventTracking.TrackEventStartTutorial(1);
        }
        isShowing = Course.isPlaying = true;
        if (row.delay != 0 || !IsNeeded)
        {
            Game.StartRoutine(ShowMeDelay(row.delay));
            row.delay = 0;
            return;
        }
        useCount = 0;
        tutorialNodeUI = tutorialNodeUI.OrNull() ?? QTutorialManager.CreateTutorialNodeOB();
        tutorialNodeUI?.Show(this, row);
        if (row.isPause == 1)
            QTutorialManager.PauseAllZombie();
        Game.autoPlay.CheckNewAction();
    }

    /// <summary>Called by the hint in every frame.</summary>
    internal void UpdateByTutorial()
    {
        if (isEnd || myconfig is not { useCount: not 0 } row || useCount < row.useCount)
            return;
        isEnd = true;
        EndShow();
    }

    /// <summary>The step is done: the hint goes, and this with it.</summary>
    public void EndShow()
    {
        if (myconfig is not { } row)
            return;
        QTutorialManager.LockAllControl(true);
        Game.trackingManager.OrNull()?.EndTutorial(row.step);
        Dismiss();
        var course = Course;
        course.Advance();
        if (course.IsDone)
            QTutorialManager.Finish(course);
        DestroyNow();
    }

    /// <summary>Takes the hint away; the step stays.</summary>
    internal void Dismiss()
    {
        if (isShowing && myconfig?.isPause == 1)
            QTutorialManager.ResumeAllZombie();
        isShowing = false;
        if (tutorialNodeUI.OrNull() is { } hint)
            QTutorialManager.FreeTutorialNodeOB(hint);
        tutorialNodeUI = null;
    }

    // A screen that closes takes its hint along.
    protected override void OnRemoved()
    {
        if (QSystem.IsInstanceValid())
            Dismiss();
    }

    bool IsHeard => isShowing && myconfig is { } row && Course.Step >= row.step;

    [Message]
    public void OnClick()
    {
        if (IsHeard && !IsMotion)
            useCount++;
    }

    /// <summary>A slider has been used also when the mouse leaves it on the way; else its click comes next.</summary>
    [Message]
    void OnPress(bool on)
    {
        if (!on && GetComponent<Slider>() != null && Touching.Hovered != SceneObject)
            OnClick();
    }

    /// <summary>The trigger was let go.</summary>
    public void OnRelease() => OnClick();

    /// <summary>The view was turned.</summary>
    [Message]
    public void OnDrag(Vector2 delta)
    {
        if (IsHeard && idControl == ViewControl && delta != Vector2.Zero)
            useCount++;
    }
}
