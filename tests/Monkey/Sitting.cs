using Morvane.Engine;
using QProject;

namespace Morvane.Monkey;

/// <summary>
/// Starts the game, runs the steps of a plan as soon as the map is free, and then waits until nothing more happens.
/// </summary>
sealed class Sitting : Component
{
    /// <summary>Frames without any activity after which the run ends, and frames after which it counts as stuck.</summary>
    const int Calm = 150, Longest = 40_000;

    const string NewRank = "3UnlockItemUI(Clone)/Go/All/Continue";

    [Runtime] public Queue<Func<bool>> plan = new();

    /// <summary>Called every frame with the number of frames since the plan started.</summary>
    [Runtime] public Action<int>? EachFrame;

    /// <summary>The player's belongings at the end; null if the game ended before.</summary>
    [Runtime] public Belongings? Had { get; private set; }

    /// <summary>Frames since the plan started.</summary>
    [Runtime] public int Frames { get; private set; }

    bool hasBegun, hasOpenedQuests;
    int calm;

    /// <summary>Plays on a profile until the plan is done and nothing more happens.</summary>
    public static Sitting On(string profile, int seed, string? events, Queue<Func<bool>> plan, Action<int>? eachFrame = null, Action? eachWrite = null)
    {
        Sitting sitting = null!;
        new HeadlessHost(new HostOptions { Step = 1 / 30f, Seed = seed, Profile = profile }).Run(() =>
        {
            GameStart.Open(new GameOptions { Events = events });
            sitting = new SceneObject("Sitting") { KeepAcrossScenes = true }.AddComponent<Sitting>();
            (sitting.plan, sitting.EachFrame, Preferences.Written) = (plan, eachFrame, eachWrite);
        });
        return sitting;
    }

    protected internal override void OnFrame()
    {
        if (SceneObject.FindFirst<QSystem>() is not { } game)
            return;
        game.isShowFirstPlay = false;
        PopupController.Instance?.Enabled = false;
        Tables.configLuckyMissionGift.records.Clear();      // random gifts would differ between two games
        if (game.playing_video)
            SceneObject.FindFirst<IntroSequence>()?.End();
        if (game.gameNextState == game.gameCurState && game.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME)
            game.EnterMap();
        game.isMaxRank |= game.gameCurState > GameState.GAME_STATE_MAP;      // quests do not count in battles, because two games fight differently
        if (hasBegun)
        {
            Frames++;
            EachFrame?.Invoke(Frames);
        }
        if (Frames == Longest)
        {
            Console.WriteLine($"no end: {Standstill.Describe(game)}");
            Host.Current!.Quit();
        }
        PressOn(game);
        if (game.gameCurState != GameState.GAME_STATE_MAP || game.gameNextState != game.gameCurState || !LoadingManager.instance.IsFinished()
            || Clock.Frame <= ControlMap2D.countFrameClick)
            return;
        hasBegun = true;
        if (plan.TryPeek(out var step))
        {
            if (step())
                plan.Dequeue();
        }
        else
            CalmDown();
    }

    /// <summary>Clicks through everything between a battle and the map.</summary>
    static void PressOn(QSystem game)
    {
        var loading = LoadingManager.instance;
        loading.isReviewZombies = false;
        if (loading.touchToPlay.OrNull() is { ActiveInHierarchy: true })
            loading.OnTouchToPlay();
        if (game.gameCurState != GameState.GAME_STATE_ACTION_PHRASE)
            return;
        if (CutSceneManager.isPlayingCutScene)
            CutSceneManager.instance.CutSceneDone();
        if (game.isGameEnded)
            Screens.uiResultControl.OrNull()?.controlResult.OrNull()?.Close();
    }

    void CalmDown()
    {
        if (QMessageBox.instance.isMessageBoxShowing)
            QMessageBox.instance.Hide();
        if (SceneObject.Find(NewRank) is { } newRank)
            Touching.Click(newRank);
        if (SceneObject.FindFirst<OpenBoxScreen>() is { goContent.ActiveInHierarchy: true } crate)
        {
            if (crate.btnClaim.GetComponent<Button>() is { Enabled: true })
                crate.OnBtnClaim();
            calm = 0;
            return;
        }
        if (!hasOpenedQuests)
        {
            hasOpenedQuests = true;
            Screens.guiQuest.ShowQuest();
        }
        calm = Screens.guiQuest.RunningEffect ? 0 : calm + 1;
        if (calm < Calm)
            return;
        Had = new Belongings(Game);
        Host.Current!.Quit();
    }
}
