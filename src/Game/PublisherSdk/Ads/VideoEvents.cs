using System.Globalization;
using Morvane.Engine;

namespace LAdModule;

/// <summary>Reports to the publisher how many videos a player watches on one day. Each number is reported once.</summary>
public static class VideoEvents
{
    const int DaySeconds = 86400, MinVideosOfFan = 3;

    static readonly int[] steps = [7, 10, 13], facebookSteps = [3, 5, 7];

    /// <summary>Whether it is still the day on which the game was started.</summary>
    public static bool isFirstDay => (Clock.LocalNow - LAdsAPI.FirstInitTime).TotalSeconds <= DaySeconds;

    /// <summary>Called when a video was watched.</summary>
    public static void checkIsVideoLiker(string channel, AdType type)
    {
        if (type != AdType.Video || !isFirstDay)
            return;
        if (channel.Equals("facebook", StringComparison.OrdinalIgnoreCase))
            Report("VideoFirstDayFBCount_", AdHelper.Count("fb_video_success_times__"), facebookSteps);
        int watched = AdHelper.Count("video_success_times__");
        if (watched >= MinVideosOfFan && AdHelper.TrySetFlag("__VideoLike__Send__"))
            Send("VideoLike");
        Report("VideoFirstDayCount_", watched, steps);
    }

    static void Report(string name, int watched, int[] steps)
    {
        foreach (int step in steps)
        {
            string key = name + step.ToString(CultureInfo.InvariantCulture);
            if (watched >= step && AdHelper.TrySetFlag(key))
                Send(key);
        }
    }

    static void Send(string name)
    {
        PlatManager.CurrentPlat.SendFirebaseLog(name, "");
        PlatManager.CurrentPlat.SendFacebookLog(name, "");
    }
}
