namespace QProject;

/// <summary>The show that the shop puts on while a gun is upgraded.</summary>
public sealed class ConfigWeaponUpgradeEffectRecord
{
    [Unique] public int idItem;

    /// <summary>Names the paths along which the sparks run.</summary>
    public string picName;
    public ushort timeprocess;

    /// <summary>Place and scale of the closing effect, then of the smoke.</summary>
    public int finaleffectx, finaleffecty, finaleffectscalex, finaleffectscaley, finaleffectscalez;
    public int smokeeffectx, smokeeffecty, smokeeffectscalex, smokeeffectscaley, smokeeffectscalez;
}
