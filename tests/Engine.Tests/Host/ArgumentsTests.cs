using Xunit;

namespace Morvane.Engine.Tests.Host;

/// <summary>Words of the command line.</summary>
public class ArgumentsTests
{
    [Fact]
    public void Of_several_the_last_one_holds()
    {
        var arguments = new Arguments(["--auto", "--profile", "theirs", "--frames", "3", "--auto", "--profile", "mine"]);
        Assert.Equal((true, "mine", 3), (arguments.TakeSwitch("auto"), arguments.TakeText("profile"), arguments.TakeNumber<int>("frames")));
        arguments.ThrowIfAnyLeft();
    }
}
