using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests;

public class ArmorTests : GameTest
{
    InfoArmor Armor => Record.armor[Record.curArmor];

    public ArmorTests() => Game.level = 5;

    [Fact]
    public void Repair_costs_depend_on_the_lost_durability()
    {
        int full = Armor.durability;
        Armor.durability = full - 25;
        Record.gameMoney = 25 * 50;
        Game.RepairCurrentArmor();
        QMessageBox.instance.OnBtnYes();
        Assert.Equal((full, 0), (Armor.durability, Record.gameMoney));
        Game.RepairCurrentArmor();
        Assert.Equal(QUtil.GetString(3011), QMessageBox.instance.Caption);
    }

    [Fact]
    public void An_upgrade_requires_its_full_price()
    {
        int price = Game.GetCurArmorPriceUpgrade(out var currency);
        (Record.gameMoney, Record.payMoney) = (price, price);
        Game.UpgradeCurrentArmor();
        // The money is gone while the dialog is open.
        (Record.gameMoney, Record.payMoney) = (price - 1, price - 1);
        QMessageBox.instance.OnBtnYes();
        Assert.Equal(1, Armor.level);

        QMessageBox.instance.Hide();
        (Record.gameMoney, Record.payMoney) = (price, price);
        Game.UpgradeCurrentArmor();
        QMessageBox.instance.OnBtnYes();
        Assert.Equal((2, 0), (Armor.level, Game.GetBalance(currency)));
        Assert.Equal(ConfigManager.instance.configPlayerArmor.records[0].GetTotalArmor(2), Armor.durability);
    }

    [Fact]
    public void No_upgrade_step_is_free()
    {
        for (; Armor.level < 30; Armor.level++)
            Assert.True(Game.GetCurArmorPriceUpgrade(out _) > 0, $"the step after {Armor.level}");
    }

    [Fact]
    public void The_colour_turns_red_with_wear()
    {
        Assert.Equal(Color.White, Game.GetColorArmor(out string text));
        Assert.Equal($"{Armor.durability}/{Armor.durability}", text);
        Armor.durability = 0;
        Assert.Equal(new Color(1, 0, 0), Game.GetColorArmor(out _));
        Record.armor.Clear();
        Assert.Equal(Color.White, Game.GetColorArmor(out text));
        Assert.Equal("", text);
    }
}
