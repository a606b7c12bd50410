using LAdModule;
using Morvane.Engine;

namespace QProject;

// The cooldowns between rewarded videos. Their times are stored in milliseconds since 1997, in UTC.
public sealed partial class MyTools
{
    public const long ADGoldCD = 120_000;
    public const long ADBox1CD = 120_000;
    public const long ADBox2CD = 120_000;
    public const long ADBox3CD = 120_000;

    static readonly DateTime epoch = new(1997, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public static long ADGoldCDBegainTime { get => LoadTime("ADGoldCDBegainTime"); set => Save("ADGoldCDBegainTime", value); }

    public static long ADBox1BegainTime { get => LoadTime("ADBox1BegainTime"); set => Save("ADBox1BegainTime", value); }

    public static long ADBox2BegainTime { get => LoadTime("ADBox2BegainTime"); set => Save("ADBox2BegainTime", value); }

    public static long ADBox3BegainTime { get => LoadTime("ADBox3BegainTime"); set => Save("ADBox3BegainTime", value); }

    /// <summary>The current time, as the start of a cooldown is stored.</summary>
    public static long Now => (long)Math.Round((Clock.UtcNow - epoch).TotalMilliseconds);

    /// <summary>Returns the remaining milliseconds of a cooldown; 0 or less if it has ended.</summary>
    /// <param name="tp">When it started, as <see cref="Now"/> was then.</param>
    /// <param name="cdTime">Its duration in milliseconds.</param>
    public static long checkCDTime(long tp, long cdTime) => tp + cdTime - Now;

    /// <summary>Remaining milliseconds of a cooldown for a display, never negative.</summary>
    public static long GetRemainingCooldown(long startTime, long duration) =>
        Math.Max(0, checkCDTime(QUtil.CorrectStartTime(startTime, Now, duration), duration));

    /// <summary>
    /// Milliseconds until a video pays gold again: a short cooldown, or the rest of the
    /// day if all its videos have been watched.
    /// </summary>
    public static long GoldCooldownMilliseconds => AdHelper.GetPlaysLeftToday(AdsManager.Position) == 0
        ? MillisecondsUntilMidnight
        : GetRemainingCooldown(ADGoldCDBegainTime, ADGoldCD);

    public static long MillisecondsUntilMidnight => (long)(Clock.LocalNow.Date.AddDays(1) - Clock.LocalNow).TotalMilliseconds;

    // An invalid entry counts as a cooldown that ended long ago.
    static long LoadTime(string key)
    {
        if (!Preferences.Has(key))
            Save(key, 0);
        return long.TryParse(Preferences.GetText(key), System.Globalization.CultureInfo.InvariantCulture, out long start) ? start : 0;
    }

    static void Save(string key, long start) => Preferences.SetText(key, SavedText.Format(start));
}
