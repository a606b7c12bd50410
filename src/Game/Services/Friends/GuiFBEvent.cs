using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The screen with the player's friends: the rewards for them, those who play, and those who can be invited. The map has no
/// button for it as long as no social network is connected.
/// </summary>
public sealed partial class GuiFBEvent : Component
{
    public enum FriendlistSubTab { MyFriends = 0, InvitableFriends = 1 }

    const int INVITE_FRIEND_MARKER_FRIENDNUM_INDEX = 0, INVITE_FRIEND_MARKER_GOLDREWARD_INDEX = 1;
    const int GET_FRIENDLIST_TIMEOUT = 30;

    /// <summary>Numbers of friends, and the gold that each pays.</summary>
    static readonly int[][] INVITE_FRIEND_MARKER = [[3, 10], [10, 20], [15, 30], [20, 40]];

    public SceneObject loadingObj, goTabs, leftboardInfo, claimButton, rewardInfo;
    public List<SceneObject> tabs = [], friendMarker = [];
    public ProgressBar UIProgress;
    public Label currentProgress, totalRequest, rewardAmount;
    public FriendItemEvent myFriendBoard, invitableFriendBoard;

    [Runtime] public bool isWaitToLoadList;

    /// <summary>The milestone that can be claimed now; -1 for none.</summary>
    [Runtime] public int currentMarker = -1;
    [Runtime] public float getFriendListTimer;

    static FacebookFriendList Friends => Record.friendlist ??= new FacebookFriendList();

    static int currentNumOfFriend => Friends.CountMyFriendList() + Record.numOfOtherFriend;

    static bool AreListsLoaded => Friends.fbMyFriends.isCache && Friends.fbInvitableList.isCache;

    /// <summary>Called once, when the screen is created. Hides it until it is opened.</summary>
    public void Init()
    {
        for (int i = 0; i < friendMarker.Count; i++)
            friendMarker[i].Transform.Find("Friends")!.SceneObject.GetComponent<Label>()!.Text =
                QUtil.ParseString(TextId.FriendCount, INVITE_FRIEND_MARKER[i][INVITE_FRIEND_MARKER_FRIENDNUM_INDEX]);
        SceneObject.SetActive(false);
    }

    /// <param name="forceShowWithoutFB">Whether to open without waiting for the network.</param>
    public void ShowFriendList(bool forceShowWithoutFB)
    {
        if (Game.subMapState == SubMapState.MAP_STATE_NONE)
            Game.subMapState = SubMapState.MAP_STATE_FRIENDLIST;
        Screens.ShowShow(SceneObject);
        goTabs.SetActive(false);
        TabMyFriend_Click();
        isWaitToLoadList = !forceShowWithoutFB && !AreListsLoaded;
        loadingObj.SetActive(isWaitToLoadList);
        leftboardInfo.SetActive(!isWaitToLoadList);
        getFriendListTimer = 0;
        if (isWaitToLoadList)
            myFriendBoard.HideAll();
        else
            ShowLists();
    }

    protected override void OnPhysicsStep()
    {
        if (!isWaitToLoadList)
            return;
        getFriendListTimer += Clock.FixedStep;
        isWaitToLoadList = !AreListsLoaded && getFriendListTimer <= GET_FRIENDLIST_TIMEOUT;
        if (isWaitToLoadList)
            return;
        loadingObj.SetActive(false);
        if (AreListsLoaded)
            ShowLists();
        else
            QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.FriendsDidNotLoad), Hide);
    }

    void ShowLists()
    {
        leftboardInfo.SetActive(true);
        UpdateRewards();
        if (Game.facebookEventManager.OrNull()?.facebookManager is { } network)
            (network.listToInvite, network.listNameToInvite) = ([], []);
        myFriendBoard.Init(FriendlistSubTab.MyFriends, Friends.fbMyFriends);
        invitableFriendBoard.Init(FriendlistSubTab.InvitableFriends, Friends.fbInvitableList);
    }

    static bool IsClaimed(int marker) => Record.getRewardsFriendsInfo?.ElementAtOrDefault(marker) > 0;

    /// <summary>Updates the rewards. Returns whether a milestone can be claimed.</summary>
    bool UpdateRewards()
    {
        int friends = currentNumOfFriend, highestGoal = INVITE_FRIEND_MARKER[^1][INVITE_FRIEND_MARKER_FRIENDNUM_INDEX];
        int next = Enumerable.Range(0, INVITE_FRIEND_MARKER.Length).FirstOrDefault(static marker => !IsClaimed(marker), -1);
        currentMarker = next >= 0 && INVITE_FRIEND_MARKER[next][INVITE_FRIEND_MARKER_FRIENDNUM_INDEX] <= friends ? next : -1;
        currentProgress.Text = Format(Math.Min(friends, highestGoal));
        totalRequest.Text = Format(highestGoal);
        rewardAmount.Text = Format((next >= 0 ? INVITE_FRIEND_MARKER[next] : INVITE_FRIEND_MARKER[^1])[INVITE_FRIEND_MARKER_GOLDREWARD_INDEX]);
        for (int i = 0; i < friendMarker.Count; i++)
            friendMarker[i].SetActive(!IsClaimed(i));
        rewardInfo.SetActive(next >= 0);
        UIProgress.Value = (float)friends / highestGoal;
        // Without a social network there are no friends, so nothing can be claimed.
        claimButton.SetActive(false);
        return currentMarker != -1;

        static string Format(int number) => number.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>Called by the map every few minutes to check for news. Without a network there are none.</summary>
    public void CheckUpdateNotifier() { }

    [Message]
    public void TabMyFriend_Click()
    {
        myFriendBoard.SceneObject.SetActive(true);
        invitableFriendBoard.SceneObject.SetActive(false);
        for (int i = 0; i < tabs.Count; i++)
            tabs[i].GetComponent<Button>()!.Enabled = i != (int)FriendlistSubTab.MyFriends;
    }

    /// <summary>The friends who can be invited are listed in the network's own window.</summary>
    [Message] public void TabInvitableFriend_Click() => Game.facebookEventManager.OrNull()?.OpenAppRequest(autoLogin: true);

    public void Hide()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_FRIENDLIST)
            Game.subMapState = SubMapState.MAP_STATE_NONE;
        isWaitToLoadList = false;
        GuiManager.FindMap()?.waitingbackfromquest = false;
        Screens.HideHide(SceneObject);
    }

    [Message]
    public void OnBtnExitClick()
    {
        Hide();
        if (QTutorialManager.isActiveTutorial2)
            QTutorialManager.CompleteTutorial2();
    }
}
