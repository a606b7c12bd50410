namespace QProject;

/// <summary>A rank of the crossbow trial.</summary>
public sealed class ConfigEventGunTrialItemRequiredRecord
{
    /// <summary>Id and name of the rank.</summary>
    [Unique] public ushort RandId;
    public string RandName;

    /// <summary>Number of event items needed to reach it.</summary>
    public int ItemRequired;
}
