using Morvane.Engine;

namespace QProject;

// Equipment that live events give to zombies.
public abstract partial class ZombieBase
{
    /// <summary>Whether the event's equipment is shown, and whether this body has drawn one.</summary>
    [Runtime] public bool hasPumpkin, isInitPumpkin;

    /// <summary>Whether a kill counts for the live event. If the event equips zombies, only those count.</summary>
    bool CountsForEvent => hasPumpkin || !EventStatics.EVENT_EQUIP_FOR_ZOMBIE;

    /// <summary>
    /// Regular equipment that excludes the event's; 0 for none. Each event chooses between hats and shields.
    /// </summary>
    ushort RegularGear => EventStatics.eventHatEquip ? zombieConfig.hatId : zombieConfig.shieldId;

    /// <summary>Whether it can get the event's equipment. Zombies whose whole look the event replaces cannot.</summary>
    public bool canAttachPumpkinHead() =>
        Game.lazyEventController.OrNull()?.configFrankensteinSkin?.GetConfigById(zombieConfig.zombieId) == null
        && EventStatics.zombieHaveEquip.Contains((int)ZOMBIE_TYPE);

    /// <summary>Draws an item of the event's equipment; 0 for none. A body draws once and keeps it for later spawns.</summary>
    ushort PickEventGear()
    {
        if (!EventStatics.EVENT_EQUIP_FOR_ZOMBIE || isInitPumpkin || RegularGear != 0 || !canAttachPumpkinHead() || QTutorialManager.isTutorialPlay
            || Game.lazyEventController.OrNull() is not { } liveEvent || !liveEvent.isValidEventTimeAndDownloadDone()
            || liveEvent.GetNumberOfZombieEquip() is not (> 0 and var number))
            return 0;
        isInitPumpkin = true;
        return liveEvent.GetZombieEventEquipByIndex(RandomSource.Engine.Next(0, number))!.EquipId;
    }

    /// <summary>Shows or hides the event's equipment. Whether it shows is random for each spawn.</summary>
    /// <param name="changesState">Whether hiding it also means that the zombie no longer counts as equipped.</param>
    public void ShowHeadPumpkin(bool show, bool changesState)
    {
        bool isExcluded = RegularGear != 0 || zombieEquipment is { IsEventPlaceTaken: true };
        if (!isInitPumpkin || (show && (isExcluded || RandomSource.Engine.Next(0, 100) >= EventStatics.PERCENT_PUMPKIN)))
            return;
        zombieEquipment.OrNull()?.ActiveEventEquip(show);
        if (show || changesState)
            hasPumpkin = show;
    }

    /// <summary>Called when a shot has destroyed the head. The event's equipment on it bursts or flies off.</summary>
    void BreakHeadGear()
    {
        if (!hasPumpkin || zombieEquipment is not { EventEquiptObject: { } gear } equipment)
            return;
        switch ((EquipmentType)equipment.EventEquiptId)
        {
            case EquipmentType.EventHalloweenPumpkin:
                ShowHeadPumpkin(false, changesState: false);
                ZombieEffect.instance.PlayEffectZombiePumpkin(gear.Transform.Position);
                break;
            case EquipmentType.EventNoelHat:
                ShowHeadPumpkin(false, changesState: false);
                ZombieEffect.instance.PlayEffectSnowHeadShot(gear.Transform.Position);
                break;
            case EquipmentType.EventHat1 or EquipmentType.EventHat2 when gear.ActiveInHierarchy:
                equipment.EventEquip?.DropAndDeactive(force: true);
                break;
        }
    }

    void AddEventGifts(List<ConfigGiftRewardRecord> gifts, bool withBossTokens)
    {
        if (EventStatics.Form != EventForm.FORM2 || Game.lazyEventController.OrNull()?.isValidEventTimeAndDownloadDone() != true
            || Record.tutorialStep < Tables.configTutorial.GetEndTuto())
            return;
        var table = Tables.configGiftReward;
        if (withBossTokens)
            gifts.AddRange(table.GetEventRewardBossClover());
        else if (table.GetEventRewardZombieClover() is { value: not 0 } tokens)
            gifts.Add(tokens);
    }

    /// <summary>
    /// Called when a part was lost. Without the right arm or a leg the zombie drops the event's
    /// weapon, and without that arm its shield.
    /// </summary>
    public virtual void CallOnMissPartChange()
    {
        OnMissPartChange?.Invoke();
        if ((misspart & ZombiePart.Head) != 0)
            challengeHead.OrNull()?.SetActive(false);
        if (CanAttackByStick() && (curRArmHP < 1 || isCrawl()))
            zombieEquipment!.EventEquip?.DropAndDeactive(force: false);
        if ((misspart & (ZombiePart.RightArmUpper | ZombiePart.RightArmBelow)) != 0 && zombieEquipment is { hasShield: true })
            zombieEquipment.Remove(EquipType.Shield);
    }
}
