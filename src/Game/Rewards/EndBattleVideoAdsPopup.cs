using Morvane.Engine;

namespace QProject;

/// <summary>Offers gold for a video, beside the result.</summary>
public sealed class EndBattleVideoAdsPopup : Component
{
    /// <summary>Key of the day on which the player disabled the offer.</summary>
    const string notShowToday = "notshow_doubleRewardAds_24h";

    public Label des, lbgold;

    /// <summary>The check mark for no more offers today.</summary>
    public SceneObject goCheckIconDoNotShowToday;

    /// <summary>Month and day as one number, such as 1231.</summary>
    static int Today
    {
        get
        {
            var now = Clock.LocalNow;
            return now.Month * 100 + now.Day;
        }
    }

    public static bool IsEnabledToday => Preferences.GetInt(notShowToday, -1) != Today;

    public void Show(bool isWon)
    {
        des.TextId = isWon ? TextId.GiftAfterWin : TextId.GiftAfterDefeat;
        lbgold.Text = $"{AdsManager.GoldPerVideo}";
        SceneObject.SetActiveWithChildren(true);
        goCheckIconDoNotShowToday.SetActive(false);
        GuiWatchVideo2.WasOfferedAfterBattle = true;
    }

    [Message]
    public void OnWatchVideoClick()
    {
        OnCloseClick();
        Game.needIgnoredNextAds = true;
        AdsManager.instance.RequestVideo(Game.IsWin ? AdsManager.MEDIATION_STATE.WINGAME : AdsManager.MEDIATION_STATE.FAILEDBATTLE);
    }

    [Message] public void OnCloseClick() => SceneObject.SetActive(false);

    [Message]
    public void CheckNotShowRewardClick()
    {
        Preferences.SetInt(notShowToday, Today);
        OnCloseClick();
    }
}
