using System.Globalization;
using Morvane.Engine;

namespace QProject;

// The endless mode: the reward for each fifth wave, and the best run so far.
public sealed partial class ControlMission
{
    const byte EndlessPosition = 25;

    public SceneObject goRewardEndless, goEndlessHighScore;
    /// <summary>One for each row of the reward table.</summary>
    public List<EndlessRewardCard> goRewardEndlessGrid = [];
    public Label lbWave, lbZombieKilled;
    /// <summary>The guns of the best run, with their levels and skins at that time.</summary>
    public List<ControlWeaponStarLevel> gunUsed = [];

    internal void ShowEndlessMissionInfo()
    {
        ShowMe();
        ShowPanels(isEndless: true);
        ShowPlace(EndlessPosition);
        title.Text = QUtil.GetString(TextId.EndlessModeTitle);
        descript.Text = QUtil.GetString(TextId.EndlessMissionDescription);
        UpdateEndlessReward();
        UpdateEndlessHighScore();
        if (!ControlMap2D.IsEndlessUnlock())
            ShowLock(QUtil.ParseString(TextId.UnlocksAtMission, QDefine.MIN_MISSION_UNLOCK_ENLESS_MISSION), QUtil.GetString(TextId.HowToReachMission));
    }

    void UpdateEndlessReward()
    {
        var rewards = Tables.configEndlessReward.records;
        for (int i = 0; i < goRewardEndlessGrid.Count && i < rewards.Count; i++)
            goRewardEndlessGrid[i].Show(rewards[i], isPaid: Record.CurrentBonusEndlessWave >= rewards[i].Wave);
    }

    void UpdateEndlessHighScore()
    {
        bool hasPlayed = !Record.FirstTimeEndlessMission;
        lbWave.Text = (hasPlayed ? Record.CurrentEndlessWave + 1 : 0).ToString(CultureInfo.InvariantCulture);
        lbZombieKilled.Text = QUtil.GetStringFormatNum(hasPlayed ? Record.CurrentEndlessZombieKilled : 0);
        fileNumber.SceneObject.SetActive(!hasPlayed);
        fileNumber.Text = "MRV-9999";
        foreach (var gun in gunUsed)
            gun.SceneObject.SetActive(false);
        if (!hasPlayed)
            return;
        foreach (var (slot, (gun, levelAndSkin)) in gunUsed.Zip(Record.EndlessGunUsed_v2))
        {
            slot.SceneObject.SetActive(true);
            slot.SetWeapon(gun, levelAndSkin?.ElementAtOrDefault(0) ?? 0, levelAndSkin?.ElementAtOrDefault(1) ?? 0);
        }
    }
}
