using System.Text.RegularExpressions;
using Xunit;

namespace Morvane.Play.Tests;

[Collection(ScreenCollection.Name)]
public sealed class WindowTests(VirtualScreen screen)
{
    [Fact]
    public async Task The_game_opens_draws_and_ends()
    {
        string screenshot = ProgramRun.GetScreenshotPath("start"), profile = Directory.CreateTempSubdirectory("morvane").FullName;
        var run = await ProgramRun.Execute(screen, "Morvane", "--frames", "120", "--step", "0.0166667", "--seed", "1", "--shot", screenshot,
            "--profile", profile);
        Directory.Delete(profile, recursive: true);
        Assert.True(run.ExitCode == 0, run.Errors);
        Assert.DoesNotContain("error:", run.Errors);
        Assert.True(File.Exists(screenshot));
    }

    [Fact]
    public async Task An_unknown_argument_is_named()
    {
        var run = await ProgramRun.Execute(screen, "Morvane", "--mision", "3");
        Assert.Equal((2, "Unknown argument --mision. --help lists all arguments."), (run.ExitCode, run.Errors.Trim()));
    }

    [Fact]
    public async Task The_help_lists_the_arguments_of_the_README()
    {
        var run = await ProgramRun.Execute(screen, "Morvane", "--help");
        var table = File.ReadLines(Path.Combine(ProgramRun.Root, "README.md")).Where(line => line.StartsWith("| `--", StringComparison.Ordinal));
        Assert.Equal((0, ""), (run.ExitCode, run.Errors));
        Assert.Equal(OptionsIn(string.Concat(table)), OptionsIn(run.Output));
    }

    static string[] OptionsIn(string text) => [.. Regex.Matches(text, "--[a-z-]+").Select(option => option.Value).Distinct().Order()];
}
