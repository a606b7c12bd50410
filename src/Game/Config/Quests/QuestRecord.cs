namespace QProject;

/// <summary>A quest of the chain that leads from rank to rank.</summary>
public sealed class QuestRecord
{
    [Unique] public int questId;

    /// <summary>Text id; the text takes the number and the name of the thing.</summary>
    [Blank(0)] public ushort descId;

    /// <summary>A <see cref="QuestType"/>.</summary>
    public byte questType;

    /// <summary>How many; read it as <see cref="counter"/>.</summary>
    public int _counter;

    /// <summary>The gun or kind of zombie it is about, -1 for any.</summary>
    [Blank(-1)] public short idObject;

    /// <summary>Text id of its name.</summary>
    [Blank(0)] public ushort idObjectName;

    /// <summary>Skulls towards the next rank.</summary>
    [Blank(1)] public byte skull;

    /// <summary>0 for a quest that comes once, else how much more each repetition asks.</summary>
    [Blank(0)] public int loop;

    /// <summary>Battles after which it may be skipped, and the gold for that.</summary>
    public int battleSkip;
    public ushort costSkip;

    /// <summary>A boost that comes with it, 0 for none.</summary>
    [Blank(0)] public byte idBoost;
    public string iconBoost;
    [Blank(0)] public ushort numBoost;

    /// <summary>How many, this time.</summary>
    public int counter =>
        Repetition.Objective(_counter, loop, Record.questLoopCount, questId);

    /// <summary>What is to be done, with its number and object.</summary>
    public string Description => QUtil.ParseString(descId, counter, QUtil.GetString(idObjectName));
}
