using System.Diagnostics;
using System.Globalization;
using Xunit;

namespace Morvane.Game.Tests;

public class KilledSaveTests
{
    const int AtOnce = 4;

    /// <summary>Simulates players whose game is killed repeatedly, while it saves or while they buy.</summary>
    [Theory]
    [InlineData("save", 8, 25)]
    [InlineData("buy", 4, 5)]
    public void A_killed_game_finds_its_newest_complete_save_and_all_purchases(string deed, int players, int kills) =>
        Parallel.For(0, players, new ParallelOptions { MaxDegreeOfParallelism = AtOnce }, player => PlayOne(deed, player, kills));

    static void PlayOne(string deed, int player, int kills)
    {
        string profile = Directory.CreateTempSubdirectory("morvane-").FullName;
        var random = new Random(player);
        int saved = 0;
        for (int kill = 0; kill < kills; kill++)
        {
            using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(SavingGame).Assembly.Location, deed, profile])
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            string found = game.StandardOutput.ReadLine() ?? game.StandardError.ReadToEnd();
            // The save or purchase in progress may have been completed.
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
