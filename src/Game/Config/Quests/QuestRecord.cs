namespace QProject;

/// <summary>A rank quest. It gives skulls, which lead to the next rank.</summary>
public sealed class QuestRecord
{
    [Unique] public int questId;

    /// <summary>Text id. The text has placeholders for the number and the name of the object.</summary>
    [Blank(0)] public ushort descId;

    /// <summary>A <see cref="QuestType"/>.</summary>
    public byte questType;

    /// <summary>The first goal. Use <see cref="counter"/>, which includes repetitions.</summary>
    public int _counter;

    /// <summary>The gun or kind of zombie that counts; -1 for any.</summary>
    [Blank(-1)] public short idObject;

    /// <summary>Text id of its name.</summary>
    [Blank(0)] public ushort idObjectName;

    /// <summary>Number of skulls that it gives.</summary>
    [Blank(1)] public byte skull;

    /// <summary>Increase of the goal with each repetition; 0 if the quest does not repeat.</summary>
    [Blank(0)] public int loop;

    /// <summary>Number of battles after which the game offers to skip the quest.</summary>
    public int battleSkip;

    /// <summary>Price for skipping the quest, in gold.</summary>
    public ushort costSkip;

    /// <summary>An additional reward, by <see cref="PackConfig.typeA"/>; 0 for none.</summary>
    [Blank(0)] public byte idBoost;
    public string iconBoost;
    [Blank(0)] public ushort numBoost;

    /// <summary>The current goal, including repetitions.</summary>
    public int counter =>
        Repetition.GetGoal(_counter, loop, Record.questLoopCount, questId);

    /// <summary>Describes the goal, with its number and object.</summary>
    public string Description => QUtil.ParseString(descId, counter, QUtil.GetString(idObjectName));
}
