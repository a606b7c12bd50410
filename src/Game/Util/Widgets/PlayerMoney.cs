using Morvane.Engine;

namespace QProject;

/// <summary>Shows the player's cash and gold, and updates them when they change.</summary>
public sealed class PlayerMoney : Component
{
    public Purse gold, cash;

    protected override void OnEnabled()
    {
        if (!QSystem.IsInstanceValid())
            return;
        Game.GamemoneyChange += Refresh;
        Game.PaymoneyChange += Refresh;
        Game.GamemoneyChangeInvi += Refresh;
        Game.PaymoneyChangeInvi += Refresh;
        Refresh();
    }

    protected override void OnDisabled()
    {
        if (!QSystem.IsInstanceValid())
            return;
        Game.GamemoneyChange -= Refresh;
        Game.PaymoneyChange -= Refresh;
        Game.GamemoneyChangeInvi -= Refresh;
        Game.PaymoneyChangeInvi -= Refresh;
    }

    void Refresh()
    {
        gold.Text = QUtil.GetStringFormatNum(Game.payMoney);
        cash.Text = QUtil.GetStringFormatNum(Game.gameMoney);
    }
}
