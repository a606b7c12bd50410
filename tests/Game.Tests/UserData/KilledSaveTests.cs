using System.Diagnostics;
using System.Globalization;
using Xunit;

namespace Morvane.Game.Tests;

public class KilledSaveTests
{
    const int MaxProcesses = 4;

    /// <summary>Simulates players whose game is killed repeatedly, while it saves or while they buy.</summary>
    [Theory]
    [InlineData("save", 8, 25)]
    [InlineData("buy", 4, 5)]
    public void A_killed_game_finds_its_newest_complete_save_and_all_purchases(string mode, int players, int kills) =>
        Parallel.For(0, players, new ParallelOptions { MaxDegreeOfParallelism = MaxProcesses }, player => KillRepeatedly(mode, player, kills));

    static void KillRepeatedly(string mode, int player, int kills)
    {
        string profile = Directory.CreateTempSubdirectory("morvane-").FullName;
        var random = new Random(player);
        int saved = 0;
        for (int kill = 0; kill < kills; kill++)
        {
            using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(SavingGame).Assembly.Location, mode, profile])
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            string loaded = game.StandardOutput.ReadLine() ?? game.StandardError.ReadToEnd();
            // The save or purchase in progress may have been completed.
            Assert.Contains(loaded, new[] { FormatNumber(saved), FormatNumber(saved + 1) });
            saved = ParseNumber(game.StandardOutput.ReadLine()!);
            Thread.Sleep(TimeSpan.FromMicroseconds(random.Next(20_000)));
            game.Kill();
            while (game.StandardOutput.ReadLine() is { } line)
                saved = ParseNumber(line);
        }
        Directory.Delete(profile, recursive: true);
    }

    static int ParseNumber(string line) => int.Parse(line, CultureInfo.InvariantCulture);

    static string FormatNumber(int number) => number.ToString(CultureInfo.InvariantCulture);
}
