using Morvane.Engine;

namespace QProject;

/// <summary>The guide, who says a line and goes on when the player clicks.</summary>
public sealed partial class QTutorialManager
{
    /// <summary>Seconds in which a finished line cannot be clicked away.</summary>
    const float LeastTimeToRead = 0.5f;

    /// <summary>The first talks, which belong into the first battle. They can be skipped.</summary>
    const int LastEarlyTalk = 3;

    /// <summary>The guide gives back the gun that the shop has made better.</summary>
    const int GunIsReady = 19;

    /// <summary>Reveals what the guide says.</summary>
    public TweenTextMatrix effText;

    [Runtime] public TUTORIALDATA curTDATA;

    /// <summary>The talk that was begun last, and the signal for which it may wait.</summary>
    [Runtime] public int curNpcStep, curIdNPCTalk;
    [Runtime] public bool isWaitSinalNPC, isCompleteTextEff;
    [Runtime] public float timeWait;

    SceneObject? skipButton, autoPlayButton;

    /// <summary>A talk that waits for the next scene, and whether that has come.</summary>
    int deferredStep;
    bool hasNewScene;

    static SceneObject? Guide => Screens.goNpc.OrNull();

    /// <summary>The guide is on the screen and wants to be clicked.</summary>
    public static bool IsTalking => GuiManager.IsInstanceValid() && Guide is { ActiveInHierarchy: true };

    void BeginTalk(TutorialCourse course, TutorialConfig row)
    {
        if (row.showNextScene == 1 && deferredStep != course.Step)
            (deferredStep, hasNewScene) = (course.Step, false);
        // The first lines belong to the dead at the door.
        if (isLoading || (course == First && course.Step <= LastEarlyTalk && Game.curSceneID == SceneID.Map)
            || (row.showNextScene == 1 && !hasNewScene))
            return;
        bool isEarly = curNpcStep <= LastEarlyTalk && course == First;
        (curTDATA, curNpcStep, curIdNPCTalk) = (course.Kind, course.Step, row.idControl);
        isWaitSinalNPC = row.isWaitSignalNPC == 1;
        ShowTalk(isEarly);
        effText.PlayEffText(row.stringTip);
    }

    /// <summary>The dead stand still as long as the guide can be seen.</summary>
    void ShowTalk(bool isEarly)
    {
        if (Guide is not { } guide)
            return;
        guide.SetActive(true);
        skipButton ??= guide.Transform.Find("skipBtn")?.SceneObject;
        autoPlayButton ??= guide.Transform.Find("AutoPlay")?.SceneObject;
        skipButton?.SetActive(isEarly);
        autoPlayButton?.SetActive(isEarly && !Game.autoPlay.isAutoProcessMission && Game.isUseCheat);
        Of(curTDATA).isPlaying = true;
        (timeWait, isCompleteTextEff) = (LeastTimeToRead, false);
        PauseAllZombie();
        Game.autoPlay.CheckNewAction();
    }

    static void HideTalk()
    {
        if (Guide is not { ActiveSelf: true } guide)
            return;
        guide.SetActive(false);
        ResumeAllZombie();
    }

    void OnCompleteTextEff() => isCompleteTextEff = true;

    /// <summary>A talk that waits for a signal is up as soon as that comes.</summary>
    public void UpdateNPCTalk()
    {
        if (!isWaitSinalNPC)
            return;
        // A click on the way out of the quests may have come a moment too early to close them.
        bool isDue = stepNPCCanShow.Contains(curIdNPCTalk) && Game.subMapState != SubMapState.MAP_STATE_QUEST;
        if (!isDue)
        {
            HideTalk();
        }
        else if (Guide is { ActiveSelf: false })
        {
            ShowTalk(curNpcStep <= LastEarlyTalk && curTDATA == TUTORIALDATA.FRISTGAME);
            effText.PlayEffText(true);
        }
    }

    /// <summary>The first click shows the whole line, the next one goes on.</summary>
    [Message]
    public void NPCClick()
    {
        if (timeWait > 0)
        {
            effText.CompleteEff();
            return;
        }
        if (isLoading || (curTDATA == TUTORIALDATA.FRISTGAME && curNpcStep <= LastEarlyTalk && Game.curSceneID == SceneID.Map))
            return;
        EndTalk(Of(curTDATA));
    }

    void EndTalk(TutorialCourse course)
    {
        isWaitSinalNPC = false;
        HideTalk();
        if (course == First && course.Step == GunIsReady)
            TakeSecondGun();
        course.Advance();
        if (course == First)
            Game.deltaDNATrackingManager.OrNull()?.TutorialTrack("n/a", "");
        if (course.IsDone)
            Finish(course);
    }

    [Message]
    public void SkipTutorial()
    {
        Report("SKIP_TUT_POPUP");
        QMessageBox.instance.Show(QMessageType.Question, QUtil.GetString(TextId.Notice), QUtil.GetString(TextId.SkipTheLessons), () =>
        {
            Report("SKIP_TUT_YES");
            First.End();
            EndTalk(First);
            TakeSecondGun();
            QMessageBox.instance.Hide();
        }, () =>
        {
            Report("SKIP_TUT_NO");
            QMessageBox.instance.Hide();
        });

        static void Report(string answer) => Game.deltaDNATrackingManager.OrNull()?.TutorialTrack("n/a", answer);
    }

    /// <summary>The gun of the shop's lesson comes into the player's hands, also when he has skipped it.</summary>
    static void TakeSecondGun()
    {
        const int Gun = (int)GunInfos.GUNID.MP5;
        if (Record.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1) == Gun)
            return;
        Record.equipedItems[DataPlayerDefault.Default_SlotEqui2] = Gun;
        if (!Game.CheckHaveGun(Gun))
            Game.Give(new Reward(RewardKind.Gun, Gun, 1), "skipped tutorial");
        Game.SwitchItemsEquiped();
    }

    /// <summary>For developers: the game plays itself from here.</summary>
    [Message]
    public void AutoPlay()
    {
        Game.autoPlay.isAutoProcessMission = Game.autoPlay.isAutoPlayBattle = true;
        autoPlayButton?.SetActive(false);
        Game.autoPlay.CheckNewAction();
    }
}
