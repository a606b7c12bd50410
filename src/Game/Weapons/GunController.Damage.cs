using Morvane.Engine;

namespace QProject;

/// <summary>What a hit of the gun in hand is worth.</summary>
public sealed partial class GunController
{
    [Runtime] public int damage;

    /// <summary>Chance of a critical hit, in percent.</summary>
    [Runtime] public float fatalPercent;

    /// <summary>Percent of the damage that a head takes on top.</summary>
    [Runtime] public float headShotBonus;

    /// <summary>What overheating leaves of the damage.</summary>
    [Runtime] public float percentOverHeat = 1;

    /// <summary>What the current shot is worth on top.</summary>
    [Runtime] public float damageRecoup;

    // The latest roll and its result.
    [Runtime] public int percentRandom, damageOverHeat;

    /// <summary>A roll of 0 is critical for every gun.</summary>
    public int GetDamage(out bool isCrit)
    {
        percentRandom = QSystem.random.Next(0, 100);
        isCrit = fatalPercent >= percentRandom;
        int full = (isCrit ? 2 * damage : damage) + (int)damageRecoup;
        return damageOverHeat = (int)(percentOverHeat * full);
    }

    /// <summary>What a hit is worth on this part.</summary>
    public int DamageTo(ZombiePart part, int damage) => part == ZombiePart.Head ? damage + (int)(damage * headShotBonus / 100) : damage;

    /// <summary>Whether a hit on this part kills at once.</summary>
    public bool IsForcedDead(ZombiePart part)
    {
        if (Game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1) is not { } gun)
            return false;
        float rate = part == ZombiePart.Head ? gun.instantKillOnHeadRate : gun.instantKillOnBodyRate;
        return RandomSource.Engine.Next(1, 101) / 100f <= rate;
    }

    /// <summary>Percent that a skin and the gloves add to hits on heads.</summary>
    public float GetHeadShotRate(Dictionary<int, WeaponSkinRecord>? skin, int skinIdx)
    {
        float rate = skin?.GetValueOrDefault(skinIdx)?.headShotRate ?? 0;
        return GunSkinManager.Glove is > 0 and var glove ? rate + Tables.configHandSkin.GetHeadshotRateBonus(glove) : rate;
    }
}
