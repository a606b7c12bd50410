namespace QProject;

public sealed partial class GuiFBEvent
{
    /// <summary>The server may know of friends who came by an invitation; it answers later.</summary>
    public bool NeedToGetReward()
    {
        Game.AskSmartInviteUser(Record.fbid ?? "");
        return UpdateRewards();
    }
}
