using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>An item in a pack. Its table row defines the positions and the look of all parts.</summary>
public sealed class PromoPackItem : Component
{
    /// <summary>Value of an arrow's position in the table if the bubble has no arrow.</summary>
    const float NoArrow = 10000;

    const string DailyAmount = "+{0} Daily";

    public Sprite promoItemImg, extraPic, exclusiveImg;
    public Label promoItemLablel1, promoItemLablel2;

    /// <summary>The former amount, struck through.</summary>
    public SceneObject promoItemFakeAmount;
    public Label promoItemFakeAmount_Label;
    public Sprite promoItemFakeAmount_RedLine;

    /// <summary>A bubble that explains the item, and the arrow of the bubble.</summary>
    public SceneObject goDes, goDesArrow;
    public Label lbDes;

    static bool IsGunOrSkin(RecommendPackItemRecord row) => row.type is "GUN" or "SKIN" or "SKIN_ONLY";

    public void InitInfo(RecommendPackItemRecord row, bool isStarterPack)
    {
        var gun = IsGunOrSkin(row) ? Tables.configItem.GetConfigByName(row.item) : null;
        ShowImage(row);
        ShowLines(row, gun);
        ShowBadge(row);
        ShowBubble(row);
        ShowFormerAmount(row);
        if (row.type == "SKIN")
            SetSkinLines(row, isStarterPack, isWithGun: gun != null && !Game.CheckHaveGun(gun.idItem));
    }

    void ShowImage(RecommendPackItemRecord row)
    {
        extraPic.SceneObject.SetActive(row.type == "SKIN_PIECE");
        promoItemImg.SpriteName = row.extraIcon != "" ? row.extraIcon : row.icon;
        if (QUtil.CheckAtlatHaveSprite(promoItemImg))
            SetImageSize(row);
        else
            Game.RequestDownloadSkinFromCDN(promoItemImg.SpriteName, () => SetImageSize(row), failCallback: null, silentDownload: false);
    }

    void SetImageSize(RecommendPackItemRecord row)
    {
        promoItemImg.ResetToNaturalSize();
        promoItemImg.Transform.Parent!.LocalScale = new Vector3(row.scale);
    }

    void ShowLines(RecommendPackItemRecord row, ItemConfig? gun)
    {
        SetLabel(promoItemLablel1, GetFirstLine(row, gun), new(row.posX1, row.posY1), row.color1,
            GetFontSize(row.size1, IsScaleFontSize(row)), row.label1FontStyle);
        if (row.depth1 != 0)
            promoItemLablel1.Depth = row.depth1;

        bool isLong = IsScaleFontSize(row, row.item);
        string second = row.label2 != "" ? string.Join("\n", row.label2.Split(@"\n").Select(static part => QUtil.GetString(part)))
            : row.type == "SKIN" ? GetSkinDetail(row) : "";
        SetLabel(promoItemLablel2, second, new Vector2(row.posX2, row.posY2) + (isLong ? new Vector2(-20, 10) : Vector2.Zero), row.color2,
            GetFontSize(row.size2, isLong), row.label2FontStyle);
        promoItemLablel2.SceneObject.SetActive(row.label2 != "");
        if (row.depth2 != 0)
            promoItemLablel2.Depth = row.depth2;
    }

    static void SetLabel(Label label, string text, Vector2 position, string colour, int size, int style)
    {
        label.Text = text;
        label.Transform.LocalPosition = new Vector3(position, 0);
        label.Color = QUtil.HexToColor(colour);
        label.FontSize = size;
        if (style >= 0)
            label.Style = (TextStyle)style;
    }

    static int GetFontSize(int size, bool isLong) => isLong ? size - (int)(size * 0.2f) : size;

    static string GetFirstLine(RecommendPackItemRecord row, ItemConfig? gun) => row switch
    {
        { label1: DailyAmount } => QUtil.ParseString(TextId.AmountPerDay, QUtil.GetStringFormatNum(row.amount)),
        { label1: not "" } => int.TryParse(row.label1, CultureInfo.InvariantCulture, out int amount)
            ? QUtil.GetStringFormatNum(amount)
            : QUtil.GetString(row.label1),
        _ when gun != null => QUtil.GetString(gun.idName),
        { type: "BOOST" } when QSystem.GetUnlimitedText(row.item) is { } text => text,
        _ => QUtil.GetStringFormatNum(row.amount),
    };

    static string GetSkinDetail(RecommendPackItemRecord row) =>
        Game.GetSkinIndex(row.item, row.icon) is >= 0 and var skin ? GunSkinManager.instance.GetSkinDetail(row.item, skin) : "";

