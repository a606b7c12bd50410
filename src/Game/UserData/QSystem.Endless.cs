using Morvane.Engine;

namespace QProject;

// The endless mode pays the bonus of each wave only once in a reward period. A refresh starts a new period.
public sealed partial class QSystem
{
    public void RefreshEndlessWaveReward()
    {
        if (isUseCheat)
        {
            RefreshEndlessWaveRewardCheatMode();
            return;
        }
        StartEndlessPeriod(TimeSpan.FromDays(QDefine.NUM_OF_DAYS_REFRESH_ENDLESS_REWARD));
    }

    public void RefreshEndlessWaveRewardCheatMode()
    {
        var period = TimeSpan.FromHours(QDefine.NUM_OF_HOURS_REFRESH_ENDLESS_REWARD_FOR_CHEAT);
        userData.TimeRefreshRewardEndless = (Clock.LocalNow + period).Ticks;
        StartEndlessPeriod(period);
    }

    /// <summary>Called when the server's time has arrived. The period ends at a fixed interval after it.</summary>
    public void UpdateRealTimeToRefreshRewardsEndless(DateTime realDateTime, bool applyWithCheat) =>
        userData.TimeServerRefreshRewardEndless = (realDateTime + (isUseCheat && applyWithCheat
            ? TimeSpan.FromHours(QDefine.NUM_OF_HOURS_REFRESH_ENDLESS_REWARD_FOR_CHEAT)
            : TimeSpan.FromDays(QDefine.NUM_OF_DAYS_REFRESH_ENDLESS_REWARD))).Ticks;

    /// <summary>Without the server's time, the end of the period stays open until it arrives.</summary>
    void StartEndlessPeriod(TimeSpan length)
    {
        userData.CurrentBonusEndlessWave = userData.CurrentBoxBonusEndlessWave = 0;
        userData.TimeServerRefreshRewardEndless =
            Server.HaveServerTime ? (DateTime.FromFileTime(Server.lServerTime) + length).Ticks : 0;
    }
}
