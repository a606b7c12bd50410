namespace QProject;

public sealed partial class FriendItem
{
    public void SetIdAndAvatarUrl(string id, string avatarUrl) => (friendId, friendAvatarUrl) = (id, avatarUrl);
}
