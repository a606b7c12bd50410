using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Events;

/// <summary>Tests the item exchange.</summary>
public class ExchangeTests : PlayTest
{
    const string Description = """
        {"requirelist": [
          {"eventitemid": "jar", "eventitemamout": "10", "rewarditemid": "2", "rewarditemamout": "5"},
          {"eventitemid": "jar", "eventitemamout": "20", "rewarditemid": "0", "rewarditemamout": "7"},
          {"eventitemid": "jar", "eventitemamout": "30", "rewarditemid": "4", "rewarditemamout": "3"}],
         "mapicon": "", "eventitemicon": "", "startdate": "2020/01/01", "enddateitemdropping": "2090/01/01", "enddateexchangingitem": "2090/02/01",
         "droppingrate": "100"}
        """;

    static EventController Screen => GuiManager.instance.eventController;

    [Fact]
    public void Each_reward_is_paid_once_and_items_are_counted_but_not_spent()
    {
        (int Grenades, int Gold) before = default;
        PlayOnMap(3000,
            () =>
            {
                Screen.SetData(new EventData(Description));
                for (int i = 0; i < 25; i++)
                    Assert.True(Screen.DropEventItem());
                Screen.ShowEvent();
                before = (Game.grenadesCount, Game.payMoney);
                return true;
            },
            () =>
            {
                foreach (var row in (EventItemController[])[.. Screen.listEventItems[..3], .. Screen.listEventItems[..3]])
                    row.BtnChangeClick();
                Assert.Equal((before.Grenades + 5, before.Gold + 7), (Game.grenadesCount, Game.payMoney));
                Assert.Equal(25, Game.userData.eventItems["jar"]);
                return true;
            });
        AssertNoFaults(Log.Errors);
    }

    [Theory]
    [InlineData("\"noevent\"", 0)]
    [InlineData(null, 0)]
    [InlineData("{", 1)]
    [InlineData("""{"requirelist": [{"eventitemid": "jar", "eventitemamout": "many", "rewarditemid": "2", "rewarditemamout": "5"}]}""", 1)]
    public void An_event_with_an_unreadable_description_is_inactive(string? text, int errorCount)
    {
        PlayOnMap(1500, () =>
        {
            var data = new EventData(text);
            Assert.False(data.isActive);
            Assert.Empty(data.requireList);
            return true;
        });
        Assert.Equal(errorCount, Log.Errors.Count);
    }
}
