using Morvane.Engine;
using QProject;

namespace Morvane.Monkey;

/// <summary>
/// Lets the monkey play several sessions on the same profile, moments or days apart. Some of them end
/// with a crash. Then another player starts.
/// </summary>
sealed class MonkeySessions(RunLog log, int seed, string[] options)
{
    const int SessionsPerPlayer = 8;

    readonly Random random = new(seed);
    readonly Dictionary<string, ClickStatistics> clickStatistics = [];

    /// <summary>Returns whether nothing went wrong.</summary>
    public bool Play(float seconds)
    {
        string profile = "";
        var date = new DateTime(2026, 1, 1, 12, 0, 0);
        float playedSeconds = 0;
        for (int session = 0; playedSeconds < seconds; session++)
        {
            bool isNew = session % SessionsPerPlayer == 0;
            if (isNew)
            {
                DeleteProfile(profile);
                profile = Directory.CreateTempSubdirectory("monkey").FullName;
                log.Balances.Reset();
            }
            var monkey = new Monkey(new HostOptions
            {
                FrameSeconds = PickRandom(1 / 60f, 1 / 30f, 1 / 30f, 1 / 20f),
                Seed = random.Next(),
                Profile = profile,
                StartDate = date,
                Trace = true,
                WindowSize = PickRandom((1280, 720), (1280, 720), (1920, 1080), (1024, 768), (2560, 1080)),
            }, log, clickStatistics, random.Next(60, 900))
            { StartsRich = isNew && options.Contains("rich"), PrefersTrial = options.Contains("trial") };
            PlaySession(monkey, session);
            playedSeconds += monkey.Seconds;
            date += TimeSpan.FromSeconds(monkey.Seconds)
                + PickRandom(TimeSpan.FromSeconds(5), TimeSpan.FromHours(1), TimeSpan.FromDays(1), TimeSpan.FromDays(4));
        }
        DeleteProfile(profile);
        foreach (var (name, statistics) in clickStatistics.Where(static pair => pair.Value is { Clicks: >= 4, Effects: 0 }))
            log.PrintLine($"{statistics.Clicks} clicks on {name} had no effect");
        int clicks = clickStatistics.Values.Sum(static statistics => statistics.Clicks);
        log.PrintLine($"{playedSeconds / 60:F0} minutes, {clicks} clicks on {clickStatistics.Count} objects");
        return log.PrintSummary();
    }

    void PlaySession(Monkey monkey, int number)
    {
        var host = monkey.Options;
        log.WriteLine($"0 visit number={number} profile={host.Profile} date={host.StartDate:s} step={host.FrameSeconds:F3} size={host.Size}");
        var watchdog = new Timer(_ => { log.ReportFault("a frame takes more than two minutes"); log.Flush(); Environment.Exit(3); });
        try
        {
            monkey.OnFrameStart = () => watchdog.Change(TimeSpan.FromMinutes(2), Timeout.InfiniteTimeSpan);
            monkey.Run(() => GameStart.Open(new GameOptions
            {
                Developer = options.Contains("developer"),
                Events = options.FirstOrDefault(static option => option is not ("rich" or "developer")),
            }));
            if (monkey.IsInTutorial)
                log.Balances.Reset();
        }
        catch (SimulatedCrash)
        {
            log.Balances.Reset();
        }
        catch (Exception error)
        {
            log.ReportFault($"the game ended: {error}");
            log.Balances.Reset();
        }
        finally
        {
            watchdog.Dispose();
        }
    }

    static void DeleteProfile(string profile)
    {
        if (profile != "")
            Directory.Delete(profile, recursive: true);
    }

    T PickRandom<T>(params T[] values) => values[random.Next(values.Length)];
}
