using Xunit;

namespace Morvane.Play.Tests;

[Collection(OnScreen.Name)]
public sealed class WindowTests(VirtualScreen screen)
{
    [Fact]
    public async Task The_game_opens_draws_and_ends()
    {
        string picture = Run.Shot("start"), profile = Directory.CreateTempSubdirectory("morvane").FullName;
        var run = await Run.Of(screen, "Morvane", "--frames", "120", "--step", "0.0166667", "--seed", "1", "--shot", picture,
            "--profile", profile);
        Directory.Delete(profile, recursive: true);
        Assert.True(run.ExitCode == 0, run.Errors);
        Assert.DoesNotContain("error:", run.Errors);
        Assert.True(File.Exists(picture));
    }

    [Fact]
    public async Task An_unknown_argument_is_named()
    {
        var run = await Run.Of(screen, "Morvane", "--mision", "3");
        Assert.Equal((2, "Unknown argument --mision. The README lists all arguments."), (run.ExitCode, run.Errors.Trim()));
    }
}
