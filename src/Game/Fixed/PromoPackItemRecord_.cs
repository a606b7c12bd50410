namespace QProject;

/// <summary>An older form of <see cref="RecommendPackItemRecord"/>, which explains the fields.</summary>
public sealed class PromoPackItemRecord_
{
    public byte index, packID;
    public string item, type, icon;
    public int amount, totalGold;
    public float scale, posX, posY;
    public string label1;
    public float posX1, posY1;
    public string color1;
    public int size1;
    [Blank(0)] public int depth1;
    public string label2;
    public float posX2, posY2;
    public string color2;
    public int size2;
    [Blank(0)] public int depth2;
    public bool hasExclusive;
    public string exImage;
    public float exScale, exPosX, exPosY;
    [Blank(0)] public int exDepth;
    public string labelDes;
    public float desPosX, desPosY;
    public string desColor;
    public int desSize;
    public float desArrowPosX, desArrowPosY;
}
