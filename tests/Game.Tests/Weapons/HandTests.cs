using System.Numerics;
using Morvane.Engine;
using Morvane.Range;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Weapons;

/// <summary>Tests the player's hands with each gun, using the buttons of the battle screen.</summary>
public class HandTests : GameTest
{
    new const float FrameSeconds = 0.01f;

    FiringRange range = null!;

    GunController Gun => range.Gun;

    public static TheoryData<GunInfos.GUNID> Guns => [.. Enum.GetValues<GunInfos.GUNID>()];

    void SetUp(params GunInfos.GUNID[] guns)
    {
        range = new FiringRange(new Vector3(0, 1.7f, 0), 0, [.. guns.Cast<int>()]);
        Game.grenadesCount = 1000;
        RunUntil(() => Gun.handStatus == TwoHandStatus.Idle, 2);
    }

    static float RunUntil(Func<bool> condition, float maxSeconds) => RunUntil(condition, maxSeconds, FrameSeconds);

    /// <summary>Fires as fast as the gun allows until the magazine is empty. Returns the time of each shot.</summary>
    List<float> EmptyMagazine()
    {
        List<float> shots = [];
        int bullets = Gun.curBullet;
        bool canHoldTrigger = Gun.canHoldFire || Gun.isShoot3Steps;
        range.Screen.OnFireBtnPressEvent(true);
        RunUntil(() =>
        {
            if (!canHoldTrigger)
            {
                range.Screen.OnFireBtnPressEvent(false);
                range.Screen.OnFireBtnPressEvent(true);
            }
            if (Gun.curBullet == bullets)
                return false;
            shots.Add(Clock.Time);
            bullets = Gun.curBullet;
            return bullets == 0;
        }, 60);
        range.Screen.OnFireBtnPressEvent(false);
        return shots;
    }

