using Morvane.Engine;

namespace QProject;

/// <summary>The armour that the player wears. Its durability drops by the damage that it absorbs.</summary>
public sealed class ArmorController : Component
{
    /// <summary>0 for none.</summary>
    [Runtime] public int IDArmor;
    [Runtime] public ConfigPlayerArmorRecord? configPlayerArmorRecord;
    [Runtime] public ConfigUpgradeArmorRecord? upgradeArmorInfo;
    [Runtime] public int baseArmor, totalArmor, currentArmor;

    protected override void OnFirstFrame() => Init();

    public void Init()
    {
        IDArmor = Record.curArmor;
        baseArmor = totalArmor = currentArmor = 0;
        configPlayerArmorRecord = Tables.configPlayerArmor.GetConfigPlayerRecordByID(IDArmor);
        if (IDArmor == 0 || configPlayerArmorRecord is not { } armor)
            return;
        var owned = Record.armor.GetValueOrDefault(IDArmor);
        upgradeArmorInfo = armor.GetInfoUpgradeArmor(owned?.level ?? 1);
        baseArmor = armor.armor;
        totalArmor = baseArmor + (upgradeArmorInfo?.valueArmor ?? 0);
        currentArmor = owned?.durability ?? 0;
    }

    /// <summary>Returns the part of a hit that the armour absorbs. The hit that breaks it is not reduced.</summary>
    public int ReduceDame(int dame)
    {
        if (totalArmor < 1)
            return 0;
        int absorbed = dame * (upgradeArmorInfo?.percentReduce ?? 0) / 100;
        bool isIntact = absorbed < currentArmor;
        currentArmor = isIntact ? currentArmor - absorbed : 0;
        if (Record.armor.GetValueOrDefault(IDArmor) is { } owned)
            owned.durability = currentArmor;
        return isIntact ? absorbed : 0;
    }
}
