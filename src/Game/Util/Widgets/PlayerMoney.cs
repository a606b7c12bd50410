using Morvane.Engine;

namespace QProject;

/// <summary>Keeps on show how much cash and gold the player has.</summary>
public sealed class PlayerMoney : Component
{
    public Purse gold, cash;

    protected override void OnEnabled()
    {
        if (!QSystem.IsInstanceValid())
            return;
        QSystem.instance.GamemoneyChange += Refresh;
        QSystem.instance.PaymoneyChange += Refresh;
        QSystem.instance.GamemoneyChangeInvi += Refresh;
        QSystem.instance.PaymoneyChangeInvi += Refresh;
        Refresh();
    }

    protected override void OnDisabled()
    {
        if (!QSystem.IsInstanceValid())
            return;
        QSystem.instance.GamemoneyChange -= Refresh;
        QSystem.instance.PaymoneyChange -= Refresh;
        QSystem.instance.GamemoneyChangeInvi -= Refresh;
        QSystem.instance.PaymoneyChangeInvi -= Refresh;
    }

    void Refresh()
    {
        gold.Text = QUtil.GetStringFormatNum(QSystem.instance.payMoney);
        cash.Text = QUtil.GetStringFormatNum(QSystem.instance.gameMoney);
    }
}
