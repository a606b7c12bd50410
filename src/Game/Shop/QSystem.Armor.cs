using Morvane.Engine;

namespace QProject;

// The equipped armour: prices of upgrade and repair, the questions before them, and their effects.
// Without armour these methods do nothing.
public sealed partial class QSystem
{
    readonly record struct Worn(InfoArmor Armor, ConfigPlayerArmorRecord Record)
    {
        public int Full => Record.GetTotalArmor(Armor.level);

        public int RepairPrice => Record.GoldRepair(Armor.durability, Armor.level);
    }

    Worn? WornArmor => userData.armor.TryGetValue(userData.curArmor, out var armor)
        && Tables.configPlayerArmor.GetConfigPlayerRecordByID(userData.curArmor) is { } record
            ? new Worn(armor, record)
            : null;

    /// <summary>Returns the price of the armour's next level.</summary>
    public int GetCurArmorPriceUpgrade(out PriceType typePrice)
    {
        typePrice = PriceType.Unknown;
        if (WornArmor is not { } worn || worn.Record.GetConfig(worn.Armor.level) is not { } step)
            return 0;
        typePrice = step.priceType == ConfigUpgradeArmorRecord.Cash ? PriceType.PriceTypeGame : PriceType.PriceTypePay;
        return step.price;
    }

    /// <summary>Asks whether to upgrade the armour. A player who cannot afford it is told what is missing instead.</summary>
    public void UpgradeCurrentArmor()
    {
        if (WornArmor is not { } worn)
            return;
        if (worn.Record.CanUpgrade(worn.Armor.level))
            Ask($"{QUtil.ParseString(TextId.ArmorGain, worn.Full, worn.Record.GetTotalArmor(worn.Armor.level + 1))}\n{QUtil.GetString(TextId.UpgradeIt)}", TextId.Upgrade,
                GetCurArmorPriceUpgrade(out var currency), currency, UpgradeCurrentArmorOK);
        else if (worn.Armor.level >= worn.Record.GetMaxLevelUpgrade())
            QMessageBox.instance.Refuse(QUtil.GetString(TextId.ArmorIsAtItsBest));
    }

    public void UpgradeCurrentArmorOK()
    {
        int price = GetCurArmorPriceUpgrade(out var currency);
        // The money may have been spent while the question was open.
        if (currency == PriceType.Unknown || WornArmor is not { } worn || !Pay(price, currency))
            return;
        int level = worn.Armor.level++;
        worn.Armor.durability = worn.Full;
        Raise(ArmorItemChange);
        if (currency == PriceType.PriceTypePay && isSpentGoldSuccess)
            trackingManager.OrNull()?.SpentGold("UpgradeArmor", $"Lvl{level}", price);
        PlayerActions.ArmorImproved(worn.Armor, price, currency);
        ReportPurchase(DNATransactionBuy.UPGRADE_ARMOR, new(DNAPackageType.ITEM, $"Amor_Lvl{level + 1}", "Amor", 1),
            DNAPackageReward.Money(currency, price), new(DNAPackageType.ITEM, $"Amor_Lvl{level}", "Amor", 1));
    }

    public int GetCurArmorPriceRepair() => WornArmor?.RepairPrice ?? 0;

    /// <summary>Asks whether to repair the armour. A player who cannot afford it is told what is missing instead.</summary>
    public void RepairCurrentArmor()
    {
        if (WornArmor is not { } worn)
            return;
        if (gameMoney < worn.RepairPrice)
            Pay(worn.RepairPrice, PriceType.PriceTypeGame);
        else if (worn.Armor.durability < worn.Full)
            Ask(QUtil.GetString(TextId.RepairArmor), TextId.Repair, worn.RepairPrice, PriceType.PriceTypeGame, RepairCurrentArmorOK);
        else
            QMessageBox.instance.Refuse(QUtil.GetString(TextId.ArmorIsWhole));
    }

    public void RepairCurrentArmorOK()
    {
        if (WornArmor is not { } worn || worn.Armor.durability >= worn.Full)
            return;
        int price = worn.RepairPrice, before = worn.Armor.durability;
        if (!Pay(price, PriceType.PriceTypeGame))
            return;
        worn.Armor.durability = worn.Full;
        Raise(ArmorItemChange);
        PlayerActions.ArmorRepaired(before, worn.Armor, price);
        ReportPurchase(DNATransactionBuy.REPAIR_ARMOR, new(DNAPackageType.VIRTUAL_ITEM, "RepairedArmor", "GRIND", 1),
            DNAPackageReward.Money(PriceType.PriceTypeGame, price));
    }

    /// <summary>
    /// Returns the durability as text, and its colour, which changes from white to red as the armour wears out.
    /// </summary>
    public Color GetColorArmor(out string hpShow)
    {
        hpShow = "";
        if (WornArmor is not { } worn)
            return Color.White;
        hpShow = $"{SavedText.Of(worn.Armor.durability)}/{SavedText.Of(worn.Full)}";
        float rest = worn.Full > 0 ? Math.Clamp((float)worn.Armor.durability / worn.Full, 0, 1) : 1;
        return new Color(1, rest, rest);
    }

    static void Ask(string text, int verb, int price, PriceType currency, Action yes)
    {
        var box = QMessageBox.instance;
        box.Show(QMessageType.Question, QUtil.GetString(TextId.Purchase), text, () =>
        {
            box.Hide();
            yes();
        }, box.Hide, null, priceQuestion: price, priceTypeQuestion: (int)currency, txtYes: QUtil.GetString(verb));
    }
}
