using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Zombies;

/// <summary>Tests what zombies wear during a live event.</summary>
public class EventLooksTests : YardRun
{
    public EventLooksTests()
    {
        Game.lazyEventController = Game.AddComponent<LazyEventController>();
        (ServerConfigManager.instance.isSpecEventValid, ServerConfigManager.instance.endSpecEvent) = (true, DateTime.MaxValue.AddYears(-1));
        (BundleUtil.abBundles, BundleUtil.requestLoadFromBundles) = (new AssetBundle([]), true);
    }

    ZombieBase Send(ZombieModel kind, int id)
    {
        var zombie = yard.Send<ZombieBase>(kind, id, new Vector3(0, 0, 20), 180);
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
    public void Only_zombies_without_equipment_wear_event_equipment(ZombieModel kind, int id, int percent, bool isDressed)
    {
        (EventStatics.EVENT_EQUIP_FOR_ZOMBIE, EventStatics.eventHatEquip, EventStatics.PERCENT_PUMPKIN) = (true, true, percent);
        BundleUtil.LoadZombieEventEquipData();
        var zombie = Send(kind, id);
        Assert.Equal(isDressed, zombie.GetHasPumpkin());
        var gear = zombie.zombieEquipment.OrNull()?.EventEquiptObject.OrNull();
        Assert.Equal(isDressed, gear?.ActiveInHierarchy == true);
        if (isDressed)
            Assert.NotNull(gear!.GetComponentInChildren<Figure>()!.File.AttachmentBone);
        Sound(Log.Errors);
    }

    [Fact]
    public void Event_equipment_dissolves_with_the_zombie_and_is_restored_at_the_next_spawn()
    {
        (EventStatics.EVENT_EQUIP_FOR_ZOMBIE, EventStatics.eventHatEquip, EventStatics.PERCENT_PUMPKIN) = (true, true, 100);
        BundleUtil.LoadZombieEventEquipData();
        var zombie = Send(ZombieModel.Homeless, 1000);
        var gear = zombie.zombieEquipment!.EventEquiptObject!.GetComponentInChildren<Figure>()!;
        zombie.Dead(ZombiePart.BodyUpper, AnimSkill.None, AnimStrength.Normal);
        Until(() => gear.Dissolved > 0.5f, 15);
        Until(() => zombie.isDespawned, 3);
        Assert.Same(zombie, Send(ZombieModel.Homeless, 1000));
        Assert.True(gear.SceneObject.ActiveInHierarchy);
        Assert.Equal(0, gear.Dissolved);
    }

    [Fact]
    public void Event_equipment_requires_the_downloaded_event()
    {
        (EventStatics.EVENT_EQUIP_FOR_ZOMBIE, EventStatics.eventHatEquip, EventStatics.PERCENT_PUMPKIN) = (true, true, 100);
        BundleUtil.requestLoadFromBundles = false;
        Assert.False(Send(ZombieModel.Homeless, 1000).GetHasPumpkin());
    }

    [Fact]
    public void A_zombie_attacks_with_the_event_weapon_until_it_loses_the_arm()
    {
        (EventStatics.EVENT_EQUIP_FOR_ZOMBIE, EventStatics.PERCENT_PUMPKIN) = (true, 0);
        BundleUtil.LoadZombieEventEquipData();
        var zombie = Send(ZombieModel.Homeless, 1000);
        zombie.zombieEquipment!.EquipEventHandEquip((ushort)EquipmentType.EventHandEquip1);
        Assert.False(zombie.CanAttackByStick());                // it is hidden for this spawn
        zombie.SetHasPumpkin(true);
        Assert.True(zombie.CanAttackByStick());
        zombie.curRArmHP = 0;
        zombie.CallOnMissPartChange();
        Assert.False(zombie.CanAttackByStick());
        Assert.NotNull(zombie.zombieEquipment.EventEquiptObject!.GetComponent<RigidBody>());
        Sound(Log.Errors);
    }

    [Fact]
    public void The_boss_challenge_dresses_only_its_own_zombies()
    {
        (Game.missiontype, EventStatics.EVENT_BOSS_CHALLENGE, EventStatics.EVENT_SKIN_FOR_ZOMBIE) = (MissionType.Frankenstein, true, true);
        BundleUtil.LoadFrankensteinSkinData();
        BundleUtil.LoadZombieSkinData();
        var boss = Send(ZombieModel.Machinist, 32609);
        var guard = Send(ZombieModel.Homeless, 1025);
        Assert.Equal(("DataEvents/patchwork", "", false), LooksOf(boss));
        Assert.Equal(("DataEvents/common_plaid", "DataEvents/Event_Homeless", true), LooksOf(guard));
        var arm = ZombiePartModelData.instance.LoadModel(ZombieModel.Homeless, Zombie5Part.HandL, guard)!.GetComponent<Figure>()!;
        Assert.Equal("DataEvents/Event_Homeless", arm.ColourPicture);
        Assert.NotSame(ModelFile.Placeholder, arm.File);

        guard.misspart |= ZombiePart.Head;
        guard.CallOnMissPartChange();
        Assert.False(LooksOf(guard).HasOtherHead);

        boss.ZombieDisappear();
        guard.ZombieDisappear();
        EventStatics.EVENT_SKIN_FOR_ZOMBIE = false;
        Assert.Same(boss, Send(ZombieModel.Machinist, 14020));
        Assert.Same(guard, Send(ZombieModel.Homeless, 1020));
        Assert.Equal(("Zombies/machinist", "", false), LooksOf(boss));
        var (model, colours, _) = LooksOf(guard);
        Assert.StartsWith("Zombies/common_", model);
        Assert.Equal("", colours);
        Sound(Log.Errors);
    }

    [Fact]
    public void Event_textures_are_used_for_matching_bodies()
    {
        EventStatics.EVENT_SKIN_FOR_ZOMBIE = true;
        BundleUtil.LoadZombieSkinData();
        for (int i = 0; i < 5; i++)
            Assert.Equal(("Zombies/common_plaid", "DataEvents/Event_Homeless", false), LooksOf(Send(ZombieModel.Homeless, 1000)));
        Assert.Equal("", LooksOf(Send(ZombieModel.Venom, 16000)).Colours);
        Sound(Log.Errors);
    }

    static (string Model, string Colours, bool HasOtherHead) LooksOf(ZombieBase zombie)
    {
        var body = zombie.skinnedMesh[0].GetComponent<Figure>()!;
        return (body.Model, body.ColourPicture, zombie.zombieEquipment!.Head!.GetComponentInChildren<Figure>() != null);
    }
}
