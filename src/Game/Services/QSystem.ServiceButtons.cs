using Morvane.Engine;

namespace QProject;

// The map's buttons for the game service and the social network.
public sealed partial class QSystem
{
    /// <summary>Gold for liking the game's page.</summary>
    public int receiveGoldLiked = 10;

    /// <summary>Shows the buttons of the services on the map, once the player knows the game.</summary>
    public void ShowIconFacebookAndGoogle() => ShowGoogleServiceOnMap(curSceneID == SceneID.Map && (IsFirstTutorialDone || !isShowFirstPlay));

    public static void ShowGoogleServiceOnMap(bool isShow) => GuiManager.FindMap()?.btnLeaderBoard.OrNull()?.SetActive(isShow);

    /// <summary>Does not check the network, because the actions do this themselves.</summary>
    public static void ExecuteFunctionWithNetworkStatus(Action callback) => callback();

    [Message]
    public void OpenLeaderBoard() => ExecuteFunctionWithNetworkStatus(() =>
    {
        if (!gPGSManager.isSignedIn() && gamecenterMng.OrNull()?.IsAlreadyInitGC() == true)
            QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.LeaderboardNeedsSignIn));
        else
            SignInFirst(() => gPGSManager.ShowLeaderboard(GPGSManager.MissionBoard));
    });

    [Message] public void OpenAchievement() => ExecuteFunctionWithNetworkStatus(() => SignInFirst(gPGSManager.ShowAchievementsUI));

    void SignInFirst(Action action)
    {
        if (gPGSManager.isSignedIn())
        {
            action();
            return;
        }
        QMessageBox.instance.ShowPleaseWait();
        gPGSManager.SignIn(result =>
        {
            QMessageBox.instance.Hide();
            if (result == GPGSResult.SUCCESS)
                action();
            else
                QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.SignInFailed));
        });
    }

    [Message]
    public void FBLikeClick() => ExecuteFunctionWithNetworkStatus(() => Screens.guiFreeGold.Show(isMesgYesNo: true, isLikeFB: true,
        QUtil.GetString(TextId.LikePageTitle), QUtil.GetString(TextId.LikePageMessage), receiveGoldLiked, 0, GiveGift: false));

    public void FBAddFriendClick(bool autologin) => ExecuteFunctionWithNetworkStatus(() => facebookEventManager.OrNull()?.AddFriend(autologin));

    public void FBGetFriendClick() => FBAddFriendClick(autologin: true);

    [Message]
    public void FBAddFriendBtnClick()
    {
        CallNewFriendNotifications();
        FBAddFriendClick(autologin: false);
    }

    [Message] public void ActivityBtnClick() => ExecuteFunctionWithNetworkStatus(GetSocialManager.ShowActivities);

    /// <summary>Does nothing, because there is no list of notifications.</summary>
    [Message] public void NotificationBtnClick() { }
}
