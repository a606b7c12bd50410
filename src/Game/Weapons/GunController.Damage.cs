using Morvane.Engine;

namespace QProject;

// Damage of the gun in hand.
public sealed partial class GunController
{
    [Runtime] public int damage;

    /// <summary>Chance of a critical hit, in percent.</summary>
    [Runtime] public float fatalPercent;

    /// <summary>Extra damage of head shots, in percent.</summary>
    [Runtime] public float headShotBonus;

    /// <summary>Factor on the damage from overheating, 0 to 1.</summary>
    [Runtime] public float percentOverHeat = 1;

    /// <summary>Extra damage of the current shot.</summary>
    [Runtime] public float damageRecoup;

    // The latest roll and its result.
    [Runtime] public int percentRandom, damageOverHeat;

    /// <summary>
    /// Rolls for a critical hit, and returns the damage that each hit of the shot does. A roll of 0 is critical for every
    /// gun.
    /// </summary>
    public int GetDamage(out bool isCrit)
    {
        percentRandom = QSystem.random.Next(0, 100);
        isCrit = fatalPercent >= percentRandom;
        int full = (isCrit ? 2 * damage : damage) + (int)damageRecoup;
        return damageOverHeat = (int)(percentOverHeat * full);
    }

    /// <summary>Damage of a hit on this body part.</summary>
    public int GetDamageTo(ZombiePart part, int damage) => part == ZombiePart.Head ? damage + (int)(damage * headShotBonus / 100) : damage;

    /// <summary>Whether a hit on this part kills at once.</summary>
    public bool IsForcedDead(ZombiePart part)
    {
        if (Game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1) is not { } gun)
            return false;
        float rate = part == ZombiePart.Head ? gun.instantKillOnHeadRate : gun.instantKillOnBodyRate;
        return RandomSource.Engine.Next(1, 101) / 100f <= rate;
    }

    /// <summary>Extra damage of head shots from a skin and the gloves, in percent.</summary>
    public float GetHeadShotRate(Dictionary<int, WeaponSkinRecord>? skin, int skinIdx)
    {
        float rate = skin?.GetValueOrDefault(skinIdx)?.headShotRate ?? 0;
        return GunSkinManager.Glove is > 0 and var glove ? rate + Tables.configHandSkin.GetHeadshotRateBonus(glove) : rate;
    }
}
