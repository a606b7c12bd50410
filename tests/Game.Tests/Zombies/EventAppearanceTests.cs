using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Zombies;

/// <summary>Tests what zombies wear during a live event.</summary>
public class EventAppearanceTests : ZombieTest
{
    public EventAppearanceTests()
    {
        Game.lazyEventController = Game.AddComponent<LazyEventController>();
        (ServerConfigManager.instance.isSpecEventValid, ServerConfigManager.instance.endSpecEvent) = (true, DateTime.MaxValue.AddYears(-1));
        (BundleUtil.abBundles, BundleUtil.requestLoadFromBundles) = (new AssetBundle([]), true);
    }

    ZombieBase Spawn(ZombieModel kind, int id)
    {
        var zombie = yard.Spawn<ZombieBase>(kind, id, new Vector3(0, 0, 20), 180);
        for (int frame = 0; zombie.livingState != ZombieLivingState.ZOMBIE_LIVING; frame++)
        {
            Assert.True(frame < 200);
            GameLoop.Frame(0.02f);
        }
        return zombie;
    }

    [Theory]
    [InlineData(ZombieModel.Homeless, 1000, 100, true)]
    [InlineData(ZombieModel.Homeless, 1001, 100, false)]        // it already wears a cap
    [InlineData(ZombieModel.Dog, 13000, 100, false)]
    [InlineData(ZombieModel.Machinist, 14000, 0, false)]
    public void Only_zombies_without_equipment_wear_event_equipment(ZombieModel kind, int id, int percent, bool isEquipped)
    {
        (EventStatics.EVENT_EQUIP_FOR_ZOMBIE, EventStatics.PERCENT_PUMPKIN) = (true, percent);
        Game.lazyEventController!.zombieEquip!.records.RemoveAll(static row => row.EquipId != (ushort)EquipmentType.EventHalloweenPumpkin);
        BundleUtil.LoadZombieEventEquipData();
        var zombie = Spawn(kind, id);
        Assert.Equal(isEquipped, zombie.GetHasPumpkin());
        var equipment = zombie.zombieEquipment.OrNull()?.EventEquiptObject.OrNull();
        Assert.Equal(isEquipped, equipment?.ActiveInHierarchy == true);
        if (isEquipped)
            Assert.NotNull(equipment!.GetComponentInChildren<Figure>()!.File.AttachmentBone);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Event_equipment_dissolves_with_the_zombie_and_is_restored_at_the_next_spawn()
    {
        (EventStatics.EVENT_EQUIP_FOR_ZOMBIE, EventStatics.eventHatEquip, EventStatics.PERCENT_PUMPKIN) = (true, true, 100);
        BundleUtil.LoadZombieEventEquipData();
        var zombie = Spawn(ZombieModel.Homeless, 1000);
        var equipment = zombie.zombieEquipment!.EventEquiptObject!.GetComponentInChildren<Figure>()!;
        zombie.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        RunUntil(() => equipment.DissolveFraction > 0.5f, 15);
        RunUntil(() => zombie.isDespawned, 3);
        Assert.Same(zombie, Spawn(ZombieModel.Homeless, 1000));
        Assert.True(equipment.SceneObject.ActiveInHierarchy);
        Assert.Equal(0, equipment.DissolveFraction);
    }

    [Fact]
    public void Event_equipment_requires_the_downloaded_event()
    {
        (EventStatics.EVENT_EQUIP_FOR_ZOMBIE, EventStatics.eventHatEquip, EventStatics.PERCENT_PUMPKIN) = (true, true, 100);
        BundleUtil.requestLoadFromBundles = false;
        Assert.False(Spawn(ZombieModel.Homeless, 1000).GetHasPumpkin());
    }

    [Fact]
    public void A_zombie_attacks_with_the_event_weapon_until_it_loses_the_arm()
    {
        (EventStatics.EVENT_EQUIP_FOR_ZOMBIE, EventStatics.PERCENT_PUMPKIN) = (true, 0);
        BundleUtil.LoadZombieEventEquipData();
        var zombie = Spawn(ZombieModel.Homeless, 1000);
        zombie.zombieEquipment!.EquipEventHandEquip((ushort)EquipmentType.EventHandEquip1);
        Assert.False(zombie.CanAttackByStick());                // it is hidden for this spawn
        zombie.SetHasPumpkin(true);
        Assert.True(zombie.CanAttackByStick());
        zombie.curRArmHP = 0;
        zombie.CallOnMissPartChange();
        Assert.False(zombie.CanAttackByStick());
        Assert.NotNull(zombie.zombieEquipment.EventEquiptObject!.GetComponent<RigidBody>());
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void The_boss_challenge_changes_the_appearance_of_only_its_own_zombies()
    {
        (Game.missiontype, EventStatics.EVENT_BOSS_CHALLENGE, EventStatics.EVENT_SKIN_FOR_ZOMBIE) = (MissionType.Frankenstein, true, true);
        BundleUtil.LoadFrankensteinSkinData();
        BundleUtil.LoadZombieSkinData();
        var boss = Spawn(ZombieModel.Machinist, 32609);
        var guard = Spawn(ZombieModel.Homeless, 1025);
        Assert.Equal(("DataEvents/patchwork", "", false), GetAppearance(boss));
        Assert.Equal(("DataEvents/common_plaid", "DataEvents/Event_Homeless", true), GetAppearance(guard));
        var arm = ZombiePartModelData.instance.LoadModel(ZombieModel.Homeless, Zombie5Part.HandL, guard)!.GetComponent<Figure>()!;
        Assert.Equal("DataEvents/Event_Homeless", arm.ColourTexture);
        Assert.NotSame(ModelFile.Placeholder, arm.File);

        guard.misspart |= ZombiePart.Head;
        guard.CallOnMissPartChange();
        Assert.False(GetAppearance(guard).HasOtherHead);

        boss.ZombieDisappear();
        guard.ZombieDisappear();
        EventStatics.EVENT_SKIN_FOR_ZOMBIE = false;
        Assert.Same(boss, Spawn(ZombieModel.Machinist, 14020));
        Assert.Same(guard, Spawn(ZombieModel.Homeless, 1020));
        Assert.Equal(("Zombies/machinist", "", false), GetAppearance(boss));
        var (model, texture, _) = GetAppearance(guard);
        Assert.StartsWith("Zombies/common_", model);
        Assert.Equal("", texture);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Event_textures_are_used_for_matching_bodies()
    {
        EventStatics.EVENT_SKIN_FOR_ZOMBIE = true;
        BundleUtil.LoadZombieSkinData();
        for (int i = 0; i < 5; i++)
            Assert.Equal(("Zombies/common_plaid", "DataEvents/Event_Homeless", false), GetAppearance(Spawn(ZombieModel.Homeless, 1000)));
        Assert.Equal("", GetAppearance(Spawn(ZombieModel.Venom, 16000)).Texture);
        AssertNoFaults(Log.Errors);
    }

    static (string Model, string Texture, bool HasOtherHead) GetAppearance(ZombieBase zombie)
    {
        var body = zombie.skinnedMesh[0].GetComponent<Figure>()!;
        return (body.Model, body.ColourTexture, zombie.zombieEquipment!.Head!.GetComponentInChildren<Figure>() != null);
    }
}
