namespace QProject;

/// <summary>A pack of an offer, with the layout of its card.</summary>
public sealed class RecommendPackRecord
{
    /// <summary>Id of the pack, to which its items refer in <see cref="RecommendPackItemRecord.packID"/>.</summary>
    [Unique] public byte index;

    /// <summary>The offer, by <see cref="RecommendRecord.id"/>.</summary>
    public byte promoType;
    public float posX, posY;
    public int sizeX, sizeY;

    /// <summary>
    /// The product, a <see cref="PurchaseItems"/>. Below 0 it is the negative number of a shop item that is sold for gold;
    /// -100 restores purchases and is never listed.
    /// </summary>
    public short purchaseId;
    public string name;
    public int balanceUserType;
    public float price;

    // A former price, struck out
    public string fakePrice;
    public float fPosX, fPosY;
    public string fColor;
    public int fSize;
    public bool hasArrow;
    public float aPosX, aPosY, aScale;

    // Two extra lines: any text to show the line, size "W:H", position, colour, font size
    public string label1, dim1;
    public float posX1, posY1;
    public string color1;
    public int size1;
    public string label2, dim2;
    public float posX2, posY2;
    public string color2;
    public int size2;

    /// <summary>Whether there is a ribbon.</summary>
    public bool hasOffer;

    /// <summary>Text of the ribbon.</summary>
    public string offerStr;

    /// <summary>How often it can be bought.</summary>
    public int buyTimes;

    /// <summary>The background; one that begins with bg2 is twice as wide.</summary>
    public string bgExt;
    public bool highlightText;
    public bool highlightItem;
    public float highlightItemX, highlightItemY;
    public bool hasBandroll;
    public string bandrollText;
    public bool highlightItem2;
    public float highlightItem2X, highlightItem2Y;
    public string nameColor;
    public float priceX, priceY;
    public string priceColor;
    public int priceSize;

    // The remaining time
    public string timerColor;
    public float timerX, timerY;
    public int timerSize;
}
