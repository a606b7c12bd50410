namespace QProject;

/// <summary>Users of the social network, in the order in which it listed them.</summary>
public sealed partial class FBUserList
{
    public List<FBUserInfo> flist = [];

    /// <summary>Whether the network has answered.</summary>
    public bool isCache;
}
