using Morvane.Engine;

namespace QProject;

/// <summary>A friend in a list. Friends who can be invited have a check box.</summary>
public sealed partial class FriendItem : Component
{
    public Label friendName;
    public PictureWidget friendAvatar;
    public SceneObject checkboxUncheck, checkboxChecked;

    [Runtime] public string friendId = "", friendAvatarUrl = "", friendIdFromAvatarUrl = "";

    /// <summary>Index of the friend in the network's list.</summary>
    [Runtime] public int idxOfList = -1;
    [Runtime] public GuiFBEvent.FriendlistSubTab currentTab;
    [Runtime] public bool isChecked, isAvatarLoaded;

    bool isClickableCell => currentTab == GuiFBEvent.FriendlistSubTab.InvitableFriends;

    public void Init(string idOfFriend, string nameOfFriend, string avatarOfFriend, GuiFBEvent.FriendlistSubTab cTab, int idx)
    {
        (friendId, friendAvatarUrl, currentTab, idxOfList) = (idOfFriend, avatarOfFriend, cTab, idx);
        friendName.Text = nameOfFriend;
        if (isClickableCell && avatarOfFriend != "")
            friendIdFromAvatarUrl = QUtil.ParseUniqueIdFromAvatarUrlFB(avatarOfFriend);
    }

    public void Show()
    {
        SceneObject.SetActive(true);
        isChecked = false;
        ToggleCheckbox(isInit: true);
    }

    public void ToggleCheckbox(bool isInit)
    {
        isChecked ^= isClickableCell && !isInit;
        checkboxChecked.SetActive(isClickableCell && isChecked);
        checkboxUncheck.SetActive(isClickableCell && !isChecked);
    }

    /// <summary>Shows the friend's avatar as soon as it is loaded.</summary>
    protected override void OnPhysicsStep()
    {
        if (isAvatarLoaded || idxOfList < 0 || Record.friendlist is not { } friends)
            return;
        var list = isClickableCell ? friends.fbInvitableList : friends.fbMyFriends;
        if (list.flist.ElementAtOrDefault(idxOfList)?.avatar is not { } avatar)
            return;
        friendAvatar.Picture = avatar;
        isAvatarLoaded = true;
    }

    [Message]
    public void OnRowClick()
    {
        if (!isClickableCell || Game.facebookEventManager.OrNull()?.facebookManager is not { } network)
            return;
        ToggleCheckbox(isInit: false);
        UpdateInvitation(network.listToInvite, friendId);
        UpdateInvitation(Game.listToInviteByUniqueId, friendIdFromAvatarUrl);
        UpdateInvitation(network.listNameToInvite, Name);
    }

    void UpdateInvitation(List<string> list, string entry)
    {
        list.Remove(entry);
        if (isChecked)
            list.Add(entry);
    }
}
