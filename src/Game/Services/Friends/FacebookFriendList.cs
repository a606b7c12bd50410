namespace QProject;

/// <summary>
/// The player's friends in the social network: those who play, those who can be invited, and those who have been invited.
/// </summary>
public sealed partial class FacebookFriendList
{
    public FBUserList fbInvitableList = new(), fbMyFriends = new();

    /// <summary>Ids of the invited friends, separated by ";".</summary>
    public string? strInvitedList = "";

    public int CountMyFriendList() => fbMyFriends.flist.Count;
}
