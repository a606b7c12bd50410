using System.Globalization;
using LAdModule;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Controls a button for a rewarded video: it is enabled while a video is ready, and otherwise counts down to the next one.
/// Without a network it is enabled too, and shows a message.
/// </summary>
public sealed class VideoButton : Component
{
    /// <summary>
    /// Whether the button has a cooldown after each video. For players who have paid to skip videos, it always has one.
    /// </summary>
    public bool hasCooldown;

    /// <summary>Shows the number of videos that are left today.</summary>
    public Label? remaining;

    TagButton face;
    Button button;
    int caption, shownCooldown;
    int? shownVideosLeft;

    protected override void OnCreated()
    {
        face = GetComponent<TagButton>()!;
        button = GetComponent<Button>()!;
        caption = face.TextId;
    }

    protected override void OnFrame()
    {
        int? videos = AdHelper.GetPlaysLeftToday(AdsManager.Position);
        int cooldown = videos == 0 || hasCooldown || MyTools.HasRemovedAds ? (int)(MyTools.GoldCooldownMilliseconds / 1000) : 0;
        button.Enabled = cooldown == 0
            && (AdsManager.instance.IsMediationAvaiable(AdsManager.MEDIATION_TYPE.REWARDED_VIDEO) || !QSystem.HasInternetStatus());
        ShowVideosLeft(videos);
        if (cooldown == shownCooldown)
            return;
        shownCooldown = cooldown;
        if (cooldown == 0)
            face.TextId = caption;
        else
            face.Text = FormatSeconds(cooldown);
    }

    void ShowVideosLeft(int? videos)
    {
        if (videos == shownVideosLeft)
            return;
        shownVideosLeft = videos;
        remaining?.Text = videos is > 0 ? QUtil.ParseString(TextId.ClipsLeft, videos) : QUtil.GetString(TextId.ClipsUsedUp);
    }

    /// <summary>Formats seconds as minutes and seconds, with hours if there are any.</summary>
    internal static string FormatSeconds(int seconds) =>
        string.Create(CultureInfo.InvariantCulture, $"{(seconds < 3600 ? "" : $"{seconds / 3600}:")}{seconds / 60 % 60:D2}:{seconds % 60:D2}");
}
