namespace QProject;

/// <summary>A simple pack of the store: an amount of one item for a price.</summary>
public sealed class PackConfig
{
    [Unique] public byte index;

    /// <summary>The amount that it gives; 0 hides the pack.</summary>
    public int value;

    /// <summary>
    /// For <see cref="ProductGrant.DailyGold"/> the amount that is paid at once;
    /// otherwise a former amount, shown struck out.
    /// </summary>
    [Blank(0)] public int oldValue;

    /// <summary>A former price, shown struck out; empty for none.</summary>
    public string fakePrice;

    /// <summary>What it gives: 1 gold, 2 cash, 10 to 17 a boost, 20 grenades, 21 aid kits.</summary>
    public byte typeA;
    public float Price;

    /// <summary>The price that players pay. <see cref="Price"/> is a former one, for reports on old accounts.</summary>
    public float newPrice;

    /// <summary>0 for real money, else a <see cref="PriceType"/>.</summary>
    public byte priceType;

    /// <summary>
    /// 0 for an ordinary pack, 1 for a limited number of purchases, 2 for a daily pack, which pays on several days.
    /// </summary>
    public short paymentType;

    /// <summary>Number of purchases of a limited pack, or of days of a daily one.</summary>
    [Blank(0)] public int paymentParam;

    /// <summary>The product, a <see cref="PurchaseItems"/>; below 0 for none.</summary>
    public short paymentIdx;

    /// <summary>Bonus in percent. If it is 0, <see cref="bonusText"/> is shown instead.</summary>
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

    /// <summary>Returns the amount that it gives in a store.</summary>
    public int GetValue(ePaymentStore store) => store switch
    {
        ePaymentStore.iOSStore => iOSValue,
        ePaymentStore.Winphone8Store => wp8Value,
        _ => value,
    };
}
