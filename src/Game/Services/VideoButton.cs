using System.Globalization;
using LAdModule;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Beside a button that asks for a video that pays gold: it can be pressed only while one is ready, and counts down to the next one.
/// Without a network it can be pressed, too, and tells why there is none.
/// </summary>
public sealed class VideoButton : Component
{
    /// <summary>After each video it rests for a while. For whoever needs to watch none every such button does.</summary>
    public bool restsAfterEach;

    /// <summary>Says how many there are today.</summary>
    public Label? left;

    TagButton face;
    Button button;
    int caption, shownRest;
    int? shownLeft;

    protected override void OnCreated()
    {
        face = GetComponent<TagButton>()!;
        button = GetComponent<Button>()!;
        caption = face.TextId;
    }

    protected override void OnFrame()
    {
        int? videos = AdHelper.GetPlaysLeftToday(AdsManager.Position);
        int rest = videos == 0 || restsAfterEach || MyTools.IsFreeOfVideos ? (int)(MyTools.RestOfGold / 1000) : 0;
        button.Enabled = rest == 0
            && (AdsManager.instance.IsMediationAvaiable(AdsManager.MEDIATION_TYPE.REWARDED_VIDEO) || !QSystem.HasInternetStatus());
        ShowLeft(videos);
        if (rest == shownRest)
            return;
        shownRest = rest;
        if (rest == 0)
            face.TextId = caption;
        else
            face.Text = Write(rest);
    }

    void ShowLeft(int? videos)
    {
        if (videos == shownLeft)
            return;
        shownLeft = videos;
        left?.Text = videos is > 0 ? QUtil.ParseString(TextId.ClipsLeft, videos) : QUtil.GetString(TextId.ClipsUsedUp);
    }

    /// <summary>Seconds as minutes and seconds, and from an hour on with the hours.</summary>
    internal static string Write(int seconds) =>
        string.Create(CultureInfo.InvariantCulture, $"{(seconds < 3600 ? "" : $"{seconds / 3600}:")}{seconds / 60 % 60:D2}:{seconds % 60:D2}");
}
