using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Rewards;

/// <summary>Each day gives the next gift of the cycle, once.</summary>
public class DailyGiftTests : PlayTest
{
    static DailyBonusGuiController Gift => GuiManager.instance.dailyBonusGuiController;

    static void ShowOn(int day)
    {
        Gift.RealDateTime = new DateTime(2011, 1, 1).AddDays(day).AddHours(23);
        GuiManager.instance.Show(Gift);
    }

    /// <param name="first">The first day of the cycle and the last day with a gift, before and after.</param>
    [Theory]
    [InlineData(0, 0, 5000, 5000, 5000, 1)]             // the very first day
    [InlineData(5000, 5000, 5001, 5000, 5001, 2)]
    [InlineData(5000, 5004, 5005, 5000, 5005, 1)]       // after the fifth day the cycle starts again
    [InlineData(5000, 5001, 5004, 5002, 5004, 3)]       // after two missed days
    [InlineData(5002, 5004, 5003, 5002, 5003, 2)]       // the clock was set back
    [InlineData(5000, 5004, 5004, 5000, 5004, 0)]       // the second start on the same day
    public void Consecutive_days_advance_the_gift_cycle_and_missed_ones_pause_it(int first, int last, int today, int firstAfter, int lastAfter, int gift)
    {
        var result = (0, 0, 0);
        PlayOnMap(1500, () => Do(() =>
        {
            (Game.dayFirstGetGift, Game.countLastDayGift) = (first, last);
            ShowOn(today);
            var dialog = Gift.GetDailyBonusGui()!;
            result = (Game.dayFirstGetGift, Game.countLastDayGift, dialog.isGiveGift ? dialog.curGiftIndex : 0);
        }));
        Assert.Equal((firstAfter, lastAfter, gift), result);
    }

    [Fact]
    public void Closing_the_game_before_taking_the_gift_does_not_lose_it()
    {
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        int grenades = 0;
        PlayOnMap(1500, profile, () => Do(() => grenades = Game.grenadesCount), () => Do(() =>
        {
            Game.dayFirstGetGift = Game.countLastDayGift = 0;
            ShowOn(5000);
        }));
        PlayOnMap(1500, profile, DoNothing);
        Directory.Delete(profile, true);
        Assert.Equal(grenades + ConfigManager.instance.configDailyBonus.GetConfigByDay(1)!.num, Game.grenadesCount);
    }
}
