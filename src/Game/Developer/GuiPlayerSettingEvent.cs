using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>For developers: changes the player's stats and money during a battle.</summary>
public sealed class GuiPlayerSettingEvent : DeveloperDialog
{
    public InputField maxHPLbl, maxMPLbl, regMPLbl, payMoney, gameMoney;

    public void Show()
    {
        if (Game.player.OrNull() is not { } player)
            return;
        Write(maxHPLbl, player.maxHP);
        Write(maxMPLbl, player.maxMP);
        Write(regMPLbl, player.regMP);
        Write(payMoney, Game.payMoney);
        Write(gameMoney, Game.gameMoney);
    }

    static void Write(InputField field, int number) => field.Text = number.ToString(CultureInfo.InvariantCulture);

    protected override void Clicked(string button)
    {
        if (button != "BtnOK" || Game.player.OrNull() is not { } player)
            return;
        // The first field without a number stops here: the fields before it are applied, and the panel stays open.
        if (!Read(maxHPLbl, out int health))
            return;
        player.maxHP = player.curHP = health;
        if (!Read(maxMPLbl, out int rage))
            return;
        player.maxMP = player.curMP = rage;
        if (!Read(regMPLbl, out int gain))
            return;
        player.regMP = gain;
        if (!Read(payMoney, out int gold))
            return;
        Game.payMoney = gold;
        if (!Read(gameMoney, out int cash))
            return;
        Game.gameMoney = cash;
        CloseAndResume(Screens.uiPlayerSettingController);
    }

    static bool Read(InputField field, out int number) => int.TryParse(field.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
}
