namespace QProject;

/// <summary>The player's account in a social network. None is connected, so the player is never logged in.</summary>
public sealed class FacebookManager
{
    /// <summary>Ids of the friends who are selected for an invitation.</summary>
    public List<string> listToInvite = [];

    /// <summary>Names of their rows in the list.</summary>
    public List<string> listNameToInvite = [];

    public bool IsLoggedIn() => false;
}
