using Morvane.Engine;

namespace QProject;

/// <summary>The reward for reaching a wave of the endless mode, or a marker that it was paid.</summary>
public sealed class EndlessRewardCard : Component
{
    public Label wave;
    public Amount gold, cash;
    public SceneObject taken;

    public void Show(ConfigEndlessRewardRecord reward, bool isPaid)
    {
        wave.Text = QUtil.ParseString(TextId.Wave, reward.Wave);
        gold.Text = QUtil.GetStringFormatNum(EndlessMode.CalculatePaidGold(reward.FirstRewardGold));
        cash.Text = QUtil.GetStringFormatNum(EndlessMode.CalculatePaidCash(reward.RewardCash));
        gold.SceneObject.SetActive(!isPaid && reward.FirstRewardGold > 0);
        cash.SceneObject.SetActive(!isPaid && reward.RewardCash > 0);
        taken.SetActive(isPaid);
    }
}
