using Morvane.Engine;

namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class FBUserInfo
{
    public bool avatarWasSeted() => avatar != null;

    public void setAvatar(Picture picture) => avatar = picture;
}
