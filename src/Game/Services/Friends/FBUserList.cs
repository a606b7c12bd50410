namespace QProject;

/// <summary>People of the social network, in the order in which it named them.</summary>
public sealed partial class FBUserList
{
    public List<FBUserInfo> flist = [];

    /// <summary>The network has answered.</summary>
    public bool isCache;
}
