namespace QProject;

/// <summary>The animation that the shop plays while a gun is upgraded.</summary>
public sealed class ConfigWeaponUpgradeEffectRecord
{
    [Unique] public int idItem;

    /// <summary>Name of the paths that the sparks follow.</summary>
    public string picName;
    /// <summary>Seconds for which the sparks move.</summary>
    public ushort timeprocess;

    /// <summary>Position and scale of the final effect.</summary>
    public int finaleffectx, finaleffecty, finaleffectscalex, finaleffectscaley, finaleffectscalez;

    /// <summary>Position and scale of the smoke.</summary>
    public int smokeeffectx, smokeeffecty, smokeeffectscalex, smokeeffectscaley, smokeeffectscalez;
}
