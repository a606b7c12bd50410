using Xunit;

namespace Morvane.Engine.Tests.Host;

public class LogTests : Fresh
{
    [Fact]
    public void A_full_disk_takes_no_line_and_harms_nobody()
    {
        if (!OperatingSystem.IsLinux())
            return;                                 // no other system has a file that is always full
        Log.WriteTo("/dev/full");
        Log.Error("The first line");
        Log.Error("The second line");
        Assert.Equal(["The first line", "The second line"], Log.Errors);
    }
}
