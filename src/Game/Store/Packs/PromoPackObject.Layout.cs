using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

public sealed partial class PromoPackObject
{
    public const int Narrow = 300;
    const int Wide = 600, Tall = 400;

    /// <summary>Units that stay free beside an extra line.</summary>
    const int Margin = 50;

    /// <summary>A daily pack pays at once, and again on each of the next seven days.</summary>
    const int DaysOfDailyPack = 8;
    const int LimitOfTinyPack = 3;

    bool IsNarrow => cofPack_temp.bgExt.StartsWith("bg1", StringComparison.Ordinal);

    /// <summary>Returns the width of a pack's panel, which depends on its background.</summary>
    public static int WidthOf(RecommendPackRecord pack) => pack.bgExt.StartsWith("bg1", StringComparison.Ordinal) ? Narrow : Wide;

    static string Number(float number) => number.ToString(CultureInfo.InvariantCulture);

    static void Place(SceneObject part, float x, float y) => part.Transform.LocalPosition = new Vector3(x, y, 0);

    void LayOutGround()
    {
        bgSprite.SpriteName = cofPack_temp.bgExt;
        if (IsNarrow || cofPack_temp.bgExt.StartsWith("bg2", StringComparison.Ordinal))
            bgSprite.Size = GetComponent<Widget>()!.Size = new Vector2(WidthOf(cofPack_temp), Tall);
        Place(btnBuy, cofPack_temp.priceX, cofPack_temp.priceY);
        promoPackTitle.Text = QUtil.GetString(cofPack_temp.name);
        promoPackTitle.Width = WidthOf(cofPack_temp) - 44;
        if (cofPack_temp.hasOffer && cofPack_temp.offerStr != "" && IsNarrow)
        {
            promoPackTitle.Size = new Vector2(200, 45);
            promoPackTitle.Transform.LocalPosition = promoPackTitle.Transform.LocalPosition with { X = 36 };
        }
        if (cofPack_temp.nameColor != "")
            promoPackTitle.Color = QUtil.HexToColor(cofPack_temp.nameColor);
    }

    void ShowPrice()
    {
        promoPackPrice.Text = purchaseIdOfBtn >= 0 ? PaymentController.GetLocalizedPrice(Number(cofPack_temp.price)) : "";
        if (IsForGold)
            ShowGold(cofPack_temp.price);
        if (cofPack_temp.priceColor != "")
            promoPackPrice.Color = QUtil.HexToColor(cofPack_temp.priceColor);
        promoPackPrice.FontSize = cofPack_temp.priceSize;
    }

    void ShowGold(float price)
    {
        var button = btnBuy.GetComponent<TagButton>()!;
        (button.Kind, button.Price) = (ButtonKind.Gold, QUtil.GetStringFormatNum((int)price));
    }

    void ShowFormerPrice()
    {
        promoPackFakePrice.SceneObject.SetActive(cofPack_temp.fakePrice != "");
        if (cofPack_temp.fakePrice != "")
            promoPackFakePrice.Text = PaymentController.GetLocalizedPriceBySearchingTemplate(cofPack_temp.fakePrice);
        StyleFormerPrice();
        arrowFakePrice.SetActive(cofPack_temp.hasArrow);
        Place(arrowFakePrice, cofPack_temp.aPosX, cofPack_temp.aPosY);
        arrowFakePrice.Transform.LocalScale = new Vector3(cofPack_temp.aScale);
    }

    void StyleFormerPrice()
    {
        Place(promoPackFakePrice.SceneObject, cofPack_temp.fPosX, cofPack_temp.fPosY);
        promoPackFakePrice.Color = QUtil.HexToColor(cofPack_temp.fColor);
        promoPackFakePrice.FontSize = cofPack_temp.fSize;
    }

    void ShowExtraTexts()
    {
        extraText1.Size = extraText2.Size = new Vector2(cofPack_temp.sizeX + 250, 150);
        ShowExtraText(extraText1, cofPack_temp.label1, purchaseIdOfBtn switch
        {
            (int)PurchaseItems.DailyGoldPack or (int)PurchaseItems.DailyCashPack => InDays(),
            (int)PurchaseItems.TinyGoldPack or (int)PurchaseItems.TinyCashPack =>
                QUtil.ParseString(TextId.PurchasesLeft, LimitOfTinyPack - Record.boughtLimitedPacks.GetValueOrDefault(purchaseIdOfBtn)),
            _ => Discount(),
        });
        StyleExtraText(extraText1, cofPack_temp.dim1, cofPack_temp.posX1, cofPack_temp.posY1, cofPack_temp.color1, cofPack_temp.size1);
        ShowExtraText(extraText2, cofPack_temp.label2,
            purchaseIdOfBtn == (int)PurchaseItems.PermanentDailyGold ? InDays() : Discount());
        StyleExtraText(extraText2, cofPack_temp.dim2, cofPack_temp.posX2, cofPack_temp.posY2, cofPack_temp.color2, cofPack_temp.size2);
    }

    /// <summary>Returns how much a daily pack pays in total.</summary>
    string InDays() => QUtil.ParseString(TextId.InDays,
        QUtil.GetStringFormatNum(cofItemPack_temp is [var first, ..] ? first.amount * DaysOfDailyPack : 0), DaysOfDailyPack);

