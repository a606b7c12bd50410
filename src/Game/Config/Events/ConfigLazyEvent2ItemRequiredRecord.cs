namespace QProject;

/// <summary>A rank of an event.</summary>
public sealed class ConfigLazyEvent2ItemRequiredRecord
{
    /// <summary>Id and name of the rank.</summary>
    [Unique] public ushort RandId;
    public string RandName;

    /// <summary>Number of event items needed to reach it.</summary>
    public int ItemRequired;
}
