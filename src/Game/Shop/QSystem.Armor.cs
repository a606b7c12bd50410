using Morvane.Engine;

namespace QProject;

// The equipped armour: prices of upgrade and repair, the questions before them, and their effects.
// Without armour these methods do nothing.
public sealed partial class QSystem
{
    readonly record struct EquippedArmor(InfoArmor Armor, ConfigPlayerArmorRecord Record)
    {
        public int Full => Record.GetTotalArmor(Armor.level);

        public int RepairPrice => Record.GoldRepair(Armor.durability, Armor.level);
    }

    EquippedArmor? CurrentArmor => userData.armor.TryGetValue(userData.curArmor, out var armor)
        && Tables.configPlayerArmor.GetConfigPlayerRecordByID(userData.curArmor) is { } record
            ? new EquippedArmor(armor, record)
            : null;

    /// <summary>Returns the price of the armour's next level.</summary>
    public int GetCurArmorPriceUpgrade(out PriceType typePrice)
    {
        typePrice = PriceType.Unknown;
        if (CurrentArmor is not { } armor || armor.Record.GetConfig(armor.Armor.level) is not { } row)
            return 0;
        typePrice = row.priceType == ConfigUpgradeArmorRecord.Cash ? PriceType.PriceTypeGame : PriceType.PriceTypePay;
        return row.price;
    }

    /// <summary>Asks whether to upgrade the armour. A player who cannot afford it is told what is missing instead.</summary>
    public void UpgradeCurrentArmor()
    {
        if (CurrentArmor is not { } armor)
            return;
        if (armor.Record.CanUpgrade(armor.Armor.level))             // also shows what is missing
        {
            string effect = QUtil.ParseString(TextId.ArmorUpgradeEffect, armor.Full, armor.Record.GetTotalArmor(armor.Armor.level + 1));
            ConfirmPurchase($"{effect}\n{QUtil.GetString(TextId.ConfirmUpgrade)}", TextId.Upgrade,
                GetCurArmorPriceUpgrade(out var currency), currency, UpgradeCurrentArmorOK);
        }
        else if (armor.Armor.level >= armor.Record.GetMaxLevelUpgrade())
            QMessageBox.instance.Refuse(QUtil.GetString(TextId.ArmorIsAtHighestLevel));
    }

    public void UpgradeCurrentArmorOK()
    {
        int price = GetCurArmorPriceUpgrade(out var currency);
        // The money may have been spent while the question was open.
        if (currency == PriceType.Unknown || CurrentArmor is not { } armor || !Pay(price, currency))
            return;
        int level = armor.Armor.level++;
        armor.Armor.durability = armor.Full;
        Raise(ArmorItemChange);
        if (currency == PriceType.PriceTypePay && isSpentGoldSuccess)
            trackingManager.OrNull()?.SpentGold("UpgradeArmor", $"Lvl{level}", price);
        PlayerActions.ArmorUpgraded(armor.Armor, price, currency);
        ReportPurchase(DNATransactionBuy.UPGRADE_ARMOR, new(DNAPackageType.ITEM, $"Amor_Lvl{level + 1}", "Amor", 1),
            DNAPackageReward.FromPrice(currency, price), new(DNAPackageType.ITEM, $"Amor_Lvl{level}", "Amor", 1));
    }

    public int GetCurArmorPriceRepair() => CurrentArmor?.RepairPrice ?? 0;

    /// <summary>Asks whether to repair the armour. A player who cannot afford it is told what is missing instead.</summary>
    public void RepairCurrentArmor()
    {
        if (CurrentArmor is not { } armor)
            return;
        if (gameMoney < armor.RepairPrice)
            Pay(armor.RepairPrice, PriceType.PriceTypeGame);        // fails, and shows what is missing
        else if (armor.Armor.durability < armor.Full)
            ConfirmPurchase(QUtil.GetString(TextId.RepairArmor), TextId.Repair, armor.RepairPrice, PriceType.PriceTypeGame, RepairCurrentArmorOK);
        else
            QMessageBox.instance.Refuse(QUtil.GetString(TextId.ArmorIsUndamaged));
    }

    public void RepairCurrentArmorOK()
    {
        if (CurrentArmor is not { } armor || armor.Armor.durability >= armor.Full)
            return;
        int price = armor.RepairPrice, previous = armor.Armor.durability;
        if (!Pay(price, PriceType.PriceTypeGame))
            return;
        armor.Armor.durability = armor.Full;
        Raise(ArmorItemChange);
        PlayerActions.ArmorRepaired(previous, armor.Armor, price);
        ReportPurchase(DNATransactionBuy.REPAIR_ARMOR, new(DNAPackageType.VIRTUAL_ITEM, "RepairedArmor", "GRIND", 1),
            DNAPackageReward.FromPrice(PriceType.PriceTypeGame, price));
    }

    /// <summary>
    /// Returns the durability as text, and its colour, which changes from white to red as the armour wears out.
    /// </summary>
    public Color GetColorArmor(out string hpShow)
    {
        hpShow = "";
        if (CurrentArmor is not { } armor)
            return Color.White;
        hpShow = $"{SavedText.Format(armor.Armor.durability)}/{SavedText.Format(armor.Full)}";
        float fraction = armor.Full > 0 ? Math.Clamp((float)armor.Armor.durability / armor.Full, 0, 1) : 1;
        return new Color(1, fraction, fraction);
    }

    static void ConfirmPurchase(string text, int buttonTextId, int price, PriceType currency, Action onConfirmed)
    {
        var box = QMessageBox.instance;
        box.Show(QMessageType.Question, QUtil.GetString(TextId.Purchase), text, () =>
        {
            box.Hide();
            onConfirmed();
        }, box.Hide, null, priceQuestion: price, priceTypeQuestion: (int)currency, txtYes: QUtil.GetString(buttonTextId));
    }
}
