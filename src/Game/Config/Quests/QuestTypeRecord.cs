namespace QProject;

/// <summary>What a kind of quest is about.</summary>
public sealed class QuestTypeRecord
{
    /// <summary>A <see cref="QuestType"/>.</summary>
    [Unique] public byte questType;
    public string typeName, desc;

    /// <summary>Text id of a hint.</summary>
    public byte questHintIDString;
}
