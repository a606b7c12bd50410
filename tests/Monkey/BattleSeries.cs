using System.Diagnostics;
using Morvane.Engine;
using QProject;

namespace Morvane.Monkey;

/// <summary>
/// Plays battles of all modes in turn in one process. Prints one line for each, with the memory in use after it.
/// </summary>
static class BattleSeries
{
    /// <summary>Worn in every second round, because frozen zombies die in a different way.</summary>
    const int FreezingGlove = 2;

    /// <summary>Each mode, and its number of battles.</summary>
    static readonly (MissionType Mode, int Count)[] modes =
    [
        (MissionType.Normal, 200), (MissionType.Sniper, 10), (MissionType.Trial, 42), (MissionType.Challenge, 45), (MissionType.Normal, 200),
        (MissionType.Endless, 1), (MissionType.Frankenstein, 1), (MissionType.CrossbowEventTrialTarget, 3), (MissionType.CrossbowEventTrialZombie, 4),
        (MissionType.CrossbowEventTrialBullseye, 3), (MissionType.AR, 1),
    ];

    /// <param name="firstNumber">Number of the battle to start with.</param>
    /// <returns>0 if no error was logged.</returns>
    public static int Run(int count, int firstNumber)
    {
        string profile = Directory.CreateTempSubdirectory("battles").FullName;
        int number = firstNumber, errors = 0;
        var startTimestamp = Stopwatch.GetTimestamp();
        GameDriver driver = null!;
        Console.WriteLine("number\tkind\tbattle\twon\tgame seconds\tseconds\tmemory kB\tobjects\terrors");
        float startTime = 0;
        Dictionary<string, int> objectsAfterFirstRound = [];

        void StartBattle()
        {
            var (mode, battles) = modes[number % modes.Length];
            // Each round through the modes plays battles that are seven numbers further on.
            (driver.mode, FastPlay.missionID) = (mode, 1 + number * 7 / modes.Length % battles);
            (startTime, startTimestamp) = (Clock.RealTime, Stopwatch.GetTimestamp());
        }

        bool StartNext()
        {
            Console.WriteLine(string.Join('\t', number, driver.mode, FastPlay.missionID, Game.IsWin ? 1 : 0, $"{Clock.RealTime - startTime:F0}",
                $"{Stopwatch.GetElapsedTime(startTimestamp).TotalSeconds:F1}", GC.GetTotalMemory(true) >> 10,
                SceneObject.FindAll<Transform>(true).Count, Log.Errors.Count));
            errors = Log.Errors.Count;
            if (number == firstNumber + modes.Length)
                objectsAfterFirstRound = CountObjects();
            if (++number == firstNumber + count)
            {
                foreach (var (name, objects) in CountObjects()
                    .OrderByDescending(pair => pair.Value - objectsAfterFirstRound.GetValueOrDefault(pair.Key)).Take(10))
                    Console.WriteLine($"objects named {name}: {objects}, {objectsAfterFirstRound.GetValueOrDefault(name)} after the first round");
                return false;
            }
            Record.curHandSkin = number / modes.Length % 2 == 0 ? 0 : FreezingGlove;
            StartBattle();
            return true;
        }

        try
        {
            new HeadlessHost(new HostOptions { Seed = firstNumber + 1, Profile = profile, FrameSeconds = 1 / 30f }).Run(() =>
            {
                GameStart.Open(new GameOptions { Auto = true, Mission = 1, Events = "boss" });
                driver = SceneObject.FindFirst<GameDriver>()!;
                driver.SelectNextBattle = StartNext;
                driver.SceneObject.AddComponent<StuckBattleMonitor>();
                StartBattle();
            });
        }
        finally
        {
            Directory.Delete(profile, recursive: true);
        }
        return errors == 0 && StuckBattleMonitor.Count == 0 && number == firstNumber + count ? 0 : 1;
    }

    static Dictionary<string, int> CountObjects() =>
        SceneObject.FindAll<Transform>(true)
            .GroupBy(static transform => $"{transform.SceneObject}")
            .ToDictionary(static group => group.Key, static group => group.Count());
}
