using Morvane.Engine;

namespace QProject;

/// <summary>What live events put on zombies.</summary>
public abstract partial class ZombieBase
{
    /// <summary>The gear shows; it was drawn for this life.</summary>
    [Runtime] public bool hasPumpkin, isInitPumpkin;

    /// <summary>While an event dresses zombies, only the dressed ones count for it.</summary>
    bool CountsForEvent => hasPumpkin || !EventStatics.EVENT_EQUIP_FOR_ZOMBIE;

    public void SetHasPumpkin(bool has) => hasPumpkin = has;

    public bool GetHasPumpkin() => hasPumpkin;

    /// <param name="changesState">Whether the zombie counts as dressed, or no longer so, from now on.</param>
    public void ShowHeadPumpkin(bool show, bool changesState)
    {
        if (!isInitPumpkin || zombieEquipment == null)
            return;
        zombieEquipment!.ActiveEventEquip(show);
        if (changesState)
            hasPumpkin = show;
    }

    /// <summary>A shot has destroyed the head: what it wore bursts or flies off.</summary>
    void BreakHeadGear()
    {
        if (!hasPumpkin || zombieEquipment is not { EventEquiptObject: { } gear } equipment)
            return;
        switch ((EquipmentType)equipment.EventEquiptId)
        {
            case EquipmentType.EventHalloweenPumpkin:
                ShowHeadPumpkin(false, false);
                ZombieEffect.instance.PlayEffectZombiePumpkin(gear.Transform.Position);
                break;
            case EquipmentType.EventNoelHat:
                ShowHeadPumpkin(false, false);
                ZombieEffect.instance.PlayEffectSnowHeadShot(gear.Transform.Position);
                break;
            case EquipmentType.EventHat1 or EquipmentType.EventHat2 when gear.ActiveInHierarchy:
                equipment.EventEquip?.DropAndDeactive(true);
                break;
        }
    }

    void AddEventGifts(List<ConfigGiftRewardRecord> gifts)
    {
        if (EventStatics.Form != 2 || Game.lazyEventController.OrNull()?.isValidEventTime() != true
            || Game.userData.tutorialStep < ConfigManager.instance.configTutorial.GetEndTuto())
            return;
        var table = ConfigManager.instance.configGiftReward;
        if (ZOMBIE_TYPE is ZombieModel.Rocky or ZombieModel.Troll)
            gifts.AddRange(table.GetEventRewardBossClover());
        else if (table.GetEventRewardZombieClover() is { value: not 0 } tokens)
            gifts.Add(tokens);
    }

    /// <summary>A part was lost: whoever cannot stand or hold drops the event's weapon.</summary>
    public virtual void CallOnMissPartChange()
    {
        OnMissPartChange?.Invoke();
        if (CanAttackByStick() && (curRArmHP < 1 || isCrawl()))
            zombieEquipment!.EventEquip?.DropAndDeactive(false);
    }
}
