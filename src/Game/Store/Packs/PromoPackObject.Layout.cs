using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

public sealed partial class PromoPackObject
{
    public const int NarrowWidth = 300;
    const int WideWidth = 600, PanelHeight = 400;

    /// <summary>Units that stay free beside an extra line.</summary>
    const int Margin = 50;

    /// <summary>Units that stay free beside the title, on both sides together.</summary>
    const int TitleMargin = 44;

    /// <summary>A daily pack pays at once, and again on each of the next seven days.</summary>
    const int DailyPackDays = 8;

    /// <summary>How often each of the two smallest packs can be bought.</summary>
    const int TinyPackLimit = 3;

    /// <summary>Whether the panel is narrow. Names of narrow backgrounds start with "bg1", of wide ones with "bg2".</summary>
    bool IsNarrow => cofPack_temp.bgExt.StartsWith("bg1", StringComparison.Ordinal);

    /// <summary>Returns the width of a pack's panel, which depends on its background.</summary>
    public static int GetWidth(RecommendPackRecord pack) => pack.bgExt.StartsWith("bg1", StringComparison.Ordinal) ? NarrowWidth : WideWidth;

    static string Number(float number) => number.ToString(CultureInfo.InvariantCulture);

    static void SetPosition(SceneObject sceneObject, float x, float y) => sceneObject.Transform.LocalPosition = new Vector3(x, y, 0);

    void LayOutBackground()
    {
        bgSprite.SpriteName = cofPack_temp.bgExt;
        if (IsNarrow || cofPack_temp.bgExt.StartsWith("bg2", StringComparison.Ordinal))
            bgSprite.Size = GetComponent<Widget>()!.Size = new Vector2(GetWidth(cofPack_temp), PanelHeight);
        SetPosition(btnBuy, cofPack_temp.priceX, cofPack_temp.priceY);
        promoPackTitle.Text = QUtil.GetString(cofPack_temp.name);
        promoPackTitle.Width = GetWidth(cofPack_temp) - TitleMargin;
        // On a narrow panel, the title makes room for the ribbon at the left.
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
        SetPosition(arrowFakePrice, cofPack_temp.aPosX, cofPack_temp.aPosY);
        arrowFakePrice.Transform.LocalScale = new Vector3(cofPack_temp.aScale);
    }

    void StyleFormerPrice()
    {
        SetPosition(promoPackFakePrice.SceneObject, cofPack_temp.fPosX, cofPack_temp.fPosY);
        promoPackFakePrice.Color = QUtil.HexToColor(cofPack_temp.fColor);
        promoPackFakePrice.FontSize = cofPack_temp.fSize;
    }

    void ShowExtraTexts()
    {
        // The default size, which the table may override
        extraText1.Size = extraText2.Size = new Vector2(cofPack_temp.sizeX + 250, 150);
        ShowExtraText(extraText1, cofPack_temp.label1, purchaseIdOfBtn switch
        {
            (int)PurchaseItems.DailyGoldPack or (int)PurchaseItems.DailyCashPack => GetDailyTotal(),
            (int)PurchaseItems.TinyGoldPack or (int)PurchaseItems.TinyCashPack =>
                QUtil.ParseString(TextId.PurchasesLeft, TinyPackLimit - Record.boughtLimitedPacks.GetValueOrDefault(purchaseIdOfBtn)),
            _ => GetDiscount(),
        });
        StyleExtraText(extraText1, cofPack_temp.dim1, cofPack_temp.posX1, cofPack_temp.posY1, cofPack_temp.color1, cofPack_temp.size1);
        ShowExtraText(extraText2, cofPack_temp.label2,
            purchaseIdOfBtn == (int)PurchaseItems.PermanentDailyGold ? GetDailyTotal() : GetDiscount());
        StyleExtraText(extraText2, cofPack_temp.dim2, cofPack_temp.posX2, cofPack_temp.posY2, cofPack_temp.color2, cofPack_temp.size2);
    }

