using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Added to a control that a step of the first tutorial explains. At that step a hint appears around the
/// control, and using the control ends the step.
/// </summary>
public class TutorialNode : Component
{
    /// <summary>Control id for turning the view.</summary>
    public const int ViewControl = 1;

    /// <summary>Control id for looking through the scope, which the gun itself reports.</summary>
    public const int ScopeControl = 211;

    const int ReloadControl = 5, AidKitControl = 6;

    /// <summary>The step that is reported to analytics as the start of the tutorial.</summary>
    const int StepWithStartReport = 4;

    /// <summary>The control's id in the table of steps.</summary>
    public int idControl;

    /// <summary>The scene in which the hint appears, if its step waits for the next scene.</summary>
    public SceneID sceneShow = SceneID.Bridge;

    [Runtime] public TutorialConfig? myconfig;

    /// <summary>Whether the hint is showing, or will be after its delay and once the control is needed.</summary>
    [Runtime] public bool isShowing;

    /// <summary>How often the control was used since the hint appeared.</summary>
    [Runtime] public int useCount;

    /// <summary>The hint around the control.</summary>
    [Runtime] public TutorialNodeOB? tutorialNodeUI;

    bool isSendStartTracking, isEnd;

    protected virtual TutorialCourse Course => QTutorialManager.Of(QTutorialManager.TUTORIALDATA.FRISTGAME);

    /// <summary>Whether clicks do not count as using the control.</summary>
    bool IgnoresClicks => idControl is ViewControl or ScopeControl;

    internal bool IsTrigger => GetComponent<FireBtnEvent>() != null;

    /// <summary>Whether the control belongs to the battle screen.</summary>
    internal bool IsInBattle => GetComponentInParent<MainUIEvent>() != null;

    /// <summary>Whether the control has nothing left to use.</summary>
    internal bool IsUsedUp => GetComponent<Button>() is { Enabled: false };

    /// <summary>Whether the control is of use now: reloading with a half empty magazine, an aid kit when hurt.</summary>
    bool IsNeeded => Game.player.OrNull() is not { } player || idControl switch
    {
        ReloadControl => player.gun.OrNull() is { handStatus: not TwoHandStatus.Reloading } gun && gun.curBullet <= gun.clipSize / 2,
        AidKitControl => player.curHP < player.maxHP,
        _ => true,
    };

    /// <summary>Marks a control that is created at run time.</summary>
    public static void AddTo(SceneObject control, int idControl) => control.AddComponent<TutorialNode>().idControl = idControl;

    protected override void OnFirstFrame() => InitNode();

    /// <summary>Registers the control for its step. A recreated control replaces the old one.</summary>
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
                AppsflyerEventTracking.TrackEventStartTutorial(step: 1);
        }
        isShowing = Course.isPlaying = true;
        if (row.delay != 0 || !IsNeeded)
        {
            Game.StartRoutine(ShowMeDelay(row.delay));
            row.delay = 0;              // the delayed call shows the hint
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

    /// <summary>Ends the step, and removes the hint and this component.</summary>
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

    /// <summary>Removes the hint without ending the step.</summary>
    internal void Dismiss()
    {
        if (isShowing && myconfig?.isPause == 1)
            QTutorialManager.ResumeAllZombie();
        isShowing = false;
        if (tutorialNodeUI.OrNull() is { } hint)
            QTutorialManager.FreeTutorialNodeOB(hint);
        tutorialNodeUI = null;
    }

    // A hint goes with its control, for example when a screen closes.
    protected override void OnRemoved()
    {
        if (QSystem.IsInstanceValid())
            Dismiss();
    }

    bool CountsInput => isShowing && myconfig is { } row && Course.Step >= row.step;

    [Message]
    public void OnClick()
    {
        if (CountsInput && !IgnoresClicks)
            useCount++;
    }

    /// <summary>Counts a slider as used if the mouse is released outside it; otherwise a click follows.</summary>
    [Message]
    void OnPress(bool isPressed)
    {
        if (!isPressed && GetComponent<Slider>() != null && PointerEvents.Hovered != SceneObject)
            OnClick();
    }

    /// <summary>Called when the trigger is released.</summary>
    public void OnRelease() => OnClick();

    /// <summary>Called when the view is turned.</summary>
    [Message]
    public void OnDrag(Vector2 delta)
    {
        if (CountsInput && idControl == ViewControl && delta != Vector2.Zero)
            useCount++;
    }
}
