namespace QProject;

/// <summary>Common base of gun skins and gloves: how they are shown and won, and their bonuses for a gun.</summary>
public abstract class SkinRecord
{
    /// <summary>Number of the skin; 0 is the default look of a gun.</summary>
    public int index;

    /// <summary>
    /// Position in the lists of the shop. The hundreds tell how the skin is won: 1 in
    /// challenges, 2 with the starter pack, 3 in events.
    /// </summary>
    public ushort indexInShop;

    /// <summary>Text ids of the name and of the hint on how to win it.</summary>
    public int nameID, hintID;

    /// <summary>
    /// Lines that describe the bonuses, separated by ";". Each has a colour, a text id and, for gloves, the code of a value.
    /// </summary>
    public string detailID;

    /// <summary>Number of pieces needed to own it.</summary>
    public ushort numOfPart;
    public byte inChallengeMode;

    /// <summary>Number of bullets that are added to the magazine.</summary>
    public ushort clipSizeExt;

    /// <summary>
    /// Fraction of the gun's own chance that is added. The other decimal bonuses are fractions too, except
    /// <see cref="iceBulletRate"/>, which is added as it is.
    /// </summary>
    public float criticalRateBonus;

    /// <summary>Additional damage of headshots, in percent.</summary>
    public byte headShotRate;
    public string flashEffectColor, bulletTrailColor;
    public float fireRateBonus, accuracyRateBonus, iceBulletRate;

    /// <summary>Additional seconds for which zombies stay frozen.</summary>
    public byte freezeTime;

    /// <summary>Cash that is added to the pay for a headshot.</summary>
    public int headshotCashBonus;

    /// <summary>Number of upgrade levels whose damage a gun skin adds. At 0 <see cref="damageBonus"/> applies instead.</summary>
    public byte buffStarLevel;

    /// <summary>Number of hits per shot that are added to <see cref="UpgradeWeaponRecord.penetrateLimit"/>.</summary>
    public byte penetrateBonus;

    /// <summary>Fraction of the gun's own damage that is added.</summary>
    public float damageBonus;
}
