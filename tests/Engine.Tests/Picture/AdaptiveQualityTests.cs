using Xunit;

namespace Morvane.Engine.Tests;

public class AdaptiveQualityTests : EngineTest
{
    readonly AdaptiveQuality adaptiveQuality = new();

    public AdaptiveQualityTests() => Graphics.Suggested = Quality.High;

    Quality GetQualityAfter(int rate, params double[] times)
    {
        foreach (double milliseconds in times)
            adaptiveQuality.AddMeasurement(milliseconds, rate);
        return Graphics.Quality;
    }

    [Fact]
    public void A_slow_machine_steps_down_to_the_lowest_quality() =>
        Assert.Equal([Quality.High, Quality.Medium, Quality.Low, Quality.Low],
            [GetQualityAfter(60, 33, 33), GetQualityAfter(60, 33), GetQualityAfter(60, 33, 33, 33), GetQualityAfter(60, 33, 33, 33)]);

    [Fact]
    public void Short_slowdowns_and_slow_monitors_do_not_change_the_quality()
    {
        Assert.Equal(Quality.High, GetQualityAfter(60, 33, 33, 16.7, 33, 33, 16.7));
        Assert.Equal(Quality.High, GetQualityAfter(144, 16.7, 16.7, 16.7));
        Assert.Equal(Quality.High, GetQualityAfter(50, 20, 20, 20));
    }

    [Fact]
    public void A_quality_that_the_player_has_chosen_is_kept()
    {
        Graphics.Quality = Quality.High;
        Assert.Equal(Quality.High, GetQualityAfter(60, 33, 33, 33, 33));
    }
}
