using Morvane.Engine;

namespace QProject;

public sealed partial class ControlMission
{
    /// <summary>
    /// Whether the server's clock allows new rewards in the endless mode. If no time was saved, the
    /// device's clock must be right to within one day.
    /// </summary>
    public bool ReCheckWithServerRefreshReward()
    {
        var bonus = Screens.dailyBonusGuiController;
        var now = bonus.RealDateTime.AddSeconds((int)Clock.RealTime - bonus.TimeCheckServerTime);
        return Record.TimeServerRefreshRewardEndless != 0
            ? now.Ticks > Record.TimeServerRefreshRewardEndless
            : (Clock.LocalNow - now).Duration() < TimeSpan.FromDays(1);
    }
}
