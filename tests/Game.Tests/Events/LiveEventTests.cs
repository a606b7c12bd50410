using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Events;

/// <summary>Live events from their first day to the next one, as a run that was asked for one gets them.</summary>
public class LiveEventTests : GameRun
{
    static readonly DateTime firstDay = new(2026, 3, 5);

    /// <summary>A start of the game on some day of an event.</summary>
    void StartIn(string name, DateTime now)
    {
        Game.SaveGameLocal();
        Start();
        Clock.StartAt(now);
        Game.lazyEventController = Game.SceneObject.AddComponent<LazyEventController>();
        var interfaces = new SceneObject("Interface");
        interfaces.AddComponent<GuiManager>().dailyBonusGuiController = interfaces.AddComponent<DailyBonusGuiController>();
        LiveEvent.Begin($"{name}@2026-03-05");
        EventStatics.LoadConfig();
        Game.AskServerAtBeginning();
        ServerConfigManager.instance.ValidateAllPackages();
        Game.LoadEventBundle();
        Game.LoadMonkeyEventBundle();
    }

    [Theory]
    [InlineData("crates", -1, true), InlineData("crates", 0, true), InlineData("crates", 13.7, true), InlineData("crates", 14, false)]
    [InlineData("ladder", 0, true), InlineData("boss", 13.7, true), InlineData("boss", 14, false)]
    public void An_event_can_be_played_until_its_last_moment(string name, double day, bool isOn)
    {
        StartIn(name, firstDay.AddDays(day));
        Assert.Equal(isOn, Game.lazyEventController!.isValidEventTimeAndDownloadDone());
        Assert.False(Game.lazyEventController.isValidMonkeyEventTimeAndDownloadDone());
    }

    [Theory]
    [InlineData(0, "1;2;3;4;"), InlineData(7.5, "2;3;4;"), InlineData(27.5, "4;"), InlineData(28.5, "")]
    public void The_games_of_the_trial_close_one_after_another(double day, string open)
    {
        StartIn("trial", firstDay.AddDays(day));
        Assert.Equal(open, ServerConfigManager.instance.GetSellingTypeOfCurrentMinigame());
        Assert.Equal(open != "", Game.lazyEventController!.isValidMonkeyEventTimeAndDownloadDone());
    }

    /// <summary>Also when the player has waited as long as anybody would.</summary>
    [Theory]
    [InlineData(true, HalloweenEventButton.EventState.Ready), InlineData(false, HalloweenEventButton.EventState.NeedDownload)]
    public void An_event_that_is_not_there_yet_can_be_fetched_from_the_map(bool isOnServer, HalloweenEventButton.EventState then)
    {
        StartIn("crates", firstDay);
        (BundleUtil.abBundles, BundleUtil.requestLoadFromBundles) = (null, false);
        if (!isOnServer)
            DownloadManager.FinishedDownloads.Clear();
        var button = Resources.Template("Prefab/UI/Map/EventTag")!.Create().GetComponent<HalloweenEventButton>()!;
        button.Offer();
        Assert.Equal(HalloweenEventButton.EventState.NeedDownload, button.state);
        button.OnTagClick();
        Assert.Equal(HalloweenEventButton.EventState.Downloading, button.state);
        for (int frame = 0; frame < 600; frame++)
            GameLoop.Frame(0.1f);
        Assert.Equal(then, button.state);
    }

    /// <summary>What a player has in one event is there again on its next day, and nowhere else.</summary>
    [Fact]
    public void The_next_event_begins_clean()
    {
        StartIn("crates", firstDay);
        (Record.lazyEventTokens, Record.SilverBoxOpened, Record.hadGetLoginReward) = (90, 3, true);
        Game.lazyEventController!.GetMiniEventUserData(MiniEventWeek.Week2).token = 50;
        Game.Promise("battle", [new Reward(RewardKind.EventTokens, 7), new Reward(RewardKind.Gold, 2)]);

        StartIn("ladder", firstDay.AddDays(1));
        int gold = Game.payMoney;
        Game.KeepPromises();
        Assert.Equal((0, false, gold + 2), (Record.lazyEventTokens, Record.hadGetLoginReward, Game.payMoney));

        StartIn("crates", firstDay.AddDays(2));
        Assert.Equal((90, 3, true), (Record.lazyEventTokens, Record.SilverBoxOpened, Record.hadGetLoginReward));
        Assert.Equal(50, Record.crossbowminieventdata[1].token);

        StartIn("trial", firstDay.AddDays(3));
        Assert.Empty(Record.crossbowminieventdata);
    }
}
