using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Beside a button that asks for a video that pays gold: it can be pressed only while one is ready. Without a network it can, too, and
/// tells why there is none.
/// </summary>
public sealed class VideoButton : Component
{
    /// <summary>After each video it rests for a while. For whoever needs to watch none every such button does.</summary>
    public bool restsAfterEach;

    TagButton face;
    Button button;
    int caption, shownRest;

    protected override void OnCreated()
    {
        face = GetComponent<TagButton>()!;
        button = GetComponent<Button>()!;
        caption = face.TextId;
    }

    protected override void OnFrame()
    {
        int rest = restsAfterEach || MyTools.IsFreeOfVideos ? (int)(MyTools.RestOfGold / 1000) : 0;
        button.Enabled = rest == 0
            && (AdsManager.instance.IsMediationAvaiable(AdsManager.MEDIATION_TYPE.REWARDED_VIDEO) || !QSystem.HasInternetStatus());
        if (rest == shownRest)
            return;
        shownRest = rest;
        face.TextId = rest == 0 ? caption : 0;
        face.Text = string.Create(CultureInfo.InvariantCulture, $"{(rest < 3600 ? "" : $"{rest / 3600}:")}{rest / 60 % 60:D2}:{rest % 60:D2}");
    }
}