    /// <summary>Whether the first line needs a smaller font, because the German names of permanent boosts are long.</summary>
    static bool IsScaleFontSize(RecommendPackItemRecord row) => Game.langUseByCountry == Country_Use_Lang.DE
        && row is { type: "BOOST", item: "NOLIMITBULLET" or "NEVERRELOAD" or "DOUBLECASH" or "NEVERREPAIR" };

    /// <summary>Whether the second line needs a smaller font, because Romance languages need more space for the names of guns.</summary>
    static bool IsScaleFontSize(RecommendPackItemRecord row, string itemName) => itemName != "" && row.type is "GUN" or "SKIN"
        && Game.langUseByCountry is Country_Use_Lang.BRA_POR or Country_Use_Lang.IT or Country_Use_Lang.ES;

    void ShowBadge(RecommendPackItemRecord row)
    {
        bool isShown = row.hasExclusive || (StoreSaleoffController.IsShowLabelSaleoff() && row.hasEventLabel);
        exclusiveImg.SceneObject.SetActive(isShown);
        if (row.exDepth != 0)
            exclusiveImg.Depth = row.exDepth;
        if (!isShown)
            return;
        exclusiveImg.Transform.LocalPosition = new Vector3(row.exPosX, row.exPosY, 0);
        exclusiveImg.Transform.LocalScale = new Vector3(row.exScale);
        if (row.exImage != "")
        {
            exclusiveImg.SpriteName = row.exImage;
            QUtil.CheckAtlatHaveSprite(exclusiveImg);
        }
        if (row is { exDimW: not -1, exDimH: not -1 })
            exclusiveImg.Size = new Vector2(row.exDimW, row.exDimH);
    }

    void ShowBubble(RecommendPackItemRecord row)
    {
        string text = row.labelDes != "" ? row.labelDes : StoreSaleoffController.IsShowLabelSaleoff() ? row.eventName : "";
        goDes.SetActive(text != "");
        if (text == "")
            return;
        lbDes.Text = QUtil.GetString(text);
        lbDes.FontSize = row.desSize;
        lbDes.Align = (Align)row.desAlign;
        goDes.Transform.LocalScale = new Vector3(row.desScale, row.desScale, 1);
        goDes.Transform.LocalPosition = new Vector3(row.desPosX, row.desPosY, 0);
        goDes.Transform.LocalEulerAngles = new Vector3(row.desRotX, row.desRotY, row.desRotZ);
        goDesArrow.SetActive(row.desArrowPosX != NoArrow && row.desArrowPosY != NoArrow);
        goDesArrow.Transform.LocalPosition = new Vector3(row.desArrowPosX, row.desArrowPosY, 0);
        goDesArrow.Transform.LocalEulerAngles = new Vector3(0, row.desArrowPosX < 0 ? 180 : 0, 0);
    }

    void ShowFormerAmount(RecommendPackItemRecord row)
    {
        bool isShown = row.fakeAmount >= 1 && row.fakeAmount != row.amount;
        promoItemFakeAmount.SetActive(isShown);
        if (!isShown)
            return;
        promoItemFakeAmount.Transform.LocalPosition = new Vector3(row.fakeAmountX, row.fakeAmountY, 0);
        promoItemFakeAmount_Label.Text = QUtil.GetStringFormatNum(row.fakeAmount);
        promoItemFakeAmount_RedLine.Width = row.redLineSize;
    }

    /// <summary>
    /// Arranges the texts of a skin: the name of its gun above the picture, and below it
    /// what comes with the skin and the bonuses.
    /// </summary>
    void SetSkinLines(RecommendPackItemRecord row, bool isStarterPack, bool isWithGun)
    {
        // With a gun there is one more line, so the text starts directly below the picture, whose scale varies.
        const float Below = -125, BelowPicture = -100;
        promoItemLablel1.Transform.LocalPosition = promoItemLablel1.Transform.LocalPosition with { Y = 220 };
        promoItemLablel2.Transform.LocalPosition = promoItemLablel2.Transform.LocalPosition with { Y = isWithGun ? BelowPicture * row.scale : Below };
        promoItemLablel2.FontSize = 35;
        if (isStarterPack && isWithGun)
            promoItemLablel2.Text = "";
        else if (isWithGun)
            promoItemLablel2.Text = $"{QUtil.GetString(TextId.GunAndSkin)}\n{promoItemLablel2.Text}";
        promoItemLablel2.SceneObject.SetActive(true);
    }

    /// <summary>Delays the bubble until the previous animations have ended. Returns the delay of the next one.</summary>
    public float UpdateTweenDelay(float currentdelay, float pause) => goDes.GetComponent<TweenAlpha>() is { } fade
        ? GFramework.Utils.UpdateTweenerDelay(fade, currentdelay, pause)
        : currentdelay;
}
