using Morvane.Engine;

namespace QProject;

public sealed partial class FBUserInfo
{
    public bool avatarWasSeted() => avatar != null;

    public void setAvatar(Texture picture) => avatar = picture;
}
