using Morvane.Engine;

namespace QProject;

/// <summary>After several defeats, suggests a gun, grenades or a boost on the map.</summary>
public sealed class ShowAdAtLose : Component
{
    /// <summary>Numbers of defeats after which something is suggested. After the last one the count starts again.</summary>
    const int FirstDefeats = 4, SecondDefeats = 6, LastDefeats = 10;

    /// <summary>Pictures for an item and for a gun.</summary>
    public Sprite spIcon, spIconGun;

    public Label lbTextIntro;

    /// <summary>Numbers of defeats for which something was already suggested.</summary>
    readonly List<int> listShowed = [];

    /// <summary>The suggestion: a gun, or an item by its number in the store.</summary>
    int gun, itemId;

    /// <summary>Called when the map is shown.</summary>
    public void ShowItemByLoseCount()
    {
        SceneObject.SetActive(false);
        (gun, itemId) = (0, 0);
        switch (Game.countLoseToAd)
        {
            case FirstDefeats when Note(FirstDefeats) && Game.idGunRecommand != 0 && !Game.CheckHaveGun(Game.idGunRecommand):
                SuggestRandomItem();
                break;
            case SecondDefeats when Note(SecondDefeats) && !HasBoost(BoostItems.NoLimitBullet):
                Suggest(BoostItems.NoLimitBullet, TextId.InfiniteBulletsWouldHelp);
                break;
            case >= LastDefeats when !HasBoost(BoostItems.NeverReload):
                Suggest(BoostItems.NeverReload, TextId.NoReloadWouldHelp);
                Game.countLoseToAd = 0;
                listShowed.Clear();
                break;
        }
    }

    /// <summary>Stores that something was suggested for this number of defeats. Returns false if it already was.</summary>
    bool Note(int defeats)
    {
        bool isNew = !listShowed.Contains(defeats);
        listShowed.Add(defeats);
        return isNew;
    }

    static bool HasBoost(BoostItems boost) => Game.GetRemainBoostItemValue(boost) > 0;

    void SuggestRandomItem()
    {
        switch (QSystem.random.Next(0, 5))
        {
            case 0 when Tables.configItem.GetConfigByID(Game.idGunRecommand) is { } better:
                gun = better.idItem;
                Show(TextId.BoostWouldHelp, better.idName, better.picName);
                break;
            case 1: Suggest(QSystem.GrenadesShopId, TextId.BoostWouldHelp); break;
            case 2: Suggest(BoostItems.IncreaseDamage50, TextId.BoostWouldHelp); break;
            case 3: Suggest(BoostItems.IncreaseFireSpeed30, TextId.BoostWouldHelp); break;
            default: Suggest(BoostItems.DoubleFatalRate, TextId.BoostWouldHelp); break;
        }
    }

    void Suggest(BoostItems boost, int text) => Suggest(BattleEquip.GetIdItemByBoostID((int)boost), text);

    void Suggest(int item, int text)
    {
        if (GuiPayment.FindPack(item) is not { } pack)
            return;
        itemId = item;
        Show(text, pack.idText, pack.icon);
    }

    void Show(int text, int name, string spriteName)
    {
        SceneObject.SetActive(true);
        lbTextIntro.Text = string.Format(System.Globalization.CultureInfo.InvariantCulture, QUtil.GetString(text), QUtil.GetString(name));
        spIcon.SceneObject.SetActive(gun == 0);
        spIconGun.SceneObject.SetActive(gun != 0);
        (gun != 0 ? spIconGun : spIcon).SpriteName = spriteName;
    }

    [Message]
    public void CheckIt()
    {
        CloseAd();
        if (gun != 0)
            Screens.controlShop.ShowShop(gun);
        else if (itemId == QSystem.GrenadesShopId)
            Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.Item);
        else
            Screens.guiPayment.ShowPayment(GuiPayment.BankShopTab.Extra, itemId);
    }

    [Message] public void CloseAd() => SceneObject.SetActive(false);
}
