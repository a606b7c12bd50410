using System.Globalization;
using Morvane.Engine;

namespace QProject;

// The game's timers count from one fixed moment of local time, so that a count fits into a save.
public static partial class QUtil
{
    static readonly DateTime milestone = new(2011, 1, 1);

    public static long GetNumberOfSecondsFromMilestone() => (long)(Clock.LocalNow - milestone).TotalSeconds;

    public static long GetNumberOfMiliSecondsFromMilestone() => (long)(Clock.LocalNow - milestone).TotalMilliseconds;

    /// <summary>Whole days up to a time that a server told; -1 when it told none.</summary>
    public static int GetNumberOfDayFromMilestoneFMaster(DateTime serverDatetime) =>
        serverDatetime == default ? -1 : (int)(serverDatetime - milestone).TotalDays;

    /// <summary>Counts days, with years of an even length.</summary>
    public static int GetNumberOfDayFromMilestone() => GetNumberOfDayFromMilestone(Clock.LocalNow.DayOfYear);

    /// <summary>Counts the days up to another day of this year, with years of an even length.</summary>
    public static int GetNumberOfDayFromMilestone(int curDayOfYear) => (int)((Clock.LocalNow.Year - milestone.Year) * 365.24f + curDayOfYear);

    /// <summary>
    /// When something is due for which a wait was noted. The clock may have been wrong then, by an hour or by years: a moment that is further
    /// ahead than the whole wait has come.
    /// </summary>
    public static long DueAt(long noted, long now, long wait) => noted - now > wait ? now : noted;

    /// <summary>When a wait began of which the beginning was noted, by a clock that may have been wrong then.</summary>
    public static long BegunAt(long noted, long now, long wait) => DueAt(noted + wait, now, wait) - wait;

    /// <summary>A number of seconds as hours, minutes and seconds; without hours when there are none.</summary>
    public static string TimeToString(int inTime) => TimeToString(inTime * TimeSpan.TicksPerSecond);

    /// <summary>Ticks as hours, minutes and seconds; without hours when there are none.</summary>
    public static string TimeToString(long inTime)
    {
        if (inTime <= 0)
            return "00 : 00 : 00";
        var time = new TimeSpan(inTime);
        long hours = inTime / TimeSpan.TicksPerHour;
        return string.Create(CultureInfo.InvariantCulture,
            $"{(hours > 0 ? $"{hours:D2} : " : "")}{time.Minutes:D2} : {time.Seconds:D2}");
    }

    /// <summary>A day as the player's language writes it.</summary>
    public static string DayToString(DateTime day) => ParseString(TextId.Date, $"{day.Year}", $"{day.Month:D2}", $"{day.Day:D2}");

    /// <summary>A number of seconds as minutes and seconds.</summary>
    public static string SecondToShortString(int seconds) => $"{seconds / 60:D2} : {seconds % 60:D2}";

    /// <summary>A number of seconds as hours, minutes and seconds, and from a day on "2d 03:15:00", as the player's language writes it.</summary>
    public static string TimeToStringFull(int timeinseconds) => TimeToStringFull(timeinseconds * TimeSpan.TicksPerSecond);

    /// <summary>Ticks as hours, minutes and seconds, and from a day on "2d 03:15:00", as the player's language writes it.</summary>
    public static string TimeToStringFull(long inTime)
    {
        var time = new TimeSpan(Math.Max(0, inTime));
        return time.Days > 0
            ? ParseString(TextId.DaysAndTime, time.Days, $"{time.Hours:D2}:{time.Minutes:D2}:{time.Seconds:D2}")
            : $"{time.Hours:D2} : {time.Minutes:D2} : {time.Seconds:D2}";
    }
}
