using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Quests;

/// <summary>Notifications are shown one after the other.</summary>
public class NotificationTests : PlayTest
{
    [Fact]
    public void Notifications_take_turns_and_the_latest_of_the_same_title_is_shown()
    {
        var texts = new List<string>();
        string lastText = "";
        PlayOnMap(1500,
            () =>
            {
                var notifications = QNofitication.instance;
                notifications.ShowAchi("Award", "first");
                notifications.ShowAchi("Award", "second");
                notifications.ShowQuest("Quest|hidden", "third");
                notifications.ShowDailyQuest("Daily quest", "claimed meanwhile");
                notifications.RemoveWaiting(NotifycationType.DailyQuest);
                return true;
            },
            () =>
            {
                var notifications = QNofitication.instance;
                string text = notifications.isShow ? $"{notifications.txtTitle.Text}: {notifications.txtCaption.Text}" : "";
                if (text == lastText)
                    return false;
                lastText = text;
                if (text != "")
                    texts.Add(text);
                if (texts.Count == 2)
                    PointerEvents.Click(notifications.group!);
                return texts.Count == 2 && text == "";
            });
        Assert.Equal(["Award: second", "Quest: third"], texts);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void A_pause_does_not_stop_a_notification()
    {
        PlayOnMap(1500,
            () => Do(static () => QNofitication.instance.ShowQuest("Quest", "done")),
            () => QNofitication.instance.isShow && Do(static () => Game.PauseGame("test")),
            () => !QNofitication.instance.isShow);
    }
}
