using Morvane.Engine;

namespace QProject;

public sealed partial class ControlMission
{
    /// <summary>By the server's clock the rewards of the endless mode begin anew; without an end to go by, the player's clock must be about right.</summary>
    public bool ReCheckWithServerRefreshReward()
    {
        var bonus = Screens.dailyBonusGuiController;
        var now = bonus.RealDateTime.AddSeconds((int)Clock.RealTime - bonus.TimeCheckServerTime);
        return Record.TimeServerRefreshRewardEndless != 0
            ? now.Ticks > Record.TimeServerRefreshRewardEndless
            : (Clock.LocalNow - now).Duration() < TimeSpan.FromDays(1);
    }
}
