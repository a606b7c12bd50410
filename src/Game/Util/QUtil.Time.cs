using System.Globalization;
using Morvane.Engine;

namespace QProject;

// Timers count from a fixed local date, so that saves can store them as plain numbers.
public static partial class QUtil
{
    static readonly DateTime milestone = new(2011, 1, 1);

    /// <summary>Seconds since 1 January 2011 in local time. Saves contain some times in this form.</summary>
    public static long GetNumberOfSecondsFromMilestone() => (long)(Clock.LocalNow - milestone).TotalSeconds;

    /// <summary>Milliseconds since 1 January 2011 in local time, for timers that are not saved.</summary>
    public static long GetNumberOfMiliSecondsFromMilestone() => (long)(Clock.LocalNow - milestone).TotalMilliseconds;

    /// <summary>Whole days from the fixed date to a time of the server; -1 if the server has not sent one.</summary>
    public static int GetNumberOfDayFromMilestoneFMaster(DateTime serverDatetime) =>
        serverDatetime == default ? -1 : (int)(serverDatetime - milestone).TotalDays;

    /// <summary>Approximate days from the fixed date until today. Every year counts as 365.24 days.</summary>
    public static int GetNumberOfDayFromMilestone() => GetNumberOfDayFromMilestone(Clock.LocalNow.DayOfYear);

    /// <summary>Approximate days from the fixed date to a day of the current year. Every year counts as 365.24 days.</summary>
    public static int GetNumberOfDayFromMilestone(int curDayOfYear) => (int)((Clock.LocalNow.Year - milestone.Year) * 365.24f + curDayOfYear);

    /// <summary>
    /// Returns when a wait ends, given the end that was saved. The clock may have been wrong then, by an hour or by years,
    /// so an end that is further ahead than the whole wait counts as reached.
    /// </summary>
    public static long CorrectDueTime(long savedTime, long now, long waitDuration) => savedTime - now > waitDuration ? now : savedTime;

    /// <summary>
    /// Returns when a wait began, given the beginning that was saved. Corrects a wrong clock as <see cref="CorrectDueTime"/> does.
    /// </summary>
    public static long CorrectStartTime(long savedTime, long now, long waitDuration) =>
        CorrectDueTime(savedTime + waitDuration, now, waitDuration) - waitDuration;

    /// <summary>Formats seconds as hours, minutes and seconds, without the hours if there are none.</summary>
    public static string TimeToString(int inTime) => TimeToString(inTime * TimeSpan.TicksPerSecond);

    /// <summary>Formats ticks as hours, minutes and seconds, without the hours if there are none.</summary>
    public static string TimeToString(long inTime)
    {
        if (inTime <= 0)
            return "00 : 00 : 00";
        var time = new TimeSpan(inTime);
        long hours = inTime / TimeSpan.TicksPerHour;
        return string.Create(CultureInfo.InvariantCulture,
            $"{(hours > 0 ? $"{hours:D2} : " : "")}{time.Minutes:D2} : {time.Seconds:D2}");
    }

    /// <summary>Formats a date in the player's language.</summary>
    public static string DayToString(DateTime day) => ParseString(TextId.Date, $"{day.Year}", $"{day.Month:D2}", $"{day.Day:D2}");

    /// <summary>Formats seconds as minutes and seconds.</summary>
    public static string SecondToShortString(int seconds) => $"{seconds / 60:D2} : {seconds % 60:D2}";

    /// <summary>
    /// Formats seconds as hours, minutes and seconds; from one day on as "2d 03:15:00" in the player's language.
    /// </summary>
    public static string TimeToStringFull(int timeinseconds) => TimeToStringFull(timeinseconds * TimeSpan.TicksPerSecond);

    /// <summary>Formats ticks as hours, minutes and seconds; from one day on as "2d 03:15:00" in the player's language.</summary>
    public static string TimeToStringFull(long inTime)
    {
        var time = new TimeSpan(Math.Max(0, inTime));
        return time.Days > 0
            ? ParseString(TextId.DaysAndTime, time.Days, $"{time.Hours:D2}:{time.Minutes:D2}:{time.Seconds:D2}")
            : $"{time.Hours:D2} : {time.Minutes:D2} : {time.Seconds:D2}";
    }
}
