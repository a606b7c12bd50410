using Morvane.Engine;

namespace QProject;

/// <summary>
/// Shows the selected gun of the shop with its stats, and what the player can do with it. It has no state of its own, and
/// reads the record again after each change.
/// </summary>
public sealed partial class ControlInfoItemShop : Component
{
    public GunStand pic;
    public Label gunName, description;
    public ControlWeaponStarLevel stars;

    /// <summary>Runs along the gun when the shop has opened, and when the gun has a new skin.</summary>
    public TestSpline glint;
    public CtrProgressItemShop progressDmg, progressAcc, progressRate, progressReload, progressFatal;
    public GunHint infoBonus;

    /// <summary>The bullets of the gun; for a gun that the player does not own, those that come with it.</summary>
    public TextChangeEffect curAmmolb;

    /// <summary>Parent of the buttons for an owned gun.</summary>
    public SceneObject owned;

    /// <summary>Buttons for an owned gun: equip, upgrade, and buy bullets.</summary>
    public TagButton btnLeft, btnRight, btnAmmo;

    /// <summary>Parent of the buttons for other guns.</summary>
    public SceneObject notOwned;

    /// <summary>Buttons for other guns: buy for gold, or craft from pieces; buy for cash, from a certain rank on.</summary>
    public TagButton buttonBuyWithGold, buttonBuyWithCash;

    public SceneObject goSale;
    public Label saleText, remainTime, priceOld;

    public SceneObject btnSkin, btnUpgradeInfo;

    /// <summary>The displayed gun.</summary>
    [Runtime] public ItemConfig? itemConfig;

    /// <summary>Whether the gun has just been upgraded, which its stars show with an animation.</summary>
    bool isUpgraded;

    static ControlShop Shop => Screens.controlShop;

    public bool IsPlayerHaveThis(int id) => Record.inventory.ContainsKey(id);

    public bool IsPlayerEquippedThis(int id) => Record.equipedItems.ContainsValue(id);

    public void SetDataView(ItemConfig? itemConfig)
    {
        this.itemConfig = itemConfig;
        Refresh();
    }

    public void Refresh()
    {
        if (itemConfig is not { } gun)
            return;
        var skins = GunSkinManager.instance;
        pic.Show(gun, GetSkins(gun)?.CurrentIndex ?? 0);
        gunName.Text = QUtil.GetString(skins.GetNameID(gun.idItem, -1));
        description.Text = QUtil.GetString(gun.idDes);
        glint.StopEF();
        stars.ShowLevel(GetLevelItem(buffStar: false));
        if (isUpgraded)
            stars.GetComponent<TweenScale>()?.Replay();
        isUpgraded = false;
        SetValueProgress(progressDmg, GunAttribute.DMG);
        SetValueProgress(progressAcc, GunAttribute.ACC);
        SetValueProgress(progressRate, GunAttribute.RATE);
        SetValueProgress(progressReload, GunAttribute.RELOAD);
        SetValueProgress(progressFatal, GunAttribute.FATAL);
        infoBonus.Show(gun);
        btnSkin.SetActive(skins.CheckGunHaveSkin(gun.idItem));
        btnUpgradeInfo.SetActive(IsMadeOfPieces(gun));
        ShowSale(gun);
        bool isOwned = IsPlayerHaveThis(gun.idItem);
        int bullets = Game.GetCurBulletGun(gun.idItem);
        if (bullets == 0 && !isOwned)
            bullets = GetInitialBullets(gun);
        curAmmolb.text = EquippedGun.FormatBullets(bullets, gun.clipSize);
        SetStatusBTN(gun, isOwned);
    }

    void SetStatusBTN(ItemConfig gun, bool isOwned)
    {
        owned.SetActive(isOwned);
        notOwned.SetActive(!isOwned);
        if (isOwned)
            ShowOwned(gun);
        else
            ShowOffers(gun);
    }

    public void PlayPicEff() => glint.PlayEF();

    static SkinData? GetSkins(ItemConfig gun) => Record.gunSkinData.GetValueOrDefault(gun.picName);

    void ShowSale(ItemConfig gun)
    {
        bool isOnSale = Game.IsGunSale(gun.idItem);
        goSale.SetActive(isOnSale);
        priceOld.SceneObject.SetActive(isOnSale);
        if (!isOnSale || gun.priceUnlock == 0)
            return;
        saleText.Text = $"-{(int)((gun.priceUnlock - gun.priceSale) / (float)gun.priceUnlock * 100)}%";
        priceOld.Text = QUtil.GetStringFormatNum(gun.priceUnlock);
    }

