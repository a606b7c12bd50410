using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Quests;

/// <summary>Notifications are shown one after the other.</summary>
public class NoticeTests : PlayedGame
{
    [Fact]
    public void Notifications_take_turns_and_the_latest_of_the_same_title_is_shown()
    {
        var seen = new List<string>();
        string shown = "";
        PlayOnMap(1500,
            () =>
            {
                var notices = QNofitication.instance;
                notices.ShowAchi("Award", "first");
                notices.ShowAchi("Award", "second");
                notices.ShowQuest("Quest|hidden", "third");
                notices.ShowDailyQuest("Daily quest", "claimed meanwhile");
                notices.Forget(NotifycationType.DailyQuest);
                return true;
            },
            () =>
            {
                var notices = QNofitication.instance;
                string now = notices.isShow ? $"{notices.txtTitle.Text}: {notices.txtCaption.Text}" : "";
                if (now == shown)
                    return false;
                shown = now;
                if (now != "")
                    seen.Add(now);
                if (seen.Count == 2)
                    Touching.Click(notices.group!);
                return seen.Count == 2 && now == "";
            });
        Assert.Equal(["Award: second", "Quest: third"], seen);
        Sound(Log.Errors);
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