    /// <summary>Returns how much a daily pack pays in total.</summary>
    string GetDailyTotal() => QUtil.ParseString(TextId.AmountInDays,
        QUtil.GetStringFormatNum(cofItemPack_temp is [var first, ..] ? first.amount * DailyPackDays : 0), DailyPackDays);

    /// <summary>Returns the discount from the former price in percent; null if there is none.</summary>
    string? GetDiscount()
    {
        if (!float.TryParse(cofPack_temp.fakePrice.Replace("$", ""), CultureInfo.InvariantCulture, out float former) || cofPack_temp.price >= former)
            return null;
        return QUtil.ParseString(TextId.PercentOff, Math.Round(100 - cofPack_temp.price * 100 / former, MidpointRounding.ToEven));
    }

    /// <summary>
    /// Shows an extra line if the table requests one and there is a text for it. If only the
    /// text is missing, hides the former price, too.
    /// </summary>
    void ShowExtraText(Label label, string tableText, string? text)
    {
        label.SceneObject.SetActive(tableText != "" && text != null);
        if (tableText == "")
            return;
        if (text != null)
            label.Text = text;
        else
            promoPackFakePrice.SceneObject.SetActive(false);
    }

    void StyleExtraText(Label label, string size, float x, float y, string colour, int fontSize)
    {
        if (size.Split(':', StringSplitOptions.RemoveEmptyEntries) is [var width, var height]
            && int.TryParse(width, CultureInfo.InvariantCulture, out int labelWidth) && int.TryParse(height, CultureInfo.InvariantCulture, out int labelHeight))
            label.Size = new Vector2(labelWidth != 0 ? labelWidth : GetFreeSize(label).X, labelHeight != 0 ? labelHeight : GetFreeSize(label).Y);
        SetPosition(label.SceneObject, x, y);
        label.Color = QUtil.HexToColor(colour);
        label.FontSize = fontSize;
    }

    /// <summary>Returns the size of the panel in the scale of the extra lines, minus a margin.</summary>
    Vector2 GetFreeSize(Label label)
    {
        var scale = label.Transform.Parent!.LocalScale;
        return new Vector2(GetFreeLength(bgSprite.Width, scale.X), GetFreeLength(bgSprite.Height, scale.Y));
    }

    static int GetFreeLength(float length, float scale) => scale > 0 ? (int)(length / scale) - Margin : 0;

    void ShowItems()
    {
        bool isStarterPack = string.Equals(cofPack_temp.name.Replace(" ", ""), "starterpack", StringComparison.OrdinalIgnoreCase);
        foreach (var item in cofItemPack_temp)
        {
            if (!item.isShow)
                continue;
            var cell = prefabItem.SceneObject.Copy(itemsPos.Transform).GetComponent<PromoPackItem>()!;
            SetPosition(cell.SceneObject, item.posX, item.posY);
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
        highlightText.Width = GetWidth(cofPack_temp);
        highlightItem.SetActive(cofPack_temp.highlightItem);
        SetPosition(highlightItem, cofPack_temp.highlightItemX, cofPack_temp.highlightItemY);
        highlightItem2.SetActive(cofPack_temp.highlightItem2);
        SetPosition(highlightItem2, cofPack_temp.highlightItem2X, cofPack_temp.highlightItem2Y);
    }

    /// <summary>Shows the no-reload boost at its reduced price while it is on sale.</summary>
    public void CheckSaleOffNoReload(RecommendPackRecord pack)
    {
        if (!IsSaleOffNoreload(pack))
            return;
        ShowGold(BoostSaleUI.SALE_OFF_PRICE_NORELOAD);
        promoPackFakePrice.SceneObject.SetActive(true);
        promoPackFakePrice.Text = QUtil.GetStringFormatNum((int)cofPack_temp.price);
        StyleFormerPrice();
        extraText2.SceneObject.SetActive(true);
        extraText2.Text = QUtil.ParseString(TextId.PercentOff, (int)(100 - BoostSaleUI.SALE_OFF_PRICE_NORELOAD * 100 / cofPack_temp.price));
    }
}
