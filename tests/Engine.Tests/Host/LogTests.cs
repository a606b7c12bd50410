using Xunit;

namespace Morvane.Engine.Tests.Host;

public class LogTests : EngineTest
{
    [Fact]
    public void Logging_to_a_full_disk_does_no_harm()
    {
        if (!OperatingSystem.IsLinux())
            return;                                 // only Linux has /dev/full
        Log.WriteTo("/dev/full");
        Log.Error("The first line");
        Log.Error("The second line");
        Assert.Equal(["The first line", "The second line"], Log.Errors);
    }

    /// <summary>After a crash, players restart the game before they look for the reason.</summary>
    [Fact]
    public void An_error_log_survives_later_starts()
    {
        string folder = Directory.CreateTempSubdirectory("morvane").FullName, file = Path.Combine(folder, "log.txt");
        File.WriteAllText(file, "error: the game ends");
        for (int start = 0; start < 2; start++)
        {
            PerRun.StartNew();
            Log.WriteTo(file);
        }
        Assert.Equal("error: the game ends", File.ReadAllText(Path.Combine(folder, "log.previous.txt")));
    }
}
