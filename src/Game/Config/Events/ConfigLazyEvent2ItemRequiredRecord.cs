namespace QProject;

/// <summary>A rank of an event.</summary>
public sealed class ConfigLazyEvent2ItemRequiredRecord
{
    [Unique] public ushort RandId;
    public string RandName;

    /// <summary>Event items that it takes.</summary>
    public int ItemRequired;
}
