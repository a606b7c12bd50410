namespace QProject;

/// <summary>An older form of <see cref="RecommendPackRecord"/>, which explains the fields.</summary>
public sealed class PromoPackRecord_
{
    [Unique] public byte index;
    public byte promoType;
    public float posX, posY;
    public int sizeX, sizeY;
    public byte purchaseId;
    public string name;
    public int balanceUserType;
    public float price;
    public string fakePrice;
    public float fPosX, fPosY;
    public string fColor;
    public int fSize;
    public bool hasArrow;
    public float aPosX, aPosY, aScale;
    public string label1;
    public float posX1, posY1;
    public string color1;
    public int size1;
    public string label2;
    public float posX2, posY2;
    public string color2;
    public int size2;
}
