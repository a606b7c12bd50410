using Morvane.Engine;

namespace QProject;

/// <summary>A small card with one reward of a rank: a gun, armour, boosts or money.</summary>
public sealed class UnlockItemControl : Component
{
    /// <summary>Widths of the pictures: guns are long, a vest is tall.</summary>
    const float GunWidth = 190, ArmorWidth = 92;

    /// <summary>For guns and armour, and for rewards with a number.</summary>
    public Sprite iconGun, iconItem;
    public Label lbNum, lbInfo;

    public void ShowGun(string gunpic)
    {
        Show(iconGun, gunpic, "");
        iconGun.Width = GunWidth;
        lbInfo.TextId = TextId.NewForSale;
    }

    public void ShowpArmor()
    {
        Show(iconGun, "Armor_1", "");
        iconGun.Width = ArmorWidth;
        lbInfo.TextId = TextId.UnlockArmor;
    }

    public void ShowBoost(string sprite, int number, string name)
    {
        Show(iconItem, sprite, $"x{number}");
        lbInfo.Text = name;
    }

    public void ShowpMoney(string sprite, int amount)
    {
        Show(iconItem, sprite, QUtil.GetStringFormatNum(amount));
        lbInfo.Text = "";
    }

    void Show(Sprite icon, string sprite, string number)
    {
        iconGun.SceneObject.SetActive(icon == iconGun);
        iconItem.SceneObject.SetActive(icon == iconItem);
        icon.SpriteName = sprite;
        lbNum.Text = number;
    }
}
