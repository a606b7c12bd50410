using Xunit;

namespace Morvane.Game.Tests.Ui;

public class SensitivityTests : GameTest
{
    [Fact]
    public void The_slider_covers_the_range_of_the_sensitivity()
    {
        Game.SetSensitivity(0.5f);
        Assert.Equal(1.55f, Game.GetSensitivity(), 0.001f);
        Game.SetDataSensitivity(1);
        Assert.Equal(0.9f / 2.9f, Game.GetValueSliderSen(), 0.001f);
    }
}
