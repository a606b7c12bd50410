namespace QProject;

/// <summary>A quest that is drawn for a day or an event.</summary>
/// <typeparam name="TText">The width of its text id.</typeparam>
public abstract class DrawnQuestRecord<TText>
{
    [Unique] public int index;
    public int questType;
    public TText descId;

    /// <summary>What it is about, -1 for anything.</summary>
    public int objId;
    public int counter;

    /// <summary>Its weight in percent; once loaded, the sum of all weights up to here.</summary>
    public short rate;

    /// <summary>1 when <see cref="money"/> and <see cref="gold"/> are paid for each rank.</summary>
    public byte useRank;
    public int money;
    public short gold;

    /// <summary>Paid on top.</summary>
    public int moneyBonus;
    public short goldBonus;
}
