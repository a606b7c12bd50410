namespace QProject;

/// <summary>The player's account in a social network. None is attached: nobody is ever logged in.</summary>
public sealed class FacebookManager
{
    /// <summary>The friends who were ticked for an invitation.</summary>
    public List<string> listToInvite = [];

    /// <summary>The rows in which they stand.</summary>
    public List<string> listNameToInvite = [];

    public bool IsLoggedIn() => false;
}
