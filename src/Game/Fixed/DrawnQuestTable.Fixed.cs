namespace QProject;

public abstract partial class DrawnQuestTable<TQuest, TText>
{
    /// <param name="index">An index in the list.</param>
    public TQuest GetQuest(int index) => records[index];
}
