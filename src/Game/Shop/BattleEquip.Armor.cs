using System.Numerics;
using Morvane.Engine;

namespace QProject;

// The equipped armour: its condition, and the prices to upgrade and repair it.
public sealed partial class BattleEquip
{
    /// <summary>Armour level at which the screen points out the upgrade.</summary>
    const int PromotedArmorLevel = 10;

    public Sprite spIconArmor;
    public Label numlbArmorLevel, numlbArmorHP, lbUnlockAmmor;
    public Bar armorLeft;
    public TagButton btnArmorUpgrade, btnArmorRepair;
    public SceneObject goArmorLock;
    public TweenAlpha promoUpgrade;

    public void ArmorItemChange()
    {
        bool isOwned = Record.armor.TryGetValue(Record.curArmor, out var armor);
        goArmorLock.Transform.LocalScale = isOwned ? Vector3.Zero : Vector3.One;
        numlbArmorLevel.Text = isOwned ? $"{QUtil.GetString(TextId.LevelAbbreviation)}{armor!.level}" : "0";

        btnArmorUpgrade.Price = QUtil.GetStringFormatNum(Game.GetCurArmorPriceUpgrade(out var currency));
        btnArmorUpgrade.Kind = currency == PriceType.PriceTypePay ? ButtonKind.Gold : ButtonKind.Cash;
        btnArmorRepair.Price = QUtil.GetStringFormatNum(Game.GetCurArmorPriceRepair());

        var colour = Game.GetColorArmor(out string durabilityText);
        numlbArmorHP.Text = isOwned ? durabilityText : "0";
        numlbArmorHP.Color = colour.WithAlpha(200 / 255f);
        spIconArmor.Color = colour;

        int maxDurability = Tables.configPlayerArmor.GetConfigPlayerRecordByID(Record.curArmor)?.GetTotalArmor(armor?.level ?? 0) ?? 0;
        armorLeft.Value = isOwned && maxDurability > 0 ? (float)armor!.durability / maxDurability : 0;
        btnArmorUpgrade.GetComponent<Button>()!.Enabled = isOwned;
        btnArmorRepair.GetComponent<Button>()!.Enabled = isOwned && armor!.durability < maxDurability;

        promoUpgrade.SceneObject.SetActive(isOwned && armor!.level == PromotedArmorLevel);
        promoUpgrade.ResetToBeginning();
        promoUpgrade.PlayForward();
    }

    [Message] public void OnUpgradeClick() => Game.UpgradeCurrentArmor();
    [Message] public void OnRepairClick() => Game.RepairCurrentArmor();
}
