using Morvane.Engine;

namespace QProject;

/// <summary>Somebody in the social network.</summary>
public sealed class FBUserInfo(string id, string name, string avatarurl)
{
    public string fbId = id;
    public string fbName = name;
    public string fbAvatarUrl = avatarurl;
    public Picture? avatar;

    public bool avatarWasSeted() => avatar != null;

    public void setAvatar(Picture picture) => avatar = picture;
}
