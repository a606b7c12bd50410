using Xunit;

namespace Morvane.Engine.Tests.Picture;

public class ScreenEffectsTests : Fresh
{
    [Fact]
    public void A_fade_runs_in_real_time_and_comes_and_goes_in_its_colour()
    {
        Clock.Scale = 0;
        ScreenEffects.FadeTo(Color.Black, 0.2f);
        Frames(5);
        Assert.Equal(new Color(0, 0, 0, 0.5f), ScreenEffects.Curtain, (a, b) => MathF.Abs(a.A - b.A) < 0.01f && a.R == b.R);
        Frames(6);
        Assert.Equal(Color.Black, ScreenEffects.Curtain);

        ScreenEffects.FadeTo(Color.Clear, 0.2f);
        Frames(5);
        Assert.Equal(0, ScreenEffects.Curtain.R);
        Frames(6);
        Assert.Equal(0, ScreenEffects.Curtain.A);
    }

    [Fact]
    public void A_flash_fades_away()
    {
        ScreenEffects.Flash(Color.White, 0.2f);
        Assert.Equal(1, ScreenEffects.FlashNow.A);
        Frames(5);
        Assert.Equal(0.5f, ScreenEffects.FlashNow.A, 2);
        Frames(6);
        Assert.Equal(0, ScreenEffects.FlashNow.A);
    }
}
