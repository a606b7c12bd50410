using Morvane.Engine;

namespace QProject;

/// <summary>What live events put on zombies.</summary>
public abstract partial class ZombieBase
{
    /// <summary>The gear shows; it was drawn for this life.</summary>
    [Runtime] public bool hasPumpkin, isInitPumpkin;

    /// <summary>While an event dresses zombies, only the dressed ones count for it.</summary>
    bool CountsForEvent => hasPumpkin || !EventStatics.EVENT_EQUIP_FOR_ZOMBIE;

    /// <summary>What it wears or carries anyway, where the event's gear would go.</summary>
    ushort FixedGear => EventStatics.eventHatEquip ? zombieConfig.hatId : zombieConfig.shieldId;

    /// <summary>Zombies that the event dresses from head to foot wear nothing else of it.</summary>
    public bool canAttachPumpkinHead() =>
        Game.lazyEventController.OrNull()?.configFrankensteinSkin?.GetConfigById(zombieConfig.zombieId) == null
        && EventStatics.zombieHaveEquip.Contains((int)ZOMBIE_TYPE);

    /// <summary>Chooses one of the event's pieces, 0 for none. A body draws once and keeps it for its later lives.</summary>
    ushort DrawEventGear()
    {
        if (!EventStatics.EVENT_EQUIP_FOR_ZOMBIE || isInitPumpkin || FixedGear != 0 || !canAttachPumpkinHead() || QTutorialManager.isTutorialPlay
            || Game.lazyEventController.OrNull() is not { } liveEvent || !liveEvent.isValidEventTimeAndDownloadDone()
            || liveEvent.GetNumberOfZombieEquip() is not (> 0 and var number))
            return 0;
        isInitPumpkin = true;
        return liveEvent.GetZombieEventEquipByIndex(RandomSource.Engine.Next(0, number))!.EquipId;
    }

    /// <summary>Some show their gear when they begin, others keep it hidden for this life.</summary>
    /// <param name="changesState">Whether hiding it also means that the zombie no longer counts as dressed.</param>
    public void ShowHeadPumpkin(bool show, bool changesState)
    {
        if (!isInitPumpkin || (show && (FixedGear != 0 || RandomSource.Engine.Next(0, 100) >= EventStatics.PERCENT_PUMPKIN)))
            return;
        zombieEquipment.OrNull()?.ActiveEventEquip(show);
        if (show || changesState)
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

    /// <summary>A part was lost: whoever cannot stand or hold drops the event's weapon, and nobody holds a shield without that arm.</summary>
    public virtual void CallOnMissPartChange()
    {
        OnMissPartChange?.Invoke();
        if ((misspart & ZombiePart.Head) != 0)
            challengeHead.OrNull()?.SetActive(false);
        if (CanAttackByStick() && (curRArmHP < 1 || isCrawl()))
            zombieEquipment!.EventEquip?.DropAndDeactive(false);
        if ((misspart & (ZombiePart.RightArmUpper | ZombiePart.RightArmBelow)) != 0 && zombieEquipment is { hasShield: true })
            zombieEquipment.Remove(EquipType.Shield);
    }
}
