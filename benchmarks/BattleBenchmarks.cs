using BenchmarkDotNet.Attributes;
using Morvane.Engine;
using Morvane.Engine.Desktop.Painting;
using QProject;

namespace Morvane.Benchmarks;

/// <summary>
/// The game's own battle at the hospital with twenty zombies on the field and the battle screen over it; the functions of OpenGL
/// are empty ones. A frame may take 5 ms.
/// </summary>
[MemoryDiagnoser]
public class BattleBenchmarks
{
    const int Zombies = 20, Walker = 1000;

    /// <summary>Frames until somebody has come in by every entrance.</summary>
    const int Gathering = 1800;

    ScenePainter scene = null!;
    WidgetPainter widgets = null!;

    [GlobalSetup]
    public void Begin()
    {
        Gl.LoadEmpty();
        Graphics.Quality = Quality.Low;
        Device.Folder = Directory.CreateTempSubdirectory("morvane-").FullName;
        GameStart.Open(new GameOptions { Mission = 1 });
        while (!QSystem.IsInstanceValid() || !CutSceneManager.isPlayingCutScene)
            GameLoop.Frame(1 / 60f);
        CutSceneManager.instance.CutSceneDone();
        var battle = Gameplay.instance;
        battle.StopAllRoutines();
        battle.InitBattleData();
        battle.TakeWaves([.. Enumerable.Range(0, Zombies / 2).Select(Row)], 1);
        battle.StartInitBattle();
        battle.ShowGuiCooldown();
        scene = new ScenePainter();
        widgets = new WidgetPainter(scene);
        for (int i = 0; i < Gathering; i++)
            Frame();
        if (battle.currZombieActive < Zombies)
            throw new InvalidOperationException($"Only {battle.currZombieActive} zombies came");
    }

    static ConfigMissionRecord Row(int entrance) => new()
    {
        Mission = 1, Wave = 1, Number = 2, Position = (byte)entrance, Speed = 1.2f, maxZombies = Zombies, IDZombie = Walker, strAction = "", highlightColor = "",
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
