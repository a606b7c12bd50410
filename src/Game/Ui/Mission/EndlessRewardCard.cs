using Morvane.Engine;

namespace QProject;

/// <summary>The reward for reaching a wave of the endless mode, or a marker that it was paid.</summary>
public sealed class EndlessRewardCard : Component
{
    public Label wave;
    public Amount gold, cash;
    public SceneObject taken;

    public void Show(ConfigEndlessRewardRecord reward, bool isTaken)
    {
        wave.Text = QUtil.ParseString(TextId.Wave, reward.Wave);
        gold.Text = QUtil.GetStringFormatNum(EndlessMode.PaidGold(reward.FirstRewardGold));
        cash.Text = QUtil.GetStringFormatNum(EndlessMode.PaidCash(reward.RewardCash));
        gold.SceneObject.SetActive(!isTaken && reward.FirstRewardGold > 0);
        cash.SceneObject.SetActive(!isTaken && reward.RewardCash > 0);
        taken.SetActive(isTaken);
    }
}
