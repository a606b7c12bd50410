using Xunit;

namespace Morvane.Engine.Tests.Host;

/// <summary>Tests the command-line parser.</summary>
public class ArgumentsTests
{
    [Fact]
    public void The_last_of_repeated_arguments_wins()
    {
        var arguments = new Arguments(["--auto", "--profile", "theirs", "--frames", "3", "--auto", "--profile", "mine"]);
        Assert.Equal((true, "mine", 3), (arguments.ReadSwitch("auto"), arguments.ReadText("profile"), arguments.ReadNumber<int>("frames")));
        arguments.ThrowIfUnused();
    }

    /// <summary>With these values, the run would never end.</summary>
    [Theory]
    [InlineData("frames", "-3")]
    [InlineData("step", "-0.02")]
    [InlineData("step", "NaN")]
    public void Invalid_run_lengths_are_rejected(string name, string value) =>
        Assert.Throws<ArgumentException>(() => HostOptions.Parse(new Arguments([$"--{name}", value])));
}
