using Morvane.Engine;
using QProject;

namespace Morvane.Game.Tests;

/// <summary>A started game with its own empty profile, just before the world map opens.</summary>
public abstract class GameRun : Fresh, IDisposable
{
    readonly string profile = Directory.CreateTempSubdirectory("morvane-").FullName;

    protected QSystem Game { get; private set; } = null!;

    protected UserData Record => Game.userData;

    protected GameRun() => Start();

    /// <summary>Ends the run as a crash does, and restarts the game from its save. Returns 1 if the save was loaded.</summary>
    protected int Start()
    {
        StartAnew();
        Device.Folder = profile;
        var centre = new SceneObject("System");
        Game = centre.AddComponent<QSystem>();
        Game.trackingManager = centre.AddComponent<TrackingManager>();
        Game.questManager = centre.AddComponent<QuestManager>();
        Game.dailyQuestManager = centre.AddComponent<DailyQuestManager>();
        Game.deltaDNAABTestManager = centre.AddComponent<DeltaDNAABTestMng>();
        Game.gameCurState = GameState.GAME_STATE_SPLASH;
        Game.InitDataPlayerDefault();
        int loaded = Game.LoadGameLocal();
        Game.isDataLoadOK = loaded == 1;
        Game.gameCurState = GameState.GAME_STATE_MAP;
        return loaded;
    }

    protected string SaveFile => Path.Combine(profile, "preferences");

    public void Dispose()
    {
        Preferences.Release();
        Directory.Delete(profile, recursive: true);
        GC.SuppressFinalize(this);
    }
}
