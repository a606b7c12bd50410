namespace QProject;

/// <summary>What gun skins and gloves have in common: how they are shown and won, and what they add to a gun.</summary>
public abstract class SkinRecord
{
    /// <summary>0 is a gun's own look.</summary>
    public int index;

    /// <summary>Place in the lists of the shop; its hundreds tell how the skin is won.</summary>
    public ushort indexInShop;

    /// <summary>Text ids of the name and of the hint on how to win it.</summary>
    public int nameID, hintID;

    /// <summary>Lines on what it adds, separated by ";", each a colour, a text id and for gloves the code of a value.</summary>
    public string detailID;

    /// <summary>Pieces it takes to own it.</summary>
    public ushort numOfPart;
    public byte inChallengeMode;
    public ushort clipSizeExt;

    /// <summary>A fraction of the gun's own chance, as the other bonuses with a point are.</summary>
    public float criticalRateBonus;

    /// <summary>Percent.</summary>
    public byte headShotRate;
    public string flashEffectColor, bulletTrailColor;
    public float fireRateBonus, accuracyRateBonus, iceBulletRate;

    /// <summary>Seconds that the frozen stay frozen.</summary>
    public byte freezeTime;
    public int headshotCashBonus;

    /// <summary>Levels whose damage it grants; at 0 <see cref="damageBonus"/> counts instead.</summary>
    public byte buffStarLevel;
    public byte penetrateBonus;
    public float damageBonus;
}
