namespace QProject;

/// <summary>A gun at one upgrade level.</summary>
public sealed partial class UpgradeWeaponRecord
{
    /// <summary>A <see cref="GunInfos.GUNID"/>.</summary>
    [Blank(0)] public byte idItem;
    [Blank(0)] public int level;

    /// <summary>The rank from which this upgrade can be bought.</summary>
    [Blank(0)] public int lockUpByRank;
    [Blank(0)] public int damage;
    [Blank(0)] public ushort maxClip;
    [Blank(0)] public int price;

    /// <summary>A <see cref="PriceType"/>.</summary>
    [Blank(0)] public byte priceType;

    /// <summary>Milliseconds between two shots.</summary>
    [Blank(0)] public ushort fireRate;

    /// <summary>How wide the shots spread.</summary>
    [Blank(0)] public float radius;

    /// <summary>How thick a shot is when it looks for what it hits.</summary>
    [Blank(0)] public float radiusCast;

    /// <summary>How the gun fires, a GunType.</summary>
    [Blank(0)] public byte gunType;

    /// <summary>What becomes of a body part that a shot destroys: 3 and 5 sever it, 4 and 6 burst it.</summary>
    [Blank(0)] public byte gunEffect;

    /// <summary>Within which pellets scatter and automatic aim searches.</summary>
    [Blank(0)] public byte angle;

    /// <summary>Pellets of a shot, or targets that one takes.</summary>
    [Blank(0)] public byte bulletCount;

    /// <summary>How hard a severed part is flung away.</summary>
    [Blank(0)] public byte dameTaken;

    /// <summary>Chance of a critical hit, in percent.</summary>
    [Blank(0)] public byte fatalPercent;

    /// <summary>The bars of the shop: entries separated by ";", each beginning with the bar's value and a ":".</summary>
    public string progressShow;
    [Blank(0)] public ushort ammoPrice;
    [Blank(0)] public byte ammoPriceType;

    /// <summary>How fast the spread grows while firing, and shrinks again.</summary>
    [Blank(0)] public byte alphaUpRadius, alphaDownRadius;
    [Blank(false)] public bool canHoldBtnToFire;

    /// <summary>How many bodies a shot passes through.</summary>
    [Blank(0)] public byte penetrateLimit;
    [Blank(false)] public bool armorPiercing;
    [Blank(0)] public float trailSize;

    /// <summary>When a kill throws the body: chance in percent, up to which distance, how hard.</summary>
    [Blank(100)] public int ragdollPercent;
    [Blank(0)] public byte ragdollDistance;
    [Blank(0)] public float ragdollForce;

    // The crosshair; 255 stands for no sprite
    public eTypeTarget typeTarget;
    [Blank(0)] public byte spriteCenter, spriteUp, upLocalY, spriteUpRight, upRightLocalY;

    /// <summary>Shots that heat the gun from cold to the full.</summary>
    [Blank(100)] public int SoLuongDanTangOH100;

    /// <summary>What it costs to cool the gun down from full heat.</summary>
    [Blank(100)] public uint GiaSuaSungOH100;

    /// <summary>Seconds in which it cools down by itself.</summary>
    [Blank(100)] public int ThoiGianNguoiOH100;

    /// <summary>Heat in percent to damage in percent: "0:100;50:70".</summary>
    public string DamageDesOH;

    /// <summary>Chances from 0 to 1.</summary>
    [Blank(0)] public float instantKillOnHeadRate, instantKillOnBodyRate, iceBulletRate;
    [Blank(0)] public float arrowVelocity, arrowSpeedRatio, arrowSize, arrowTrailSize;

    public UpgradeWeaponRecord Clone() => (UpgradeWeaponRecord)MemberwiseClone();
}
