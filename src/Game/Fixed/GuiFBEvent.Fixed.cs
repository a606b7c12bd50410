namespace QProject;

public sealed partial class GuiFBEvent
{
    /// <summary>
    /// Returns whether a reward can be claimed. Also asks the server for friends who joined through
    /// invitations. They are added when it responds.
    /// </summary>
    public bool NeedToGetReward()
    {
        Game.AskSmartInviteUser(Record.fbid ?? "");
        return UpdateRewards();
    }
}
