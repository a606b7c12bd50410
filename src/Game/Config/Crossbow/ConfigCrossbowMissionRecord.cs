namespace QProject;

/// <summary>A target in a crossbow trial.</summary>
public sealed class ConfigCrossbowMissionRecord
{
    /// <summary>The set of targets that one trial uses.</summary>
    public int DesignId;

    /// <summary>A <see cref="ConfigCrossbowObjectRecord.ObjectId"/>.</summary>
    public int ObjectId;

    /// <summary>Where it appears, and the other end of its path.</summary>
    public float PosX, PosY, PosZ, TargetX, TargetY, TargetZ;

    /// <summary>Degrees.</summary>
    public float RotX, RotY, RotZ;
    public float Scale;

    /// <summary>Number of hits that destroy it.</summary>
    public int HP;

    /// <summary>Seconds until it appears, and for which it stays. A negative duration in the text means forever.</summary>
    public float StartFrom, Duration;
    public float Speed;

    /// <summary>Whether a small extra view shows it.</summary>
    public bool MiniCamera;

    /// <summary>Position and angles of the camera for the extra view.</summary>
    public float CPosX, CPosY, CPosZ, CRotX, CRotY, CRotZ;

    public void ParseData()
    {
        if (Duration < 0)
            Duration = float.MaxValue;
    }
}
