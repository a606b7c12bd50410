using Xunit;

namespace Morvane.Engine.Tests;

public class AdaptiveQualityTests : Fresh
{
    readonly AdaptiveQuality watch = new();

    public AdaptiveQualityTests() => Graphics.Suggested = Quality.High;

    Quality After(int rate, params double[] times)
    {
        foreach (double milliseconds in times)
            watch.AddMeasurement(milliseconds, rate);
        return Graphics.Quality;
    }

    [Fact]
    public void A_slow_machine_steps_down_to_the_lowest_quality() =>
        Assert.Equal([Quality.High, Quality.Medium, Quality.Low, Quality.Low],
            [After(60, 33, 33), After(60, 33), After(60, 33, 33, 33), After(60, 33, 33, 33)]);

    [Fact]
    public void Short_slowdowns_and_slow_monitors_do_not_change_the_quality()
    {
        Assert.Equal(Quality.High, After(60, 33, 33, 16.7, 33, 33, 16.7));
        Assert.Equal(Quality.High, After(144, 16.7, 16.7, 16.7));
        Assert.Equal(Quality.High, After(50, 20, 20, 20));
    }

    [Fact]
    public void A_quality_that_the_player_has_chosen_is_kept()
    {
        Graphics.Quality = Quality.High;
        Assert.Equal(Quality.High, After(60, 33, 33, 33, 33));
    }
}
