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
        SetNumber(maxHPLbl, player.maxHP);
        SetNumber(maxMPLbl, player.maxMP);
        SetNumber(regMPLbl, player.regMP);
        SetNumber(payMoney, Game.payMoney);
        SetNumber(gameMoney, Game.gameMoney);
    }

    static void SetNumber(InputField field, int number) => field.Text = number.ToString(CultureInfo.InvariantCulture);

    protected override void OnButtonClicked(string button)
    {
        if (button != "BtnOK" || Game.player.OrNull() is not { } player)
            return;
        // The first field without a number stops here: the fields before it are applied, and the panel stays open.
        if (!TryGetNumber(maxHPLbl, out int health))
            return;
        player.maxHP = player.curHP = health;
        if (!TryGetNumber(maxMPLbl, out int rage))
            return;
        player.maxMP = player.curMP = rage;
        if (!TryGetNumber(regMPLbl, out int rageGain))
            return;
        player.regMP = rageGain;
        if (!TryGetNumber(payMoney, out int gold))
            return;
        Game.payMoney = gold;
        if (!TryGetNumber(gameMoney, out int cash))
            return;
        Game.gameMoney = cash;
        CloseAndResume(Screens.uiPlayerSettingController);
    }

    static bool TryGetNumber(InputField field, out int number) => int.TryParse(field.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
}
