using System.Diagnostics;
using Morvane.Engine;
using QProject;

namespace Morvane.Monkey;

/// <summary>
/// Plays battles of all modes in turn in one process. Prints one line for each, with the memory in use after it.
/// </summary>
static class Battles
{
    /// <summary>Worn in every second round, because frozen zombies die in a different way.</summary>
    const int FreezingGlove = 2;

    /// <summary>Each mode, and its number of battles.</summary>
    static readonly (MissionType Mode, int Count)[] kinds =
    [
        (MissionType.Normal, 200), (MissionType.Sniper, 10), (MissionType.Trial, 42), (MissionType.Challenge, 45), (MissionType.Normal, 200),
        (MissionType.Endless, 1), (MissionType.Frankenstein, 1), (MissionType.CrossbowEventTrialTarget, 3), (MissionType.CrossbowEventTrialZombie, 4),
        (MissionType.CrossbowEventTrialBullseye, 3), (MissionType.AR, 1),
    ];

    /// <param name="first">Number of the battle to start with.</param>
    /// <returns>0 if no error was logged.</returns>
    public static int Fight(int count, int first)
    {
        string profile = Directory.CreateTempSubdirectory("battles").FullName;
        int number = first, errors = 0;
        var begun = Stopwatch.GetTimestamp();
        GameDriver driver = null!;
        Console.WriteLine("number\tkind\tbattle\twon\tgame seconds\tseconds\tmemory kB\tobjects\terrors");
        float entered = 0;
        Dictionary<string, int> early = [];

        void Choose()
        {
            var (mode, battles) = kinds[number % kinds.Length];
            (driver.mode, FastPlay.missionID) = (mode, 1 + number * 7 / kinds.Length % battles);
            (entered, begun) = (Clock.RealTime, Stopwatch.GetTimestamp());
        }

        bool GoOn()
        {
            Console.WriteLine(string.Join('\t', number, driver.mode, FastPlay.missionID, Game.IsWin ? 1 : 0, $"{Clock.RealTime - entered:F0}",
                $"{Stopwatch.GetElapsedTime(begun).TotalSeconds:F1}", GC.GetTotalMemory(true) >> 10, SceneObject.FindAll<Transform>(true).Count, Log.Errors.Count));
            errors = Log.Errors.Count;
            if (number == first + kinds.Length)
                early = CountObjects();
            if (++number == first + count)
            {
                foreach (var (name, objects) in CountObjects().OrderByDescending(pair => pair.Value - early.GetValueOrDefault(pair.Key)).Take(10))
                    Console.WriteLine($"objects named {name}: {objects}, {early.GetValueOrDefault(name)} after the first round");
                return false;
            }
            Record.curHandSkin = number / kinds.Length % 2 == 0 ? 0 : FreezingGlove;
            Choose();
            return true;
        }

        try
        {
            new HeadlessHost(new HostOptions { Seed = first + 1, Profile = profile, Step = 1 / 30f }).Run(() =>
            {
                GameStart.Open(new GameOptions { Auto = true, Mission = 1, Events = "boss" });
                driver = SceneObject.FindFirst<GameDriver>()!;
                driver.ChooseNext = GoOn;
                driver.SceneObject.AddComponent<Standstill>();
                Choose();
            });
        }
        finally
        {
            Directory.Delete(profile, recursive: true);
        }
        return errors == 0 && Standstill.Count == 0 && number == first + count ? 0 : 1;
    }

    static Dictionary<string, int> CountObjects() =>
        SceneObject.FindAll<Transform>(true).GroupBy(static place => $"{place.SceneObject}").ToDictionary(static group => group.Key, static group => group.Count());
}
