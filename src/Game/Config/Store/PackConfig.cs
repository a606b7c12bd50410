namespace QProject;

/// <summary>A plain pack of the store: so much of one thing for a price.</summary>
public sealed class PackConfig
{
    [Unique] public byte index;

    /// <summary>How much it gives; 0 hides it.</summary>
    public int value;

    /// <summary>For a daily pack: what it gives at once.</summary>
    [Blank(0)] public int oldValue;

    /// <summary>A former price, shown struck out; empty for none.</summary>
    public string fakePrice;

    /// <summary>What it gives: 1 gold, 2 cash, 10 to 17 a boost, 20 grenades, 21 aid kits.</summary>
    public byte typeA;
    public float Price;

    /// <summary>The price for players of a newer economy.</summary>
    public float newPrice;

    /// <summary>0 for real money, else a <see cref="PriceType"/>.</summary>
    public byte priceType;

    /// <summary>0 for an ordinary pack; 1 and 2 pay out day by day.</summary>
    public short paymentType;

    /// <summary>Days that a daily pack pays.</summary>
    [Blank(0)] public int paymentParam;

    /// <summary>The store product, below 0 for none.</summary>
    public short paymentIdx;

    /// <summary>Percent, 0 for none; then <see cref="bonusText"/> is shown.</summary>
    public short bonus;
    public string bonusText, icon;

    /// <summary>The tab of the store.</summary>
    public byte tagIndex;

    /// <summary>Text id of its name.</summary>
    [Blank(0)] public int idText;

    // The same in other stores
    [Blank(0)] public int iOSValue;
    [Blank(0)] public float iOSPrice, iOSNewPrice;
    [Blank(0)] public short iOSBonus;
    [Blank(0)] public int wp8Value;
    [Blank(0)] public float wp8Price, wp8NewPrice;
    [Blank(0)] public short wp8Bonus;
    public string nIAID;
    [Blank(0)] public int nIAValue, nIAPrice, nIANewPrice;
    [Blank(0)] public short nIABonus;

    /// <summary>How much it gives to players of a store.</summary>
    public int ValueIn(ePaymentStore store) => store switch
    {
        ePaymentStore.iOSStore => iOSValue,
        ePaymentStore.Winphone8Store => wp8Value,
        _ => value,
    };
}
