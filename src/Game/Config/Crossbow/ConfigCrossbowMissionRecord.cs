namespace QProject;

/// <summary>A target that comes into the scene of a crossbow trial.</summary>
public sealed class ConfigCrossbowMissionRecord
{
    /// <summary>The set of targets that one trial uses.</summary>
    public int DesignId;

    /// <summary>A <see cref="ConfigCrossbowObjectRecord.ObjectId"/>.</summary>
    public int ObjectId;

    /// <summary>Where it comes in, and where to it moves.</summary>
    public float PosX, PosY, PosZ, TargetX, TargetY, TargetZ;

    /// <summary>Degrees.</summary>
    public float RotX, RotY, RotZ;
    public float Scale;

    /// <summary>Hits that destroy it.</summary>
    public int HP;

    /// <summary>Seconds until it comes, and that it stays; below 0 in the text for ever.</summary>
    public float StartFrom, Duration;
    public float Speed;

    /// <summary>Whether a small picture follows it, and from where.</summary>
    public bool MiniCamera;
    public float CPosX, CPosY, CPosZ, CRotX, CRotY, CRotZ;

    public void ParseData()
    {
        if (Duration < 0)
            Duration = float.MaxValue;
    }
}
