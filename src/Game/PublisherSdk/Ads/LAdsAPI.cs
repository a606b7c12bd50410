using System.Globalization;
using Morvane.Engine;

namespace LAdModule;

/// <summary>The publisher's videos, as the game uses them.</summary>
public static class LAdsAPI
{
    const string FirstInitKey = "firstEnterGameTime", DayFormat = "yyyy-MM-dd";

    static readonly PerRun<bool> initialized = new(() => false);

    public static bool isInitalize => initialized.Value;

    /// <summary>The day of the latest start.</summary>
    public static DateTime FirstInitTime
    {
        get => DateTime.TryParseExact(Preferences.GetText(FirstInitKey), DayFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)
            ? day
            : Clock.LocalNow;
        set => Preferences.SetText(FirstInitKey, value.ToString(DayFormat, CultureInfo.InvariantCulture));
    }

    /// <summary>Only the first call in a run has an effect, even if the game restarts within it.</summary>
    public static void InitSDK()
    {
        if (isInitalize)
            return;
        initialized.Value = true;
        FirstInitTime = Clock.LocalNow;
        __InternalHelper.init();
    }

    /// <param name="position">Negative for a rewarded video, otherwise the place of a video that starts by itself.</param>
    /// <param name="callback">Called once with whether the video was watched to its end.</param>
    public static AdStatus ShowAd(int position, Action<bool> callback) =>
        __InternalHelper.showAd(position, position < 0 ? AdType.Video : AdType.AD, bottom: false, bgColor: "", callback);
}
