using BenchmarkDotNet.Attributes;
using Morvane.Engine;
using QProject;

namespace Morvane.Benchmarks;

/// <summary>
/// Measures what reports about the player cost: the largest of the frequent ones, and a counter that sends no report.
/// </summary>
[MemoryDiagnoser]
public class ReportBenchmarks
{
    TrackingManager tracking = null!;

    [GlobalSetup]
    public void StartGame()
    {
        Device.Folder = Directory.CreateTempSubdirectory("morvane-").FullName;
        var root = new SceneObject("System");
        var game = root.AddComponent<QSystem>();
        game.trackingManager = tracking = root.AddComponent<TrackingManager>();
        game.userData.abTestingManager!.Init(forceOffline: true);
        for (int battle = 1; battle <= 30; battle++)
            game.userData.dicMission[battle] = new MisssionInfo(battle, 2, 0);
    }

    [Benchmark]
    public void EndOfBattle() => tracking.LogEndBattle("MissionCompleted", "player", 12, 2);

    [Benchmark]
    public void UpgradedGun() => tracking.LogFBUpgradeGun("MP5", 4600, 2);

    [Benchmark]
    public void ThrownGrenade() => tracking.GrenadeUsed();
}
