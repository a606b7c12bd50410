using System.Diagnostics;
using System.Globalization;
using Xunit;

namespace Morvane.Game.Tests;

public class KilledSaveTests
{
    const int Chains = 8, KillsOfEach = 25;

    /// <summary>Eight players whose game is killed twenty-five times each while it saves.</summary>
    [Fact]
    public void A_killed_game_finds_its_newest_whole_save() =>
        Parallel.For(0, Chains, new ParallelOptions { MaxDegreeOfParallelism = Chains / 2 }, PlayOne);

    static void PlayOne(int chain)
    {
        string profile = Directory.CreateTempSubdirectory("morvane-").FullName;
        var random = new Random(chain);
        int saved = 0;
        for (int kill = 0; kill < KillsOfEach; kill++)
        {
            using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(SavingGame).Assembly.Location, "save", profile])
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            string found = game.StandardOutput.ReadLine() ?? game.StandardError.ReadToEnd();
            // The save that was under way may have come through.
            Assert.Contains(found, new[] { Text(saved), Text(saved + 1) });
            saved = Number(game.StandardOutput.ReadLine()!);
            Thread.Sleep(TimeSpan.FromMicroseconds(random.Next(20_000)));
            game.Kill();
            while (game.StandardOutput.ReadLine() is { } line)
                saved = Number(line);
        }
        Directory.Delete(profile, recursive: true);
    }

    static int Number(string line) => int.Parse(line, CultureInfo.InvariantCulture);

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
