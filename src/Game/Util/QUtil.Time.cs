using System.Globalization;
using Morvane.Engine;

namespace QProject;

// The game's timers count from one fixed moment of local time, so that a count fits into a save.
public static partial class QUtil
{
    static readonly DateTime milestone = new(2011, 1, 1);

    public static long GetNumberOfSecondsFromMilestone() => (long)(Clock.LocalNow - milestone).TotalSeconds;

    public static long GetNumberOfMiliSecondsFromMilestone() => (long)(Clock.LocalNow - milestone).TotalMilliseconds;

    /// <summary>Counts days, with years of an even length.</summary>
    public static int GetNumberOfDayFromMilestone() =>
        (int)((Clock.LocalNow.Year - milestone.Year) * 365.24f + Clock.LocalNow.DayOfYear);

    /// <summary>A number of seconds as hours, minutes and seconds; without hours when there are none.</summary>
    public static string TimeToString(int inTime) => TimeToString(inTime * TimeSpan.TicksPerSecond);

    /// <summary>The same of ticks.</summary>
    public static string TimeToString(long inTime)
    {
        if (inTime <= 0)
            return "00 : 00 : 00";
        var time = new TimeSpan(inTime);
        long hours = inTime / TimeSpan.TicksPerHour;
        return string.Create(CultureInfo.InvariantCulture,
            $"{(hours > 0 ? $"{hours:D2} : " : "")}{time.Minutes:D2} : {time.Seconds:D2}");
    }

    /// <summary>A number of seconds as minutes and seconds.</summary>
    public static string SecondToShortString(int seconds) => $"{seconds / 60:D2} : {seconds % 60:D2}";

    /// <summary>A number of seconds as hours, minutes and seconds, and from a day on "2d 03:15:00".</summary>
    public static string TimeToStringFull(int timeinseconds)
    {
        var time = TimeSpan.FromSeconds(Math.Max(0, timeinseconds));
        return time.Days > 0
            ? $"{time.Days}d {time.Hours:D2}:{time.Minutes:D2}:{time.Seconds:D2}"
            : $"{time.Hours:D2} : {time.Minutes:D2} : {time.Seconds:D2}";
    }
}
