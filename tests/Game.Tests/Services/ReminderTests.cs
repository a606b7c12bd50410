using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Services;

/// <summary>Tests the reminders that a phone would receive.</summary>
public class ReminderTests : GameTest
{
    sealed class Phone : NoClass
    {
        public readonly Dictionary<int, double> SecondsUntil = [];
        public readonly List<string> Calls = [];

        public override void Call(string method, params object?[] arguments)
        {
            Calls.Add(method);
            if (method == "cancel")
                SecondsUntil.Remove((int)arguments[0]!);
            else if (method == "showNotification")
                SecondsUntil[(int)arguments[0]!] = ((long)arguments[2]! - (Clock.LocalNow.ToUniversalTime() - DateTime.UnixEpoch).TotalMilliseconds) / 1000;
        }
    }

    const int Day = 86400;

    readonly Phone phone = new();
    readonly LocalNotificationManager reminders;

    public ReminderTests()
    {
        (NotificationManager.notificationManager, NotificationManager.IsOnPhone) = (phone, true);
        reminders = Game.SceneObject.AddComponent<LocalNotificationManager>();
    }

    [Fact]
    public void The_option_schedules_or_cancels_all_regular_reminders()
    {
        reminders.InitAllNotifications();
        Assert.Equal([5, 7, 8, 12, 13, 14, 15, 16, 17], phone.SecondsUntil.Keys.Order());
        Assert.Equal((3 * Day, 7 * Day, 14 * Day, 3600), (phone.SecondsUntil[7], phone.SecondsUntil[5], phone.SecondsUntil[8], phone.SecondsUntil[12]));
        reminders.PushNotificationCasino(300);
        Record.isUseNotification = false;
        reminders.InitAllNotifications();
        Assert.Empty(phone.SecondsUntil);
    }

    [Fact]
    public void A_reminder_lists_all_available_rewards()
    {
        Record.isGet3DayOffReward = true;
        reminders.InitNotificationRecallUser();
        Assert.Equal([5, 8], phone.SecondsUntil.Keys.Order());
        Assert.Equal(3, reminders.notification!.contentText.Split('\n').Length);
    }

    [Fact]
    public void A_paid_return_reward_is_not_announced_again()
    {
        Game.notificationManager = reminders;
        reminders.InitAllNotifications();
        Record.lastLocalTimePlaying = Clock.LocalNow.AddDays(-8).Ticks;
        Game.CheckNotificationReward();
        Assert.Equal([8], phone.SecondsUntil.Keys.Intersect([5, 7, 8]));
        Assert.Equal(2, reminders.notification!.contentText.Split('\n').Length);
    }

    [Theory]
    [InlineData("08:59:59", 1000)]
    [InlineData("09:00:00", 0)]
    [InlineData("09:00:01", 86399000)]
    public void A_passed_time_of_day_refers_to_the_next_day(string now, long milliseconds)
    {
        Clock.StartAt(new DateTime(2026, 1, 1) + TimeSpan.Parse(now, null));
        Assert.Equal(milliseconds, reminders.getMillisecondsFromNowTo(9, 0, 0, false));
    }

    [Fact]
    public void Free_spin_reminders_are_cancelled_while_the_game_is_running()
    {
        reminders.PushNotificationCasino(25);
        GameLoop.Frame(0.1f);
        Assert.Contains(10, phone.SecondsUntil.Keys);
        RunFor(6, frameSeconds: 0.1f);
        Assert.DoesNotContain(10, phone.SecondsUntil.Keys);
        reminders.PushNotificationCasino(300);
        reminders.PushNotificationCasino(0);
        Assert.Equal(300, phone.SecondsUntil[10], 1);
    }

    [Fact]
    public void Desktop_computers_get_no_reminders()
    {
        NotificationManager.IsOnPhone = false;
        phone.Calls.Clear();
        reminders.InitAllNotifications();
        Assert.Empty(phone.Calls);
        Assert.Equal("android.permission.CAMERA", NotificationManager.GetPermittionStr(AndroidPermission.CAMERA));
    }
}
