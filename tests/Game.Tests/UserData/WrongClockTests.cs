using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests;

/// <summary>The computer's clock was ahead while the game was played, and has been corrected.</summary>
public class WrongClockTests : GameTest
{
    const int Gun = 1, Product = 37, Crate = 1;

    static ServerConfigManager Server => ServerConfigManager.instance;

    static readonly DateTime today = new(2026, 1, 1, 12, 0, 0);

    /// <summary>Everything that has a cooldown, each with an action that starts it and a function that returns whether it has ended.</summary>
    (string Name, Action Use, Func<bool> IsAvailable)[] Cooldowns =>
    [
        ("an overheated gun", () => Game.IncreaseOverheat(new Dictionary<int, int> { [Gun] = 100_000 }), () => Game.GetOverHeatLevel(Gun, out _) == 0),
        ("daily gold", () => (Record.localTimeStartDailyPacks[Product], Record.localTimeLastDailyPacks[Product]) = (7, Clock.LocalNow.Date.ToFileTime()),
            () => DialogDailyPack.FindDuePacks().Count == 1),
        ("the bonus mission", () => Record.dayHaveBonusMission = QUtil.GetNumberOfDayFromMilestone(),
            () => Record.dayHaveBonusMission < QUtil.GetNumberOfDayFromMilestone()),
        ("a video", () => MyTools.ADGoldCDBegainTime = MyTools.Now, () => MyTools.GetRemainingCooldown(MyTools.ADGoldCDBegainTime, MyTools.ADGoldCD) == 0),
        ("a free crate", () => Record.crossbowminieventdata =
            [new() { timenextfree = new() { [Crate] = Server.lServerTime + (Clock.LocalNow - today).Ticks + TimeSpan.TicksPerHour } }],
            () => Record.crossbowminieventdata[0].timenextfree![Crate] <= Server.lServerTime),
    ];

    [Fact]
    public void Items_used_up_while_the_clock_was_ahead_are_available_again()
    {
        Assert.Equal([], FindUnavailable(today.AddDays(400)));
        Assert.Equal(Cooldowns.Select(static cooldown => cooldown.Name), FindUnavailable(today));
    }

    /// <summary>By two minutes, as automatic clock updates do, or by more than a year.</summary>
    [Theory]
    [InlineData(2), InlineData(600_000)]
    public void Offers_and_trials_keep_their_remaining_time_when_the_clock_is_set_back(int minutes)
    {
        var offer = ConfigManager.instance.configRecommend_Starter.GetConfigById(0)!;
        Clock.StartAt(today.AddMinutes(minutes));
        Record.timeSaleEnd = Record.timeSaleBoostEnd = QUtil.GetNumberOfSecondsFromMilestone() + DataPlayerDefault.Default_SaleInSeconds;
        Record.lastTimeOpenPromoPack = Record.lastTimeOpenSpecialCashPack = Record.DateTriggerMission = Clock.LocalNow.Ticks;
        (Record.HaveTrialMissionInDay, Record.MissionTrialId) = (1, 3);
        Clock.StartAt(today);
        Game.CorrectTimestamps();
        new GunTrainManager().CheckRefreshMissionByNewDay();
        long offerEnd = QUtil.GetNumberOfSecondsFromMilestone() + DataPlayerDefault.Default_SaleInSeconds;
        Assert.Equal((offerEnd, offerEnd, 3), (Record.timeSaleEnd, Record.timeSaleBoostEnd, Record.MissionTrialId));
        Assert.Equal(offer.lifeTime * TimeSpan.TicksPerSecond, RecommendPackMng.GetTicksLeft(Record.lastTimeOpenPromoPack, offer));
        Assert.Equal(TimeSpan.TicksPerDay, Game.GetRemainTicksOfSpecialCashPack());
    }

    IEnumerable<string> FindUnavailable(DateTime time)
    {
        Clock.StartAt(time);
        foreach (var (_, use, _) in Cooldowns)
            use();
        Clock.StartAt(today);
        Game.CorrectTimestamps();
        return [.. Cooldowns.Where(static cooldown => !cooldown.IsAvailable()).Select(static cooldown => cooldown.Name)];
    }
}