    /// <summary>Returns the discount from the former price in percent; null if there is none.</summary>
    string? Discount()
    {
        if (!float.TryParse(cofPack_temp.fakePrice.Replace("$", ""), CultureInfo.InvariantCulture, out float former) || cofPack_temp.price >= former)
            return null;
        return QUtil.ParseString(TextId.PercentOff, Math.Round(100 - cofPack_temp.price * 100 / former, MidpointRounding.ToEven));
    }

    /// <summary>
    /// Shows an extra line if the table requests one and there is a text for it. If only the
    /// text is missing, hides the former price, too.
    /// </summary>
    void ShowExtraText(Label label, string wanted, string? text)
    {
        label.SceneObject.SetActive(wanted != "" && text != null);
        if (wanted == "")
            return;
        if (text != null)
            label.Text = text;
        else
            promoPackFakePrice.SceneObject.SetActive(false);
    }

    void StyleExtraText(Label label, string size, float x, float y, string colour, int fontSize)
    {
        if (size.Split(':', StringSplitOptions.RemoveEmptyEntries) is [var width, var height]
            && int.TryParse(width, CultureInfo.InvariantCulture, out int wide) && int.TryParse(height, CultureInfo.InvariantCulture, out int high))
            label.Size = new Vector2(wide != 0 ? wide : RoomFor(label).X, high != 0 ? high : RoomFor(label).Y);
        Place(label.SceneObject, x, y);
        label.Color = QUtil.HexToColor(colour);
        label.FontSize = fontSize;
    }

    /// <summary>Returns the size of the panel in the scale of the extra lines, minus a margin.</summary>
    Vector2 RoomFor(Label label)
    {
        var scale = label.Transform.Parent!.LocalScale;
        return new Vector2(Room(bgSprite.Width, scale.X), Room(bgSprite.Height, scale.Y));
    }

    static int Room(float length, float scale) => scale > 0 ? (int)(length / scale) - Margin : 0;

    void ShowItems()
    {
        bool isStarterPack = string.Equals(cofPack_temp.name.Replace(" ", ""), "starterpack", StringComparison.OrdinalIgnoreCase);
        foreach (var item in cofItemPack_temp)
        {
            if (!item.isShow)
                continue;
            var cell = prefabItem.SceneObject.Copy(itemsPos.Transform).GetComponent<PromoPackItem>()!;
            Place(cell.SceneObject, item.posX, item.posY);
            cell.InitInfo(item, isStarterPack);
            // A pack is often named after its item.
            if (string.Equals(cell.promoItemLablel1.Text, promoPackTitle.Text, StringComparison.OrdinalIgnoreCase))
                cell.promoItemLablel1.SceneObject.SetActive(false);
            if (crtType == RecommendPackMng.TYPE.PIGGYBANK)
                cell.promoItemLablel1.Text = QUtil.GetStringFormatNum(Record.piggyBank_CurGoldAmount);
        }
    }

    void ShowRibbons()
    {
        bgBonus.SetActive(cofPack_temp.hasOffer && cofPack_temp.offerStr != "");
        bgBonusDes.Text = QUtil.GetString(cofPack_temp.offerStr);
        bgBonus.Transform.LocalPosition = bgBonus.Transform.LocalPosition with { X = IsNarrow ? -82 : -228 };
        bandRoll.SceneObject.SetActive(cofPack_temp.hasBandroll && cofPack_temp.bandrollText != "");
        bandRoll.SpriteName = cofPack_temp.bandrollText;
        bandRoll.Transform.LocalPosition = bandRoll.Transform.LocalPosition with { X = IsNarrow ? -120 : -270 };
    }

    void ShowHighlights()
    {
        highlightText.SceneObject.SetActive(cofPack_temp.highlightText && extraText1.SceneObject.ActiveSelf);
        highlightText.Width = WidthOf(cofPack_temp);
        highlightItem.SetActive(cofPack_temp.highlightItem);
        Place(highlightItem, cofPack_temp.highlightItemX, cofPack_temp.highlightItemY);
        highlightItem2.SetActive(cofPack_temp.highlightItem2);
        Place(highlightItem2, cofPack_temp.highlightItem2X, cofPack_temp.highlightItem2Y);
    }

    /// <summary>Shows the no-reload boost at its reduced price while it is on sale.</summary>
    public void CheckSaleOffNoReload(RecommendPackRecord cofPack)
    {
        if (!IsSaleOffNoreload(cofPack))
            return;
        ShowGold(BoostSaleUI.SALE_OFF_PRICE_NORELOAD);
        promoPackFakePrice.SceneObject.SetActive(true);
        promoPackFakePrice.Text = QUtil.GetStringFormatNum((int)cofPack_temp.price);
        StyleFormerPrice();
        extraText2.SceneObject.SetActive(true);
        extraText2.Text = QUtil.ParseString(TextId.PercentOff, (int)(100 - BoostSaleUI.SALE_OFF_PRICE_NORELOAD * 100 / cofPack_temp.price));
    }
}
