using Morvane.Engine;
using QProject;

namespace Morvane.Game.Tests;

/// <summary>A started game with its own empty profile, just before the world map opens.</summary>
public abstract class GameTest : IsolatedTest, IDisposable
{
    readonly string profile = Directory.CreateTempSubdirectory("morvane-").FullName;

    protected QSystem Game { get; private set; } = null!;

    protected UserData Record => Game.userData;

    protected GameTest() => RestartGame();

    /// <summary>Ends the run as a crash does, and restarts the game from its save. Returns 1 if the save was loaded.</summary>
    protected int RestartGame()
    {
        ResetState();
        Device.Folder = profile;
        var system = new SceneObject("System");
        Game = system.AddComponent<QSystem>();
        Game.trackingManager = system.AddComponent<TrackingManager>();
        Game.questManager = system.AddComponent<QuestManager>();
        Game.dailyQuestManager = system.AddComponent<DailyQuestManager>();
        Game.deltaDNAABTestManager = system.AddComponent<DeltaDNAABTestMng>();
        Game.gameCurState = GameState.GAME_STATE_SPLASH;
        Game.InitDataPlayerDefault();
        int loadResult = Game.LoadGameLocal();
        Game.isDataLoadOK = loadResult == 1;
        Game.gameCurState = GameState.GAME_STATE_MAP;
        return loadResult;
    }

    protected string SaveFile => Path.Combine(profile, "preferences");

    public void Dispose()
    {
        Preferences.Release();
        Directory.Delete(profile, recursive: true);
        GC.SuppressFinalize(this);
    }
}
