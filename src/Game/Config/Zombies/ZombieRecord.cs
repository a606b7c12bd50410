using System.Numerics;

namespace QProject;

/// <summary>A zombie as missions call for it.</summary>
public sealed class ZombieRecord
{
    [Unique] public int zombieId;

    /// <summary>Its kind, a ZombieModel.</summary>
    public ushort zombieType;
    public string name;

    /// <summary>Health of the whole and of each part, before the battle's factor; 0 for a part that cannot be lost.</summary>
    public int totalHP, headHP, bodyHP, lArmHP, rArmHP, lLegHP, rLegHP;
    public int damage;

    /// <summary>Milliseconds between two blows.</summary>
    public int attackSpeed;

    /// <summary>What it wears and carries, by <see cref="EquipmentItem.EquipmentId"/>; 0 for nothing.</summary>
    public ushort hatId, shieldId;
    public string strLocalScale;

    /// <summary>Its size against the model's.</summary>
    [NoColumn] public Vector3 localScale = Vector3.One;

    /// <summary>Chance of a gift in percent; above 100 there is more than one.</summary>
    public float giftPercent;

    /// <summary>How well the body withstands the push of a part that is shot off.</summary>
    public float endurance;
    public int armor;
    public float speedRegenArmor;

    /// <summary>Damage that aimed hits must deal to break a boss's power attack.</summary>
    public float rightAimBoss;

    public void ParseData()
    {
        if (string.IsNullOrEmpty(strLocalScale))
            return;
        localScale = Array.ConvertAll(strLocalScale.Split(';'), SavedText.Float) is [var x, var y, var z]
            ? new Vector3(x, y, z)
            : throw new FormatException($"{nameof(strLocalScale)}: '{strLocalScale}' must be three numbers with ';' between them");
    }
}
