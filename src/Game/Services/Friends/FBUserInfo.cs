using Morvane.Engine;

namespace QProject;

/// <summary>A user of the social network.</summary>
public sealed partial class FBUserInfo(string id, string name, string avatarurl)
{
    public string fbId = id;
    public string fbName = name;
    public string fbAvatarUrl = avatarurl;
    public Texture? avatar;
}
