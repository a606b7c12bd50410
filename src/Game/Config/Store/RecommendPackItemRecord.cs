namespace QProject;

/// <summary>An item in a pack, with its layout on the card.</summary>
public sealed class RecommendPackItemRecord
{
    public byte index;

    /// <summary>The pack, by <see cref="RecommendPackRecord.index"/>.</summary>
    public byte packID;

    /// <summary>Name of the gun, gloves or boost.</summary>
    public string item;

    /// <summary>NONE, GUN, SKIN, SKIN_ONLY, SKIN_PIECE, EQUIPMENT, GOLD, CASH, GRENADE, AIDKID, BOOST or X2TOKEN.</summary>
    public string type;

    /// <summary>The sprite. For skins it ends with the number of the skin; for pieces it is the name of the gun.</summary>
    public string icon;
    public int amount;

    /// <summary>In packs that are sold for gold: text id of the item's name, despite the name of this field. Otherwise 0.</summary>
    public int totalGold;
    public float scale, posX, posY;

    // Two labels: text, position, colour, font size, depth (0 keeps the depth of the template)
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

    // A badge; a size of -1 keeps that of the template
    public bool hasExclusive;
    public string exImage;
    public float exScale, exPosX, exPosY;
    public int exDimW, exDimH;
    [Blank(0)] public int exDepth;

    // A speech bubble with a description; an arrow position of 10000 hides its arrow
    public string labelDes;
    public float desScale, desPosX, desPosY, desRotX, desRotY, desRotZ;
    public int desAlign;
    public string desColor;
    public int desSize;
    public float desArrowPosX, desArrowPosY;

    // During a sale: whether the badge is shown, and the text of the bubble if it has no description
    public bool hasEventLabel;
    public string eventName;

    /// <summary>Whether the card shows the item.</summary>
    public bool isShow;

    // A former amount, struck out
    public int fakeAmount;
    public float fakeAmountX, fakeAmountY;
    public int redLineSize;

    /// <summary>The sprite to show instead of <see cref="icon"/>, if it is not empty.</summary>
    public string extraIcon;

    /// <summary>A <see cref="Morvane.Engine.TextStyle"/>; -1 keeps that of the template.</summary>
    public int label1FontStyle, label2FontStyle;
}