    void ShowOwned(ItemConfig gun)
    {
        bool isEquipped = IsPlayerEquippedThis(gun.idItem);
        SetButton(btnLeft, QUtil.GetString(isEquipped ? TextId.Equipped : TextId.Equip), !isEquipped);
        ShowNextLevel(gun);
        var ammo = GetCurAmmoPrice(gun);
        btnAmmo.SceneObject.SetActive(ammo.Amount >= 0);
        SetPrice(btnAmmo, ammo);
    }

    void ShowNextLevel(ItemConfig gun)
    {
        int next = GetLevelItem(buffStar: false) + 1;
        (btnRight.Icon, btnRight.Price) = ("", "");
        if (next > GetMaxLevelItem(gun))
        {
            SetButton(btnRight, QUtil.GetString(TextId.Max), isEnabled: false);
            return;
        }
        if (!IsCanUpgradeByRank(gun, next, out int rank))
        {
            btnRight.Icon = "lock";
            SetButton(btnRight, string.Format(QUtil.GetString(TextId.RankNumber), rank), isEnabled: false);
            return;
        }
        SetButton(btnRight, QUtil.GetString(TextId.Upgrade), isEnabled: true);
        if (IsMadeOfPieces(gun))
            ShowPieces(btnRight, gun, GetCurPrice(gun).Amount);
        else
            SetPrice(btnRight, GetCurPrice(gun));
    }

    void ShowOffers(ItemConfig gun)
    {
        bool isCrafted = IsMadeOfPieces(gun);
        buttonBuyWithGold.SceneObject.SetActive(isCrafted || gun.priceUnlock > 0);
        buttonBuyWithCash.SceneObject.SetActive(!isCrafted && gun.price > 0);
        if (isCrafted)
        {
            UpdateStatusPiece();
            return;
        }
        buttonBuyWithGold.Icon = "";
        SetButton(buttonBuyWithGold, QUtil.GetString(TextId.Buy), isEnabled: true);
        SetPrice(buttonBuyWithGold, GetUnlockPrice(gun));
        bool isUnlocked = Game.IsItemUnlockWithCash(gun);
        SetButton(buttonBuyWithCash, isUnlocked ? QUtil.GetString(TextId.Buy) : string.Format(QUtil.GetString(TextId.RankNumber), gun.levelUnlock), isUnlocked);
        SetPrice(buttonBuyWithCash, GetCurPrice(gun));
        if (!isUnlocked)
            buttonBuyWithCash.Price = QUtil.GetString(TextId.UnknownPrice);
    }

    static void SetButton(TagButton button, string text, bool isEnabled)
    {
        button.Text = text;
        button.GetComponent<Button>()!.Enabled = isEnabled;
    }

    static void SetPrice(TagButton button, Price price)
    {
        button.Kind = price.Currency == PriceType.PriceTypePay ? ButtonKind.Gold : ButtonKind.Cash;
        button.Price = QUtil.GetStringFormatNum(price.Amount);
    }

    /// <summary>Shows how many pieces the player has and needs. There is no price, because pieces are not money.</summary>
    static void ShowPieces(TagButton button, ItemConfig gun, int needed)
    {
        (button.Kind, button.Icon, button.Price) = (ButtonKind.Paper, "puzzle", "");
        button.Text += $"  {QUtil.GetStringFormatNum(GetPieces(gun))}/{QUtil.GetStringFormatNum(needed)}";
    }

    /// <summary>Updates the craft button of a gun that is made of pieces and not owned yet.</summary>
    public void UpdateStatusPiece()
    {
        if (itemConfig is not { } gun || GetRequiredPieces(gun) is not { } needed || IsPlayerHaveThis(gun.idItem))
            return;
        SetButton(buttonBuyWithGold, QUtil.GetString(TextId.Craft), isEnabled: true);
        ShowPieces(buttonBuyWithGold, gun, needed);
    }

    protected override void OnFrame()
    {
        if (Record.idGunSale == 0)
            return;
        long secondsLeft = Record.timeSaleEnd - QUtil.GetNumberOfSecondsFromMilestone();
        if (secondsLeft < 0)
        {
            Game.idGunSale = 0;
            Shop.RefreshAllItem();
        }
        else if (secondsLeft != shownSecond)
        {
            shownSecond = secondsLeft;
            remainTime.Text = QUtil.ParseString(TextId.EndsIn, QUtil.TimeToString((int)secondsLeft));
        }
    }

    long shownSecond = -1;
}
