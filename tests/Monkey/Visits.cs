using Morvane.Engine;
using QProject;

namespace Morvane.Monkey;

/// <summary>
/// Lets the monkey play several sessions on the same profile, moments or days apart. Some of them end
/// with a crash. Then another player starts.
/// </summary>
sealed class Visits(Story story, int seed, string[] habits)
{
    const int OfOnePlayer = 8;

    readonly Random chance = new(seed);
    readonly Dictionary<string, Deed> deeds = [];

    /// <summary>Returns whether nothing went wrong.</summary>
    public bool Play(float seconds)
    {
        string profile = "";
        var date = new DateTime(2026, 1, 1, 12, 0, 0);
        float played = 0;
        for (int visit = 0; played < seconds; visit++)
        {
            bool isNew = visit % OfOnePlayer == 0;
            if (isNew)
            {
                Forget(profile);
                profile = Directory.CreateTempSubdirectory("monkey").FullName;
                story.Money.Forget();
            }
            var monkey = new Monkey(new HostOptions
            {
                Step = Choose(1 / 60f, 1 / 30f, 1 / 30f, 1 / 20f),
                Seed = chance.Next(),
                Profile = profile,
                Date = date,
                Trace = true,
                Window = Choose((1280, 720), (1280, 720), (1920, 1080), (1024, 768), (2560, 1080)),
            }, story, deeds, chance.Next(60, 900)) { MakesRich = isNew && habits.Contains("rich"), LikesTrial = habits.Contains("trial") };
            Visit(monkey, visit);
            played += monkey.Seconds;
            date += TimeSpan.FromSeconds(monkey.Seconds) + Choose(TimeSpan.FromSeconds(5), TimeSpan.FromHours(1), TimeSpan.FromDays(1), TimeSpan.FromDays(4));
        }
        Forget(profile);
        foreach (var (place, deed) in deeds.Where(static pair => pair.Value is { Clicks: >= 4, Effects: 0 }))
            story.Say($"nothing follows {deed.Clicks} clicks on {place}");
        story.Say($"{played / 60:F0} minutes, {deeds.Values.Sum(static deed => deed.Clicks)} clicks on {deeds.Count} things");
        return story.Conclude();
    }

    void Visit(Monkey monkey, int number)
    {
        story.WriteLine($"0 visit number={number} profile={monkey.Options.Profile} date={monkey.Options.Date:s} step={monkey.Options.Step:F3} size={monkey.Options.Size}");
        var stops = new Timer(_ => { story.Fault("a frame takes more than two minutes"); story.Flush(); Environment.Exit(3); });
        try
        {
            monkey.Alive = () => stops.Change(TimeSpan.FromMinutes(2), Timeout.InfiniteTimeSpan);
            monkey.Run(() => GameStart.Open(new GameOptions
            {
                Developer = habits.Contains("developer"),
                Events = habits.FirstOrDefault(static habit => habit is not ("rich" or "developer")),
            }));
            if (monkey.IsTaught)
                story.Money.Forget();
        }
        catch (BreakOff)
        {
            story.Money.Forget();
        }
        catch (Exception error)
        {
            story.Fault($"the game ended: {error}");
            story.Money.Forget();
        }
        finally
        {
            stops.Dispose();
        }
    }

    static void Forget(string profile)
    {
        if (profile != "")
            Directory.Delete(profile, recursive: true);
    }

    T Choose<T>(params T[] from) => from[chance.Next(from.Length)];
}
