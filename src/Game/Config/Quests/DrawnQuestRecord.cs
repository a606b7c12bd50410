namespace QProject;

/// <summary>A quest that is drawn at random for a day or an event.</summary>
/// <typeparam name="TText">Type of its text id.</typeparam>
public abstract class DrawnQuestRecord<TText>
{
    [Unique] public int index;
    public int questType;
    public TText descId;

    /// <summary>Id of the object that counts, such as a gun or a kind of zombie; -1 for any.</summary>
    public int objId;
    public int counter;

    /// <summary>Chance in percent. After loading, the sum of all chances up to this row.</summary>
    public short rate;

    /// <summary>1 if <see cref="money"/> and <see cref="gold"/> are multiplied by the player's rank.</summary>
    public byte useRank;
    public int money;
    public short gold;

    /// <summary>Paid in addition.</summary>
    public int moneyBonus;
    public short goldBonus;
}
