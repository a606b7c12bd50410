using BenchmarkDotNet.Attributes;
using Morvane.Engine;
using Morvane.Engine.Desktop.Painting;
using QProject;

namespace Morvane.Benchmarks;

/// <summary>
/// Measures a real battle at the hospital with a normal and with a large crowd, including the battle screen. The OpenGL
/// functions are stubs. A frame with twenty zombies may take 5 ms.
/// </summary>
[MemoryDiagnoser]
public class BattleBenchmarks
{
    const int Entrances = 10, ZombieId = 1000;

    /// <summary>Frames until every entrance has been used by a zombie.</summary>
    const int WarmupFrames = 6000;

    ScenePainter scene = null!;
    WidgetPainter widgets = null!;

    [Params(20, 60)]
    public int Zombies { get; set; }

    [GlobalSetup]
    public void StartBattle()
    {
        Gl.LoadEmpty();
        string profile = Directory.CreateTempSubdirectory("morvane-").FullName;
        new HeadlessHost(new HostOptions { Frames = 1, Seed = 1, Profile = profile }).Run(static () => GameStart.Open(new GameOptions { Mission = 1 }));
        Graphics.Quality = Quality.Low;
        while (!QSystem.IsInstanceValid() || !CutSceneManager.isPlayingCutScene)
            GameLoop.Frame(1 / 60f);
        CutSceneManager.instance.CutSceneDone();
        var battle = Gameplay.instance;
        battle.StopAllRoutines();
        battle.InitBattleData();
        battle.SetWaves([.. Enumerable.Range(0, Entrances).Select(CreateWaveRow)], 1);
        battle.gamePlayWaves[0].maxZombies = Zombies;       // the game's own limit is twenty
        battle.StartInitBattle();
        battle.ShowGuiCooldown();
        scene = new ScenePainter();
        widgets = new WidgetPainter(scene);
        for (int i = 0; i < WarmupFrames; i++)
            Frame();
        if (battle.currZombieActive < Zombies)
            throw new InvalidOperationException($"Only {battle.currZombieActive} zombies have spawned");
    }

    ConfigMissionRecord CreateWaveRow(int entrance) => new()
    {
        Mission = 1, Wave = 1, Number = (byte)(Zombies / Entrances), Position = (byte)entrance,
        Speed = 1.2f, IDZombie = ZombieId, strAction = "", highlightColor = "",
    };

    [Benchmark]
    public void Frame()
    {
        QSystem.instance.player!.curHP = 1_000_000;
        GameLoop.Frame(1 / 60f);
        scene.Draw(1280, 720);
        widgets.Draw(1280, 720);
    }
}
