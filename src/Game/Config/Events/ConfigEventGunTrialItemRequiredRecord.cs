namespace QProject;

/// <summary>A rank of the gun-trial event.</summary>
public sealed class ConfigEventGunTrialItemRequiredRecord
{
    [Unique] public ushort RandId;
    public string RandName;

    /// <summary>Event items that it takes.</summary>
    public int ItemRequired;
}