    [Theory]
    [MemberData(nameof(Guns))]
    public void Every_gun_fires_at_its_rate_reloads_and_allows_grenades_and_gun_changes(GunInfos.GUNID id)
    {
        var other = id == GunInfos.GUNID.M1911 ? GunInfos.GUNID.MP5 : GunInfos.GUNID.M1911;
        SetUp(id, other);
        int magazine = Gun.gunConfig!.clipSize, reserve = Game.GetCurBulletGun(Gun.gunID);
        Assert.Equal(magazine, Gun.curBullet);
        var shots = EmptyMagazine();
        Assert.Equal(magazine, shots.Count);
        float shotInterval = (shots[^1] - shots[0]) / (shots.Count - 1) * 1000;
        Assert.InRange(shotInterval, Gun.fireRate - 0.1f, Gun.fireRate + FrameSeconds * 1000 + 0.1f);

        RunUntil(() => Gun.curBullet == magazine && Gun.handStatus == TwoHandStatus.Idle, 8);
        Assert.Equal(reserve - magazine, Game.GetCurBulletGun(Gun.gunID));

        range.Player.ThrowGrenades(null);
        RunUntil(() => Game.grenadesCount == 999, 3);
        RunUntil(() => Gun.handStatus == TwoHandStatus.Idle, 3);

        Gun.ChangeGun();
        RunUntil(() => Gun.gunID == (int)other && Gun.handStatus == TwoHandStatus.Idle, 3);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void A_crossbow_shows_an_arrow_while_any_are_left()
    {
        SetUp(GunInfos.GUNID.Crossbow_001);
        var arrow = Gun.gunModelChild!.Transform.Find("Arrow")!;
        Assert.Equal(Vector3.One, arrow.LocalScale);
        (Record.isAutoBuyAmmo, Record.ammoInventory[Gun.gunID]) = (false, 0);
        EmptyMagazine();
        RunUntil(() => arrow.LocalScale == Vector3.Zero, 1);
        Record.ammoInventory[Gun.gunID] = 6;
        RunUntil(() => Gun.handStatus == TwoHandStatus.Reloading && arrow.LocalScale == Vector3.One, 1);
    }

    [Fact]
    public void A_crossbow_that_is_reloaded_with_arrows_left_stays_drawn()
    {
        SetUp(GunInfos.GUNID.Crossbow_001);
        Transform weapon = Gun.gunModelChild!.Transform.Find("Weapon")!, bowString = Gun.gunModelChild.Transform.Find("String")!;
        float GetDrawLength() => Vector3.Distance(weapon.Position, bowString.Position);
        float drawLength = GetDrawLength();
        Gun.curBullet--;
        Gun.DoReload();
        RunUntil(() =>
        {
            Assert.Equal(drawLength, GetDrawLength(), 0.002f);
            return Gun.curBullet == Gun.clipSize && Gun.handStatus == TwoHandStatus.Idle;
        }, 4);
        EmptyMagazine();
        RunUntil(() => GetDrawLength() > drawLength + 0.1f, 1);
    }

    [Fact]
    public void Bullet_trails_have_the_colour_of_the_skin()
    {
        Record.gunSkinData["AC12"] = new SkinData((int)GunInfos.GUNID.AC12) { CurrentIndex = 2 };
        SetUp(GunInfos.GUNID.AC12);
        Assert.Equal(QUtil.ParseColour(QUtil.GetFirstColour(Gun.SkinInUse!.bulletTrailColor)),
            Gun.SpawnMyTrail(Vector3.Zero)!.GetComponentInChildren<Effect>()!.Tint);
    }

    /// <summary>A fully automatic gun, one that fires bursts, and a semi-automatic one.</summary>
    [Theory]
    [InlineData(GunInfos.GUNID.MP5)]
    [InlineData(GunInfos.GUNID.Minigun)]
    [InlineData(GunInfos.GUNID.M1911)]
    public void Grenades_and_gun_changes_work_while_firing_or_reloading(GunInfos.GUNID id)
    {
        var other = id == GunInfos.GUNID.M1911 ? GunInfos.GUNID.MP5 : GunInfos.GUNID.M1911;
        SetUp(id, other);
        range.Screen.OnFireBtnPressEvent(true);
        RunUntil(() => Gun.curBullet < Gun.clipSize, 3);
        range.Screen.QueueHandAction(range.Screen.BtnGrenadesOnClick);
        RunUntil(() => Game.grenadesCount == 999, 3);
        int bulletsBefore = Gun.curBullet;
        if (Gun.canHoldFire || Gun.isShoot3Steps)
            RunUntil(() => Gun.curBullet < bulletsBefore, 4);

        range.Screen.OnFireBtnPressEvent(false);
        RunUntil(() => Gun.handStatus == TwoHandStatus.Idle, 3);
        Gun.DoReload();
        range.Screen.QueueHandAction(range.Screen.BtnGrenadesOnClick);
        RunUntil(() => Game.grenadesCount == 998, 8);

        RunUntil(() => Gun.handStatus == TwoHandStatus.Idle, 3);
        range.Screen.OnFireBtnPressEvent(true);
        range.Screen.QueueHandAction(range.Screen.BtnChangeGunOnClick);
        RunUntil(() => Gun.gunID == (int)other, 3);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void Changing_guns_does_not_wait_for_a_reload()
    {
        SetUp(GunInfos.GUNID.M1911, GunInfos.GUNID.MP5);
        EmptyMagazine();
        RunUntil(() => Gun.handStatus == TwoHandStatus.Reloading, 2);
        range.Screen.QueueHandAction(range.Screen.BtnChangeGunOnClick);
        RunUntil(() => Gun.gunID == (int)GunInfos.GUNID.MP5, 1);
        Assert.Equal(0, Gun.dicCurBullet[(int)GunInfos.GUNID.M1911]);
    }

    [Fact]
    public void Reloads_and_gun_changes_requested_early_run_once_the_gun_is_raised()
    {
        SetUp(GunInfos.GUNID.M1911, GunInfos.GUNID.MP5);
        range.Shoot();
        for (int change = 0; change < 2; change++)
        {
            RunUntil(() => Gun.handStatus == TwoHandStatus.Idle, 3);
            Gun.ChangeGun();
            RunUntil(() => Gun.handStatus == TwoHandStatus.BringGunUp, 2);
        }
        Assert.True(Gun.curBullet < Gun.clipSize);
        range.Screen.ReloadBtnOnClick();
        RunUntil(() => Gun.curBullet == Gun.clipSize, 4);

        RunUntil(() => Gun.handStatus == TwoHandStatus.Idle, 3);
        range.Shoot();
        RunUntil(() => Gun.handStatus == TwoHandStatus.Idle, 3);
        range.Player.ThrowGrenades(null);
        RunUntil(() => Gun.handStatus == TwoHandStatus.ThrowGrenadesStart, 2);
        range.Screen.ReloadBtnOnClick();
        RunUntil(() => Gun.curBullet == Gun.clipSize, 6);

        RunUntil(() => Gun.handStatus == TwoHandStatus.Idle, 3);
        int firstGun = Gun.gunID;
        range.Player.ThrowGrenades(null);
        RunUntil(() => Gun.handStatus == TwoHandStatus.ThrowGrenadesStart, 2);
        range.Screen.QueueHandAction(range.Screen.BtnChangeGunOnClick);
        RunUntil(() => Gun.gunID != firstGun, 4);
    }

    [Fact]
    public void A_gun_that_reloads_by_itself_does_so_once()
    {
        SetUp(GunInfos.GUNID.M1911, GunInfos.GUNID.MP5);
        EmptyMagazine();
        for (int change = 0; change < 2; change++)
        {
            Gun.ChangeGun();
            RunUntil(() => Gun.handStatus == TwoHandStatus.BringGunUp, 2);
            if (change == 0)
                RunUntil(() => Gun.handStatus == TwoHandStatus.Idle, 3);
        }
        range.Screen.ReloadBtnOnClick();
        RunUntil(() => Gun.curBullet == Gun.clipSize && Gun.handStatus == TwoHandStatus.Idle, 5);
        RunFor(1);
        Assert.Equal(TwoHandStatus.Idle, Gun.handStatus);
    }

    /// <summary>The end of the first tutorial swaps them in the middle of a battle.</summary>
    [Fact]
    public void Changing_guns_works_after_the_slots_were_swapped()
    {
        SetUp(GunInfos.GUNID.M1911, GunInfos.GUNID.MP5);
        Game.SwitchItemsEquiped();
        Gun.ChangeGun();
        RunUntil(() => Gun.handStatus == TwoHandStatus.Idle, 3);
        Assert.Equal(((int)GunInfos.GUNID.MP5, Gun.clipSize), (Gun.gunID, Gun.curBullet));
    }

    /// <summary>A player who holds the trigger while the hands are busy shoots as soon as they are free.</summary>
    [Theory]
    [InlineData(GunInfos.GUNID.MP5)]
    [InlineData(GunInfos.GUNID.Minigun)]
    public void A_trigger_held_during_a_grenade_throw_fires_afterwards(GunInfos.GUNID id)
    {
        SetUp(id);
        range.Player.ThrowGrenades(null);
        RunUntil(() => Gun.handStatus == TwoHandStatus.ThrowGrenadesStart, 2);
        range.Screen.OnFireBtnPressEvent(true);
        RunUntil(() => Gun.curBullet < Gun.clipSize, 4);
    }

    [Fact]
    public void The_scope_can_be_requested_while_the_bolt_is_operated()
    {
        SetUp(GunInfos.GUNID.Sniper_AWM);
        Gun.SniperZoom();
        RunUntil(() => Gun.isZoomCam, 2);
        range.Shoot();
        RunUntil(() => !Gun.isZoomCam, 2);
        Gun.SniperZoom();
        RunUntil(() => Gun.isZoomCam, 4);
        RunFor(2);
        Assert.True(Gun.isZoomCam);
    }

    /// <summary>A reload lowers the scope. The player may request it again before the reload ends.</summary>
    [Theory]
    [InlineData(TwoHandStatus.SniperZoomOut), InlineData(TwoHandStatus.Reloading)]
    public void The_scope_can_be_requested_during_a_reload(TwoHandStatus status)
    {
        SetUp(GunInfos.GUNID.Sniper_AWM);
        Gun.SniperZoom();
        RunUntil(() => Gun.isZoomCam, 2);
        Gun.curBullet--;
        Gun.DoReload();
        RunUntil(() => Gun.handStatus == status, 1);
        Gun.SniperZoom();
        RunUntil(() => Gun.isZoomCam && Gun.curBullet == Gun.clipSize, 5);
    }

    /// <summary>After any random input, the trigger works again as soon as the hands are idle.</summary>
    [Fact]
    public void The_guns_still_fire_after_a_hundred_thousand_random_inputs()
    {
        SetUp(Enum.GetValues<GunInfos.GUNID>());
        var random = new Random(8);
        var firedGuns = new HashSet<int>();
        for (int press = 1; press <= 100_000; press++)
        {
            Press(random.Next(14));
            for (int frames = random.Next(3) == 0 ? random.Next(12) : 0; frames > 0; frames--)
                GameLoop.Frame(press % 3 == 0 ? 0.1f : 0.016f);
            if (press % 500 == 0)
                ShootOnce(press);
        }
        Assert.Equal(Enum.GetValues<GunInfos.GUNID>().Length, firedGuns.Count);
        AssertNoFaults(Log.Errors);

        void ShootOnce(int press)
        {
            range.Screen.OnFireBtnPressEvent(false);
            range.Screen.SetZoomValue(0);
            Game.AddBulletGun(Gun.gunID, 10_000);
            int shots = Gameplay.instance.numberOfShootedAmmo;
            for (float waited = 0; Gameplay.instance.numberOfShootedAmmo == shots; waited += 0.02f)
            {
                Assert.True(waited < 8, $"after {press} presses {(GunInfos.GUNID)Gun.gunID} does not shoot: {Gun.handStatus}, {Gun.curBullet} bullets");
                range.Screen.OnFireBtnPressEvent(waited % 1 < 0.5f);
                GameLoop.Frame(0.02f);
            }
            firedGuns.Add(Gun.gunID);
            range.Screen.OnFireBtnPressEvent(false);
            RunUntil(() => Gun.handMesh!.Visible && range.Player.mainCamera!.FieldOfView == Gun.fieldOfView, 4);
        }
    }

    void Press(int button)
    {
        switch (button)
        {
            case < 3: range.Screen.OnFireBtnPressEvent(true); break;
            case < 6: range.Screen.OnFireBtnPressEvent(false); break;
            case 6: Gun.DoReload(); break;
            case 7: Gun.ChangeGun(); break;
            case 8: range.Player.ThrowGrenades(null); break;
            case 9: Gun.SniperZoom(); break;
            case 10: range.Screen.SetZoomValue(0.5f); break;
            case 11: range.Screen.QueueHandAction(range.Screen.BtnGrenadesOnClick); break;
            case 12: range.Screen.QueueHandAction(range.Screen.BtnChangeGunOnClick); break;
            default: range.Screen.SetZoomValue(0); break;
        }
    }
}
