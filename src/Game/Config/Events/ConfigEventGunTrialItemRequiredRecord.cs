namespace QProject;

/// <summary>A rank of the crossbow trial.</summary>
public sealed class ConfigEventGunTrialItemRequiredRecord
{
    [Unique] public ushort RandId;
    public string RandName;

    /// <summary>Event items that it takes.</summary>
    public int ItemRequired;
}
