namespace QProject;

/// <summary>A gun at one upgrade level.</summary>
public sealed partial class UpgradeWeaponRecord
{
    /// <summary>A <see cref="GunInfos.GUNID"/>.</summary>
    [Blank(0)] public byte idItem;
    [Blank(0)] public int level;

    /// <summary>The rank from which this upgrade can be bought.</summary>
    [Blank(0)] public int lockUpByRank;

    /// <summary>Damage of each hit, without bonuses: see <see cref="damage_"/>.</summary>
    [Blank(0)] public int damage;

    /// <summary>Bullets in a full magazine without bonuses: see <see cref="clipSize"/>.</summary>
    [Blank(0)] public ushort maxClip;
    [Blank(0)] public int price;

    /// <summary>A <see cref="PriceType"/>.</summary>
    [Blank(0)] public byte priceType;

    /// <summary>Milliseconds between two shots.</summary>
    [Blank(0)] public ushort fireRate;

    /// <summary>Radius of the spread at its widest.</summary>
    [Blank(0)] public float radius;

    /// <summary>Radius of the shot in hit tests, in metres.</summary>
    [Blank(0)] public float radiusCast;

    /// <summary>How the gun fires, a <see cref="GunType"/>.</summary>
    [Blank(0)] public byte gunType;

    /// <summary>A <see cref="GunEffect"/>: 3 and 5 sever a body part that a shot destroys, 4 and 6 make it burst.</summary>
    [Blank(0)] public byte gunEffect;

    /// <summary>Half the angle of the cone in which pellets scatter and automatic aim finds targets, in degrees.</summary>
    [Blank(0)] public byte angle;

    /// <summary>Number of pellets per shot, or of targets that a shot hits.</summary>
    [Blank(0)] public byte bulletCount;

    /// <summary>Force with which severed parts fly away.</summary>
    [Blank(0)] public byte dameTaken;

    /// <summary>Chance of a critical hit, in percent.</summary>
    [Blank(0)] public byte fatalPercent;

    /// <summary>
    /// The bars in the shop, separated by ";". Each has the value, what the next level adds, and
    /// what all later ones add, separated by ":".
    /// </summary>
    public string progressShow;
    [Blank(0)] public ushort ammoPrice;
    [Blank(0)] public byte ammoPriceType;

    /// <summary>How fast the spread grows while firing, in percent of its range per second.</summary>
    [Blank(0)] public byte alphaUpRadius;

    /// <summary>How fast the spread shrinks again, in percent of its range per second.</summary>
    [Blank(0)] public byte alphaDownRadius;
    [Blank(false)] public bool canHoldBtnToFire;

    /// <summary>Maximum number of hits per shot. Shields, hats, heads and bodies count separately.</summary>
    [Blank(0)] public byte penetrateLimit;
    [Blank(false)] public bool armorPiercing;

    /// <summary>Width of the trail of a bullet; 0 for no trail.</summary>
    [Blank(0)] public float trailSize;

    /// <summary>When a kill throws the zombie as a ragdoll: chance in percent, maximum distance, force.</summary>
    [Blank(100)] public int ragdollPercent;
    [Blank(0)] public byte ragdollDistance;
    [Blank(0)] public float ragdollForce;

    // The crosshair: its sprites (255 leaves one unchanged), and the distances of the outer ones from the center
    public eTypeTarget typeTarget;
    [Blank(0)] public byte spriteCenter, spriteUp, upLocalY, spriteUpRight, upRightLocalY;

    /// <summary>Number of shots that heat the gun from cold to the maximum.</summary>
    [Blank(100)] public int SoLuongDanTangOH100;

    /// <summary>Price for cooling the gun down from the maximum.</summary>
    [Blank(100)] public uint GiaSuaSungOH100;

    /// <summary>Seconds in which it cools down from the maximum by itself.</summary>
    [Blank(100)] public int ThoiGianNguoiOH100;

    /// <summary>
    /// The damage in percent up to a heat in percent: "50:100;70:90" is full damage up to half the heat, then 90 %.
    /// </summary>
    public string DamageDesOH;

    /// <summary>Chances from 0 to 1.</summary>
    [Blank(0)] public float instantKillOnHeadRate, instantKillOnBodyRate, iceBulletRate;

    /// <summary>Initial speed of an arrow in metres per second.</summary>
    [Blank(0)] public float arrowVelocity;

    /// <summary>Seconds between two points of an arrow's path, as a factor on the length of a frame.</summary>
    [Blank(0)] public float arrowSpeedRatio;

    /// <summary>Scale factors of an arrow and of the width of its trail.</summary>
    [Blank(0)] public float arrowSize, arrowTrailSize;

    public UpgradeWeaponRecord Clone() => (UpgradeWeaponRecord)MemberwiseClone();
}
