namespace QProject;

/// <summary>The player's friends in the social network.</summary>
public sealed partial class FacebookFriendList
{
    /// <summary>Ids of invited friends, with ";" between them.</summary>
    public string? strInvitedList = "";

    /// <summary>No network ever tells who plays, too.</summary>
    public int CountMyFriendList() => 0;
}
