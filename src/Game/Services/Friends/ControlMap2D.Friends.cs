using Morvane.Engine;

namespace QProject;

public sealed partial class ControlMap2D
{
    /// <summary>Seconds on the map between two checks for news about friends.</summary>
    const float INVITE_FRIEND_TIME = 300;

    float inviteFriendTime = INVITE_FRIEND_TIME;

    public GuiFBEvent guiFriendListEvent => Screens.guiFriendListEvent;

    void UpdateNotiInviteFriend()
    {
        inviteFriendTime -= Clock.Delta;
        if (inviteFriendTime > 0)
            return;
        inviteFriendTime = INVITE_FRIEND_TIME;
        guiFriendListEvent.CheckUpdateNotifier();
    }
}
