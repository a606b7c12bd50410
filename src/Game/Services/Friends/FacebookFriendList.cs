namespace QProject;

/// <summary>The player's friends in the social network: those who play, those who could be invited, and whom he has invited.</summary>
public sealed partial class FacebookFriendList
{
    public FBUserList fbInvitableList = new(), fbMyFriends = new();

    /// <summary>Ids of invited friends, with ";" between them.</summary>
    public string? strInvitedList = "";

    public int CountMyFriendList() => fbMyFriends.flist.Count;
}
