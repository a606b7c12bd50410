using Morvane.Engine;
using QProject;

namespace Morvane.Game.Tests;

/// <summary>The game itself, without a window, played by its own buttons.</summary>
public abstract class PlayedGame
{
    // Here "Game" is also a namespace: the short names that the game's own files know are told again.
    protected static QSystem Game => QSystem.instance;

    protected static UserData Record => QSystem.instance.userData;

    protected static ConfigManager Tables => ConfigManager.instance;

    protected static GuiManager Screens => GuiManager.instance;

    /// <summary>Presses what a player would press, and writes down the phases.</summary>
    sealed class Player : Component
    {
        public static Action<int>? EachFrame;
        public static Exception? Failure;
        public static bool IsNew;

        /// <summary>The player outlives a game that starts anew.</summary>
        protected internal override void OnLateFrame() => SceneObject.KeepAcrossScenes = true;

        protected internal override void OnFrame()
        {
            if (!QSystem.IsInstanceValid() && SceneObject.FindFirst<QSystem>() == null)
                return;
            if (!IsNew)
                LookExperienced(QSystem.instance);
            if (QSystem.instance.playing_video)
                SceneObject.FindFirst<IntroSequence>()!.End();
            var phase = QSystem.instance.gameCurState;
            if (PhasesSeen.Count == 0 || PhasesSeen[^1] != phase)
                PhasesSeen.Add(phase);
            try
            {
                EachFrame?.Invoke(Clock.Frame);
            }
            catch (Exception error)
            {
                Failure = error;
                Host.Current!.Quit();
            }
        }
    }

    /// <summary>Who has been here today already is neither taught nor given a gift.</summary>
    static void LookExperienced(QSystem game)
    {
        game.isShowFirstPlay = false;
        game.dayFirstGetGift = game.countLastDayGift = QUtil.GetNumberOfDayFromMilestoneFMaster(Clock.LocalNow);
    }

    /// <summary>What one step does has happened when the next one comes.</summary>
    const int FramesAStep = 3;

    /// <summary>The phases that the last game went through.</summary>
    protected static List<GameState> PhasesSeen { get; } = [];

    /// <param name="folder">Where it saves; without one it starts with an empty profile.</param>
    /// <param name="options">What it opens; without them its own beginning.</param>
    /// <param name="isNew">Whether the player is taught, and given what each day brings.</param>
    protected static void Play(int frames, Action<int> eachFrame, string? folder = null, GameOptions? options = null, bool isNew = false)
    {
        PhasesSeen.Clear();
        (Player.EachFrame, Player.Failure, Player.IsNew) = (eachFrame, null, isNew);
        string profile = folder ?? Directory.CreateTempSubdirectory("morvane").FullName;
        new HeadlessHost(new HostOptions { Frames = frames, Step = 0.02f, Seed = 1, Profile = profile }).Run(() =>
        {
            new SceneObject("Player") { KeepAcrossScenes = true }.AddComponent<Player>();
            GameStart.Open(options ?? new GameOptions());
        });
        if (folder == null)
            Directory.Delete(profile, true);
        if (Player.Failure != null)
            throw new InvalidOperationException("A step failed.", Player.Failure);
    }

    /// <summary>
    /// Plays from the map on. Each step is done once it can be: it answers false as long as it has to wait. Fails when the steps
    /// are not all done in the given time.
    /// </summary>
    protected static void PlayOnMap(int frames, params Func<bool>[] steps)
    {
        int done = PlayOnMap(frames, null, steps);
        Xunit.Assert.True(done == steps.Length, $"the game stopped at step {done + 1} of {steps.Length}");
    }

    /// <summary>The same with a profile that stays. Answers how many steps were done before the game ended.</summary>
    protected static int PlayOnMap(int frames, string? folder, params Func<bool>[] steps) => PlayOnMap(frames, folder, null, steps);

    protected static int PlayOnMap(int frames, string? folder, GameOptions? options, params Func<bool>[] steps)
    {
        int next = 0;
        Play(frames, frame =>
        {
            if (frame % FramesAStep != 0)
                return;
            if (QSystem.instance.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME)
            {
                Preferences.SetInt("GDPRCounter", 0);
                QSystem.instance.SuperMenuPlay();
            }
            else if (next < steps.Length && (next > 0 || IsMapReady) && steps[next]())
            {
                next++;
            }
            if (next == steps.Length)
                Host.Current!.Quit();
        }, folder, options);
        return next;
    }

    /// <summary>A step that need not wait.</summary>
    protected static bool Do(Action step)
    {
        step();
        return true;
    }

    protected static bool IsMapReady => QSystem.instance.gameCurState == GameState.GAME_STATE_MAP
        && LoadingManager.instance.IsFinished() && Clock.Frame > ControlMap2D.countFrameClick;

    /// <summary>Touches what holds a battle back until the player is ready.</summary>
    protected static bool BeginBattle() => Click("Loading/TouchToPlay") || Click("NewZombies(Clone)/Ground");

    /// <summary>Answers whether there is such a thing to click.</summary>
    protected static bool Click(string path)
    {
        if (SceneObject.Find(path) is not { } button)
            return false;
        Touching.Click(button);
        return true;
    }
}
