using Morvane.Engine;

namespace QProject;

public sealed partial class FacebookEventManager
{
    public string? linkToStore;
    public bool requestLoadAvatar;
    public bool isAllFriendlistAvatarLoaded;
    public int indexToLoad = -1;
    public bool waitForCurrentLoad;
    public string myFBAvatarUrl = "";
    public string myDisplayName = "";
    public bool IsCompletedGetUserAvatar;
    public bool IsCompletedLoadMyDisplayName;
    public bool IsReqLoadMyInfo = true;
    public bool IsReqLoadMyAvatarUrl = true;

    public delegate void LoadPictureCallback(Texture picture, string id);

    public static bool isFBLogin => false;

    public static bool USE_PERMISSION_FACEBOOK => false;

    public void LogPurchase(float purchaseValue, ReportValues? parameters) { }

    // Accounts and permissions.
    public void CheckLoginFaceBookAndDoAction(Action? onComplete, bool autoLogin) { }

    public void CallQuickLogin() { }

    public void OnLoginFacebookFail() { }

    public void OnPermissionFail() { }

    public void DoPublishAction(Action? onComplete) { }

    public static bool isDeclinedPublishActionsPermission(string jsonData) => false;

    public void UpdatePublishPermission(bool val) { }

    public void checkPublishPermissionGranted(string loginJsonData) { }

    public void AddFriendRefactor(bool autoLogin) { }

    public void OpenAppRequestRefactor(bool autoLogin) { }

    public void GetGoldInvitedFB() { }

    // Posts and the game's page.
    public void FeedScoreAchievement(int totalScore, bool autoLogin) { }

    public void FeedScoreAchievementRefactor(int totalScore, bool autoLogin) { }

    public void FeedAchievement(int achiId, string achiName, string desciption, int goldReward, bool autoLogin) { }

    public void FeedAchivementRefactor(int achiId, string achiName, string desciption, int goldReward, bool autoLogin) { }

    public void DoActionFeedAchievement(int achiId, int goldReward, bool isBossAchievement, string description) { }

    public void FeedBattleEndlessResults(bool autoLogin, int wave, int zombieKilled) { }

    public void FeedBattkeEndessResultsRefactor(bool autoLogin, int wave, int zombieKilled) { }

    public void OpenFanpageRefactor(bool autoLogin) { }

    public void CheckLikedPage(bool autoLogin) { }

    public void CheckLikedPageExc() { }

    public void TakeScreenShot(string mess) { }

    // Names and avatars.
    public void UpdateLoadMyInfos() { }

    public void LoadMyAvatarUrl() { }

    public void UpdateLoadFriendAvatar() { }

    public void LoadAllAvatars() { }

    public void LoadFriendAvatarIdx() { }

    public void LoadInvitableAvatarIdx() { }

    public void LoadPictureWithUrl(string url, string id, LoadPictureCallback callback) { }

    public void LoadPictureUrlAPI(string url, Action<string> callback) { }
}
