using Morvane.Engine;

namespace QProject;

// The guide's talks: each shows one line, and a click continues.
public sealed partial class QTutorialManager
{
    /// <summary>Seconds for which a fully revealed line cannot be clicked away.</summary>
    const float MinReadingSeconds = 0.5f;

    /// <summary>The last of the opening talks, which belong to the first battle. They can be skipped.</summary>
    const int LastOpeningTalk = 3;

    /// <summary>The talk after which the player gets the gun from the shop lesson.</summary>
    const int SecondGunTalk = 19;

    /// <summary>Reveals the guide's lines letter by letter.</summary>
    public TweenTextMatrix effText;

    [Runtime] public TUTORIALDATA curTDATA;

    /// <summary>Step of the current talk, and the signal that it may wait for.</summary>
    [Runtime] public int curNpcStep, curIdNPCTalk;

    /// <summary>Whether the talk waits for its signal, and whether its line is fully revealed.</summary>
    [Runtime] public bool isWaitSinalNPC, isCompleteTextEff;

    /// <summary>Seconds until a fully revealed line can be clicked away.</summary>
    [Runtime] public float timeWait;

    SceneObject? skipButton, autoPlayButton;

    /// <summary>Step of a talk that waits for the next scene.</summary>
    int deferredStep;

    /// <summary>Whether that scene has loaded.</summary>
    bool hasNewScene;

    static SceneObject? Guide => Screens.goNpc.OrNull();

    /// <summary>Whether the guide is visible and waits for a click.</summary>
    public static bool IsTalking => GuiManager.IsInstanceValid() && Guide is { ActiveInHierarchy: true };

    void StartTalk(TutorialCourse course, TutorialConfig row)
    {
        if (row.showNextScene == 1 && deferredStep != course.Step)
            (deferredStep, hasNewScene) = (course.Step, false);
        // The opening talks belong to the first battle, so they do not start on the map.
        if (isLoading || (course == FirstCourse && course.Step <= LastOpeningTalk && Game.curSceneID == SceneID.Map)
            || (row.showNextScene == 1 && !hasNewScene))
            return;
        bool isOpening = curNpcStep <= LastOpeningTalk && course == FirstCourse;
        (curTDATA, curNpcStep, curIdNPCTalk) = (course.Kind, course.Step, row.idControl);
        isWaitSinalNPC = row.isWaitSignalNPC == 1;
        ShowTalk(isOpening);
        effText.PlayEffText(row.stringTip);
    }

    /// <summary>Shows the guide. Until it is hidden, the zombies almost stand still.</summary>
    void ShowTalk(bool isOpening)
    {
        if (Guide is not { } guide)
            return;
        guide.SetActive(true);
        skipButton ??= guide.Transform.Find("skipBtn")?.SceneObject;
        autoPlayButton ??= guide.Transform.Find("AutoPlay")?.SceneObject;
        skipButton?.SetActive(isOpening);
        autoPlayButton?.SetActive(isOpening && !Game.autoPlay.isAutoProcessMission && Game.isUseCheat);
        Of(curTDATA).isPlaying = true;
        (timeWait, isCompleteTextEff) = (MinReadingSeconds, false);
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

    /// <summary>Hides a talk until the signal that it waits for has been sent.</summary>
    public void UpdateNPCTalk()
    {
        if (!isWaitSinalNPC)
            return;
        // The signal comes from the exit button of the quest screen, which may have been
        // clicked too early to close the screen.
        bool canShow = stepNPCCanShow.Contains(curIdNPCTalk) && Game.subMapState != SubMapState.MAP_STATE_QUEST;
        if (!canShow)
        {
            HideTalk();
        }
        else if (Guide is { ActiveSelf: false })
        {
            ShowTalk(curNpcStep <= LastOpeningTalk && curTDATA == TUTORIALDATA.FRISTGAME);
            effText.PlayEffText(isForTutorial: true);
        }
    }

    /// <summary>The first click reveals the whole line, the next one continues.</summary>
    [Message]
    public void NPCClick()
    {
        if (timeWait > 0)
        {
            effText.CompleteEff();
            return;
        }
        if (isLoading || (curTDATA == TUTORIALDATA.FRISTGAME && curNpcStep <= LastOpeningTalk && Game.curSceneID == SceneID.Map))
            return;
        EndTalk(Of(curTDATA));
    }

    void EndTalk(TutorialCourse course)
    {
        isWaitSinalNPC = false;
        HideTalk();
        if (course == FirstCourse && course.Step == SecondGunTalk)
            GrantSecondGun();
        course.Advance();
        if (course == FirstCourse)
            Game.deltaDNATrackingManager.OrNull()?.TutorialTrack("n/a", "");
        if (course.IsDone)
            Finish(course);
    }

    [Message]
    public void SkipTutorial()
    {
        Report("SKIP_TUT_POPUP");
        QMessageBox.instance.Show(QMessageType.Question, QUtil.GetString(TextId.Notice), QUtil.GetString(TextId.SkipTutorial), () =>
        {
            Report("SKIP_TUT_YES");
            FirstCourse.End();
            EndTalk(FirstCourse);
            GrantSecondGun();
            QMessageBox.instance.Hide();
        }, () =>
        {
            Report("SKIP_TUT_NO");
            QMessageBox.instance.Hide();
        });

        static void Report(string answer) => Game.deltaDNATrackingManager.OrNull()?.TutorialTrack("n/a", answer);
    }

    /// <summary>Gives the player the gun from the shop lesson and equips it, even if the lesson was skipped.</summary>
    static void GrantSecondGun()
    {
        const int Gun = (int)GunInfos.GUNID.MP5;
        if (Record.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1) == Gun)
            return;
        Record.equipedItems[DataPlayerDefault.Default_SlotEqui2] = Gun;
        if (!Game.CheckHaveGun(Gun))
            Game.Grant(new Reward(RewardKind.Gun, Gun, 1), "skipped tutorial");
        Game.SwitchItemsEquiped();
    }

    /// <summary>For developers: lets the game play itself from here on.</summary>
    [Message]
    public void AutoPlay()
    {
        Game.autoPlay.isAutoProcessMission = Game.autoPlay.isAutoPlayBattle = true;
        autoPlayButton?.SetActive(false);
        Game.autoPlay.CheckNewAction();
    }
}
