using System.Numerics;

namespace QProject;

/// <summary>A zombie that missions can spawn, with its stats and equipment.</summary>
public sealed class ZombieRecord
{
    [Unique] public int zombieId;

    /// <summary>Its kind, a ZombieModel.</summary>
    public ushort zombieType;
    public string name;

    /// <summary>Total health and the health of each part, before the battle's factor; 0 for a part that cannot be lost.</summary>
    public int totalHP, headHP, bodyHP, lArmHP, rArmHP, lLegHP, rLegHP;
    public int damage;

    /// <summary>Milliseconds from the end of an attack to the next one.</summary>
    public int attackSpeed;

    /// <summary>Its hat and shield, by <see cref="EquipmentItem.EquipmentId"/>; 0 for none.</summary>
    public ushort hatId, shieldId;
    /// <summary><see cref="localScale"/> as three numbers, separated by ";"; empty for 1.</summary>
    public string strLocalScale;

    /// <summary>Scale of the model.</summary>
    [NoColumn] public Vector3 localScale = Vector3.One;

    /// <summary>Chance of a gift in percent. Above 100 there can be more than one.</summary>
    public float giftPercent;

    /// <summary>The higher it is, the slower severed parts fly away.</summary>
    public float endurance;
    public int armor;
    /// <summary>Armour points that grow back per second.</summary>
    public float speedRegenArmor;

    /// <summary>Damage to the right arm that interrupts the troll's charged attack.</summary>
    public float rightAimBoss;

    public void ParseData()
    {
        if (string.IsNullOrEmpty(strLocalScale))
            return;
        localScale = Array.ConvertAll(strLocalScale.Split(';'), SavedText.ParseFloat) is [var x, var y, var z]
            ? new Vector3(x, y, z)
            : throw new FormatException($"{nameof(strLocalScale)}: '{strLocalScale}' must be three numbers with ';' between them");
    }
}
