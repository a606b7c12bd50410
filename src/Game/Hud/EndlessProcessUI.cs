using Morvane.Engine;

namespace QProject;

/// <summary>Shows the current wave of the endless mode, and the next bonus.</summary>
public sealed class EndlessProcessUI : Component
{
    const int WavesToBonus = 5, LastFixedBonusWave = 45;

    /// <summary>The current wave, and the one that pays the next bonus.</summary>
    public Label lbWave, lbNext;
    public Amount gold, cash;

    /// <summary>Shown in place of gold and cash if the reel will select the bonus.</summary>
    public SceneObject goRewardBox;

    public void UpdateWave(int wave)
    {
        SceneObject.SetActive(true);
        lbWave.Text = QUtil.ParseString(TextId.Wave, wave);
        int next = (wave + WavesToBonus - 1) / WavesToBonus * WavesToBonus;
        if (!Tables.configEndlessReward.GetRewardByWave(next, out int goldAmount, out int cashAmount))
            return;
        lbNext.Text = QUtil.ParseString(TextId.Wave, next);
        bool isFirst = next <= LastFixedBonusWave && Record.CurrentBonusEndlessWave < next;
        gold.SceneObject.SetActive(isFirst && goldAmount > 0);
        cash.SceneObject.SetActive(isFirst && cashAmount > 0);
        goRewardBox.SetActive(!isFirst);
        gold.Text = QUtil.GetStringFormatNum(EndlessMode.CalculatePaidGold(goldAmount));
        cash.Text = QUtil.GetStringFormatNum(EndlessMode.CalculatePaidCash(cashAmount));
    }
}
