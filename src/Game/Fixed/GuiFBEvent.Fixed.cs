namespace QProject;

public sealed partial class GuiFBEvent
{
    /// <summary>Also asks the server for friends who came through invitations. Its answer comes later.</summary>
    public bool NeedToGetReward()
    {
        Game.AskSmartInviteUser(Record.fbid ?? "");
        return UpdateRewards();
    }
}
