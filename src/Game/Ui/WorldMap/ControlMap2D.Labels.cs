using Morvane.Engine;

namespace QProject;

// Money and rank along the map's upper edge.
public sealed partial class ControlMap2D
{
    /// <summary>Cash, in spite of its name.</summary>
    public Purse lbgold;
    /// <summary>Gold, in spite of its name.</summary>
    public Purse lbcash;
    public Label lblevel;
    public Bar levelProgressBar;

    void GameMoneyChange() => lbgold.Text = QUtil.GetStringFormatNum(Game.gameMoney);

    void PayMoneyChange() => lbcash.Text = QUtil.GetStringFormatNum(Game.payMoney);

    void GameMoneyChangeInvi() => lbgold.Text = QUtil.GetStringFormatNum(Record.gameMoney);

    void PayMoneyChangeInvi() => lbcash.Text = QUtil.GetStringFormatNum(Record.payMoney);

    public void UpdateGoldAndCash()
    {
        GameMoneyChange();
        PayMoneyChange();
    }

    void ShowRank()
    {
        lblevel.Text = $"{QUtil.GetString(TextId.Rank)} {QUtil.GetStringFormatNum(Game.level)}";
        rankIconController.InitIcon(Game.level);
        if (Tables.configQuestMission.GetMissionRecord(Game.levelQuestMission) is { } rank)
            UpdateLevelProgessBar((float)Game.currSkull / rank.SkullsNeeded);
    }

    /// <summary>Shows the progress towards the next rank, 0 to 1.</summary>
    public void UpdateLevelProgessBar(float percent) => levelProgressBar.Value = percent;

    void LevelChange()
    {
        ShowRank();
        Refresh();
        if (Game.level == QDefine.MAX_DAILY_MISSION_SHOW)
        {
            Game.dailyQuestManager.OrNull()?.Init(force: false);        // actions count from now on
            Game.CallUnlockDailyQuest();
        }
        ActiveTriggerPromo(isCrtPackExpired: true);
        if (Game.level < QDefine.LEVEL_UNLOCK_CHALLENGE_MODE)
            return;
        Game.CreateChallengeMission();
        AddChallengeIcon();
    }
}
