using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A list of friends. Those who can be invited can be selected.</summary>
public sealed partial class FriendItemEvent : Component
{
    const int REWARDS_FOR_1ST_LOGIN_BY_GOLD = 10;
    const float RowHeight = 80;

    /// <summary>Number of friends that fit without scrolling.</summary>
    const int FriendsInView = 5;
    const string RowTemplate = "Prefab/UI/Account/Friend";

    public ScrollView MyPanel;
    public SceneObject TaskGrid, buttonInvite, buttonLogin, goFirstTimeRewardHint;
    public Label emptyWarning, lbFirstTimeRewardHint;

    readonly List<FriendItem> listFriendItem = [];

    /// <summary>Whether the rows exist.</summary>
    [Runtime] public bool isCached;
    [Runtime] public GuiFBEvent.FriendlistSubTab curTab;

    /// <summary>Whether to pay the reward for the first login as soon as the player is logged in.</summary>
    [Runtime] public bool isListenningLoginFB;

    static FacebookManager? Network => Game.facebookEventManager.OrNull()?.facebookManager;

    static bool IsLoggedIn => Network?.IsLoggedIn() == true;

    bool IsForInvitations => curTab == GuiFBEvent.FriendlistSubTab.InvitableFriends;

    public void Init(GuiFBEvent.FriendlistSubTab tab, FBUserList list)
    {
        curTab = tab;
        if (!isCached)
            CreateRows(list);
        emptyWarning.SceneObject.SetActive(listFriendItem.Count == 0);
        emptyWarning.Text = IsLoggedIn ? "" : QUtil.GetString(IsForInvitations ? TextId.SignInToInvite : TextId.SignInToSeeFriends);
        buttonLogin.SetActive(listFriendItem.Count == 0);
        buttonInvite.SetActive(IsForInvitations || IsLoggedIn);
        buttonInvite.GetComponent<Button>()!.Enabled = !IsForInvitations;
        bool hasLoginReward = !IsLoggedIn && !Record.IsGetGoldFor1stLoginFB;
        goFirstTimeRewardHint.SetActive(hasLoginReward);
        lbFirstTimeRewardHint.Text = QUtil.ParseString(TextId.FirstSignInReward, REWARDS_FOR_1ST_LOGIN_BY_GOLD);
        isListenningLoginFB &= !hasLoginReward;
        Show();
    }

    /// <summary>Hides everything while the friends are being loaded.</summary>
    public void HideAll()
    {
        foreach (var element in (ReadOnlySpan<SceneObject>)[emptyWarning.SceneObject, buttonInvite, buttonLogin, goFirstTimeRewardHint])
            element.SetActive(false);
    }

    /// <summary>
    /// Creates a row for each friend. Friends who have been invited get no row, but keep their index in the list.
    /// </summary>
    void CreateRows(FBUserList list)
    {
        foreach (var old in listFriendItem)
            old.SceneObject.DestroyNow();
        listFriendItem.Clear();
        for (int index = 0; index < list.flist.Count; index++)
        {
            var friend = list.flist[index];
            if (IsForInvitations && Game.listToInviteByUniqueId.Contains(QUtil.ParseUniqueIdFromAvatarUrlFB(friend.fbAvatarUrl)))
                continue;
            var row = Resources.Template(RowTemplate)!.Create(TaskGrid.Transform).GetComponent<FriendItem>()!;
            row.SceneObject.Name = $"Friend{index + 1}";
            row.GetComponent<DragScroll>()!.Enabled = IsForInvitations || list.flist.Count > FriendsInView;
            row.Init(friend.fbId, friend.fbName, friend.fbAvatarUrl, curTab, index);
            listFriendItem.Add(row);
        }
        isCached = list.flist.Count > 0;
    }

    public void Show()
    {
        MyPanel.ResetPosition();
        for (int row = 0; row < listFriendItem.Count; row++)
        {
            listFriendItem[row].Transform.LocalPosition = new Vector3(0, -RowHeight * row, 0);
            listFriendItem[row].Show();
        }
    }

    protected override void OnPhysicsStep()
    {
        if (IsForInvitations && buttonInvite.GetComponent<Button>() is { } invite)
            invite.Enabled = Network?.listToInvite.Count > 0;
        if (!isListenningLoginFB || !IsLoggedIn)
            return;
        isListenningLoginFB = false;
        PayFirstLogin();
    }

    static void PayFirstLogin()
    {
        if (Record.IsGetGoldFor1stLoginFB)
            return;
        Record.IsGetGoldFor1stLoginFB = true;
        var gold = new Reward(RewardKind.Gold, REWARDS_FOR_1ST_LOGIN_BY_GOLD);
        Game.Grant(gold, "first log-in");
        Game.trackingManager.OrNull()?.LogGA_Received(gold, TrackingManager.GAGameLocation.OTHERS);
    }

    /// <summary>Invitations would be sent in the social network's own window. This only reports a missing connection.</summary>
    [Message]
    public void OnBtnInviteClick()
    {
        if (!Device.HasNetwork || !Game.isNetworkAvailable)
            QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.ClipsNeedNetwork));
    }

    [Message]
    public void OnBtnLoginClick()
    {
        isCached = false;
        Game.FBGetFriendClick();
        isListenningLoginFB |= !Record.IsGetGoldFor1stLoginFB;
    }
}
