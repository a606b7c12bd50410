using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Content of special boxes besides the text: prices, rewards, a gun for sale, stars.
public sealed partial class QMessageBox
{
    const int Stars = 5;

    /// <summary>
    /// In units: minimum height for an item's picture, top of the text beside it, and space for the buttons below both.
    /// </summary>
    const float MinItemHeight = 152, ItemTextTop = 92, ButtonSpace = 108;

    public Label lbNameWithThe, lbOHCaption;

    public SceneObject goItemShow;
    public Sprite Icon, iconMoney;
    public Label lbInfo, lbInfo2, lbInfo3, lbNameItem, lbAmount, lbPrice;

    public Sprite skinItem, gunPic;
    public Label skinCaption, buyGunCaption, lockInfo;
    public TagButton cashButton, goldButton;
    public SceneObject lockObj;

    public Label lbGoldOfVideo;
    public List<TongleButton> starList = [];
    public Label customRateThankyou;

    void FillGroup(QMessageType type, string caption, int idGun, string sprite, string itemType, ItemConfig? item)
    {
        bool isConsent = type is QMessageType.GDPRQuestion or QMessageType.GDPROKOnly;
        bool hasOwnText = isConsent || type is QMessageType.QuestionBuyWithPrice or QMessageType.GetReward or QMessageType.BuyGun;
        txtCaption.SceneObject.SetActive(!hasOwnText);
        txtGDPRPolicy.SceneObject.SetActive(isConsent);
        switch (type)
        {
            case QMessageType.GDPRQuestion or QMessageType.GDPROKOnly:
                txtGDPRPolicy.Text = caption;
                txtGDPRPolicy.Width = background.Width - 2 * Margin;
                background.Height = txtGDPRPolicy.Height + TextPadding;
                break;
            case QMessageType.QuestionBuyWithPrice:
                var gun = Tables.configItem.GetConfigByID(idGun);
                lbNameWithThe.Text = QUtil.ParseString(TextId.GunWithArticle, $"[FFBF3A]{(gun == null ? "" : QUtil.GetString(gun.idName))}[-]");
                lbOHCaption.Text = caption;
                background.Height = ItemTextTop + lbOHCaption.Height + ButtonSpace;
                break;
            case QMessageType.GetReward:
                skinCaption.Text = caption;
                ShowReward(sprite, itemType);
                break;
            case QMessageType.BuyGun when item != null:
                buyGunCaption.Text = caption;
                OfferGun(item);
                break;
            case QMessageType.CustomOfferWall:
                lbGoldOfVideo.Text = $"{AdsManager.GoldPerVideo}";
                break;
            case QMessageType.CustomRateApp:
                customRateThankyou.SceneObject.SetActive(false);
                break;
        }
    }

    void ShowReward(string sprite, string itemType)
    {
        skinItem.SpriteName = sprite;
        bool isGlove = itemType == "glove";
        if (isGlove ? QUtil.CheckAtlasGloveHaveSprite(skinItem) : QUtil.CheckAtlatHaveSprite(skinItem))
            skinItem.ResetToNaturalSize();
        else if (!isGlove)
            Game.RequestDownloadSkinFromCDN(sprite, skinItem.ResetToNaturalSize, failCallback: null, silentDownload: false);
        skinItem.Transform.LocalScale = new Vector3(isGlove ? 0.75f : 0.5f);
    }

    void OfferGun(ItemConfig gun)
    {
        gunPic.SpriteName = gun.picName;
        QUtil.CheckAtlatHaveSprite(gunPic);
        int gold = Game.IsGunSale(gun.idItem) ? gun.priceSale : gun.priceUnlock;
        cashButton.SceneObject.SetActive(gun.price > 0);
        cashButton.Price = QUtil.GetStringFormatNum(gun.price);
        goldButton.SceneObject.SetActive(gold != 0);
        goldButton.Price = QUtil.GetStringFormatNum(gold);
        bool isLocked = Game.level < gun.levelUnlock;
        cashButton.GetComponent<Button>()!.Enabled = !isLocked;
        lockObj.SetActive(isLocked);
        lockInfo.Text = string.Format(CultureInfo.InvariantCulture, QUtil.GetString(TextId.ArmorUnlocksAtRank), gun.levelUnlock);
    }

    void FillItem(ItemInfoShow item, string caption)
    {
        goItemShow.SetActiveWithChildren(item.isShow);
        lbInfo.Text = lbInfo2.Text = lbInfo3.Text = "";
        if (!item.isShow)
            return;
        txtCaption.Text = "";
        if (item.itemType == 0)
            lbInfo.Text = caption.Contains("[-]", StringComparison.Ordinal) ? $"[DFAE2E]{caption}[-]" : caption;
        else if (item.itemType == 1)
            (lbInfo2.Text, lbInfo3.Text) = caption.Split(':', 2) is [var first, var second] ? (first, second) : (caption, "");
        Icon.SpriteName = item.nameIcon;
        lbNameItem.Text = item.nameItem;
        bool hasMoney = item.priceType is (int)PriceType.PriceTypePay or (int)PriceType.PriceTypeGame;
        iconMoney.SpriteName = item.priceType == (int)PriceType.PriceTypePay ? "Icon_Gold0" : "Icon_Money0";
        lbPrice.Text = QUtil.GetStringFormatNum(item.price);
        foreach (var part in (ReadOnlySpan<Widget>)[lbPrice, iconMoney])
            part.SceneObject.SetActive(hasMoney && item.price != 0);
        lbAmount.SceneObject.SetActive(hasMoney && item.isShowAmount);
        lbAmount.Text = item.strX + QUtil.GetStringFormatNum(item.amount);
        background.Height = Math.Max(MinItemHeight, ItemTextTop + lbInfo.Height) + ButtonSpace;
    }

    /// <summary>A click on a grey star lights all stars up to it. A click on a lit star turns off the stars after it.</summary>
    public void RateStarBoxHandle(int starID, bool isGrayMode)
    {
        for (int star = 0; star < starList.Count; star++)
            if (isGrayMode ? star <= starID : star > starID)
                starList[star].ForceSingleMode(!isGrayMode);
        customRateThankyou.SceneObject.SetActive(CountHilightStar() == Stars);
    }

    public int CountHilightStar() => starList.Count(star => star.IsHilightMode());
}
