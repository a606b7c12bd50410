namespace QProject;

public sealed partial class FacebookFriendList
{
    public int GetInvitableListSize() => fbInvitableList.flist.Count;

    public int AddInfoToMyFriends(FBUserInfo ifo) => fbMyFriends.AddFriend(ifo);

    public int AddInfoToInvitableList(FBUserInfo ifo) => fbInvitableList.AddFriend(ifo);

    public bool RemoveInfoFromInvitableList(string id) => fbInvitableList.RemoveFriend(id);

    public void AddFriendIdToInvitedList(string id) => strInvitedList = string.IsNullOrEmpty(strInvitedList) ? id : $"{strInvitedList};{id}";

    public void AddFriendIdToInvitedList(List<string>? Ids)
    {
        if (Ids is { Count: > 0 })
            AddFriendIdToInvitedList(string.Join(';', Ids));
    }

    public bool IsIdAvailableInInvitedList(string id) => strInvitedList?.Contains(id) == true;
}
