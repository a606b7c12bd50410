using System.Diagnostics;
using System.Runtime;
using BenchmarkDotNet.Attributes;
using Morvane.Engine;
using Morvane.Engine.Desktop.Painting;
using Morvane.Monkey;
using QProject;

namespace Morvane.Benchmarks;

/// <summary>
/// Measures the CPU time per frame of each screen over the map or over a battle. The OpenGL functions are stubs. The log
/// shows how long it took to open the screen for the first and for the second time, and the slowest frame while it filled.
/// On the full map an event is running, and an advanced player finds offers and quests to claim.
/// </summary>
[MemoryDiagnoser]
public class ScreenBenchmarks
{
    const int SettleFrames = 100, FillFrames = 600;

    /// <summary>Images are read in the background, while the game runs much faster here than for a player.</summary>
    const int SecondsOnLoadingScreen = 2;

    static readonly Dictionary<string, Func<GuiManager, GuiController?>> OverBattle = new()
    {
        ["Pause"] = static screens => screens.pauseGameUIController,
        ["Revive"] = static screens => screens.reviveUIController,
        ["Result"] = static screens => screens.uiResultControl,
    };

    ScenePainter scene = null!;
    WidgetPainter widgets = null!;

    [Params("Map", "FullMap", "Mission", "Endless", "Sniper", "Equipment", "Shop", "Store", "Quests", "DailyQuests", "Achievements", "Challenges", "Gifts",
        "EventCrates", "Friends", "Options", "Pause", "Revive", "Result")]
    public string Screen { get; set; } = "";

    bool IsFullMap => Screen == "FullMap";

    [GlobalSetup]
    public void Open()
    {
        bool isInBattle = OverBattle.TryGetValue(Screen, out var screen);
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        new HeadlessHost(new HostOptions { Frames = 1, Seed = 1, Profile = profile }).Run(() =>
        {
            Gl.LoadEmpty();
            scene = new ScenePainter();
            widgets = new WidgetPainter(scene);
            GameStart.Open(isInBattle ? new GameOptions { Mission = 1 }
                : new GameOptions { Screen = "Map", Events = IsFullMap || Screen.StartsWith("Event") ? "crates" : null });
        });
        WaitFor(GameState.GAME_STATE_CHECK_SAVEGAME);
        if (IsFullMap)
            AdvancedPlayer.Create(QSystem.instance);
        WaitFor(isInBattle ? GameState.GAME_STATE_ACTION_PHRASE : GameState.GAME_STATE_MAP);
        Settle();
        Thread.Sleep(SecondsOnLoadingScreen * 1000);
        if (isInBattle)
            CutSceneManager.instance.CutSceneDone();
        if (IsFullMap)
            FinishQuests();
        Settle();
        if (Screen is "Map" or "FullMap")
            return;
        Open("first", screen);
        if (isInBattle)
            return;
        while (BackHWMine.lastBackActive is { } exit)
        {
            PointerEvents.Click(exit);
            Settle();
        }
        Open("second", screen);
    }

    void Open(string time, Func<GuiManager, GuiController?>? screen)
    {
        var start = (Processor: Environment.CpuUsage.TotalTime, Clock: Stopwatch.GetTimestamp(), Compiling: JitInfo.GetCompilationTime(true));
        if (screen != null)
            GuiManager.instance.Show(screen(GuiManager.instance)!);
        else
            GameDriver.Open(Screen);
        Frame();
        Console.WriteLine($"// {Screen} opened for the {time} time in {Stopwatch.GetElapsedTime(start.Clock).TotalMilliseconds:F0} ms, "
            + $"{(JitInfo.GetCompilationTime(true) - start.Compiling).TotalMilliseconds:F0} of them compiling; "
            + $"{(Environment.CpuUsage.TotalTime - start.Processor).TotalMilliseconds:F0} ms of processor time on all threads; "
            + $"slowest frame after that: {MeasureSlowestFrame():F0} ms");
    }

    static void WaitFor(GameState state)
    {
        while (!QSystem.IsInstanceValid() || QSystem.instance.gameCurState != state)
            GameLoop.Frame(1 / 20f);
    }

    static void FinishQuests()
    {
        var game = QSystem.instance;
        foreach (var quest in game.userData.dailyQuestData.ToArray())
            game.dailyQuestManager!.Counter(quest.questType, quest.counterObjective);
        foreach (var quest in game.userData.eventQuestData.ToArray())
            game.eventQuestManager!.Counter(quest.questType, quest.counterObjective, quest.objectId);
    }

    /// <summary>Runs until the screen has shown everything that appears gradually.</summary>
    /// <returns>Milliseconds of the slowest frame.</returns>
    double MeasureSlowestFrame()
    {
        double slowest = 0;
        for (int frame = 0; frame < FillFrames; frame++)
        {
            long startTime = Stopwatch.GetTimestamp();
            Frame();
            slowest = Math.Max(slowest, Stopwatch.GetElapsedTime(startTime).TotalMilliseconds);
        }
        return slowest;
    }

    void Settle()
    {
        for (int frame = 0; frame < SettleFrames; frame++)
            Frame();
    }

    [Benchmark]
    public void Frame()
    {
        GameLoop.Frame(1 / 60f);
        scene.Draw(1920, 1080);
        widgets.Draw(1920, 1080);
    }
}
