using Morvane.Engine;

namespace QProject;

// The endless mode pays each wave's bonus once a reward period; a refresh begins a new one.
public sealed partial class QSystem
{
    public void RefreshEndlessWaveReward()
    {
        if (isUseCheat)
        {
            RefreshEndlessWaveRewardCheatMode();
            return;
        }
        BeginEndlessPeriod(TimeSpan.FromDays(QDefine.NUM_OF_DAYS_REFRESH_ENDLESS_REWARD));
    }

    public void RefreshEndlessWaveRewardCheatMode()
    {
        var period = TimeSpan.FromHours(QDefine.NUM_OF_HOURS_REFRESH_ENDLESS_REWARD_FOR_CHEAT);
        userData.TimeRefreshRewardEndless = (Clock.LocalNow + period).Ticks;
        BeginEndlessPeriod(period);
    }

    /// <summary>The server has told its time: the period ends so much after it.</summary>
    public void UpdateRealTimeToRefreshRewardsEndless(DateTime realDateTime, bool applyWithCheat) =>
        userData.TimeServerRefreshRewardEndless = (realDateTime + (isUseCheat && applyWithCheat
            ? TimeSpan.FromHours(QDefine.NUM_OF_HOURS_REFRESH_ENDLESS_REWARD_FOR_CHEAT)
            : TimeSpan.FromDays(QDefine.NUM_OF_DAYS_REFRESH_ENDLESS_REWARD))).Ticks;

    /// <summary>Without a server time the end stays open until one arrives.</summary>
    void BeginEndlessPeriod(TimeSpan length)
    {
        userData.CurrentBonusEndlessWave = userData.CurrentBoxBonusEndlessWave = 0;
        userData.TimeServerRefreshRewardEndless =
            Server.HaveServerTime ? (DateTime.FromFileTime(Server.lServerTime) + length).Ticks : 0;
    }
}
