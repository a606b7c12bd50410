namespace QProject;

/// <summary>Texts for a type of quest.</summary>
public sealed class QuestTypeRecord
{
    /// <summary>A <see cref="QuestType"/>.</summary>
    [Unique] public byte questType;
    public string typeName, desc;

    /// <summary>Text id of a hint.</summary>
    public byte questHintIDString;
}
