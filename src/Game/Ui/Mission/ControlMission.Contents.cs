using Morvane.Engine;

namespace QProject;

// Place, difficulty and rewards, and the requirements of a mode that is still locked.
public sealed partial class ControlMission
{
    public Label title, descript, txtMissionDiff;
    public PictureWidget picScene;
    public Pips skulls;
    public Amount lbcashReward, lbgoldReward;
    public SceneObject dailyBonusOB;
    public Stamp lbBonus;

    /// <summary>A barcode, shown if the tag has space for it.</summary>
    public Barcode fileNumber;

    public SceneObject goReward;
    public TagButton btnStart;
    /// <summary>Covers the content of a locked mode.</summary>
    public SceneObject unlockEndLess;

    /// <summary>Show what unlocks the mode, and how to get there.</summary>
    public Label lockEndLessTxt1, lockEndLessTxt2;

    /// <summary>Shows the panels of an ordinary battle, or those of the endless mode.</summary>
    void ShowPanels(bool isEndless)
    {
        goReward.SetActive(!isEndless);
        goRecommend.SceneObject.SetActive(!isEndless);
        goWarning.SetActive(!isEndless);
        goRewardEndless.SetActive(isEndless);
        goEndlessHighScore.SetActive(isEndless);
        unlockEndLess.SetActive(false);
        btnStart.SceneObject.SetActive(true);
    }

    void ShowLock(string reason, string instructions)
    {
        unlockEndLess.SetActive(true);
        btnStart.SceneObject.SetActive(false);
        (lockEndLessTxt1.Text, lockEndLessTxt2.Text) = (reason, instructions);
    }

    void ShowPlace(byte position)
    {
        if (Tables.configPosition.GetConfigByID(position) is not { } place)
            return;
        title.Text = QUtil.GetString(place.nameIDAtPos);
        picScene.Picture = Resources.Texture($"Pictures/places/{place.picAtPos}0");
    }

    void ShowDifficulty(int difficulty)
    {
        txtMissionDiff.Text = QUtil.GetString(difficulty switch { 3 => TextId.Hard, 2 => TextId.Medium, _ => TextId.Easy });
        skulls.Lit = difficulty;
    }

    void ShowRewards(BattleConfig battle)
    {
        lbcashReward.Text = QUtil.GetStringFormatNum(battle.gamemoney);
        lbcashReward.SceneObject.SetActive(battle.gamemoney > 0);
        lbgoldReward.Text = QUtil.GetStringFormatNum(battle.paymoney);
        lbgoldReward.SceneObject.SetActive(battle.paymoney > 0);
        dailyBonusOB.SetActive(battle.biasReward != 1);
        fileNumber.SceneObject.SetActive(battle.biasReward == 1);
        fileNumber.Text = $"MRV-{battle.battleInfoID:D4}";
        lbBonus.Text = $"{QUtil.GetString(TextId.Reward)} x {battle.biasReward}";
    }
}
