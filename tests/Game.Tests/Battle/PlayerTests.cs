using System.Numerics;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Battle;

public class PlayerTests : BattleTest
{
    void WearArmour(int durability)
    {
        Record.curArmor = 1;
        Record.armor[1] = new InfoArmor { level = 1, durability = durability };
        Player.armor!.Init();
        Player.armor.upgradeArmorInfo = new ConfigUpgradeArmorRecord { percentReduce = 30 };
    }

    [Fact]
    public void Armour_loses_the_damage_it_absorbs_and_the_hit_that_breaks_it_is_not_reduced()
    {
        WearArmour(10);
        var damages = new List<int>();
        for (int hit = 0; hit < 3; hit++)
        {
            int before = Player.curHP;
            Player.BeHit(20, ZombieModel.None, null);
            damages.Add(before - Player.curHP);
        }
        Assert.Equal([14, 20, 20], damages);
        Assert.Equal(0, Record.armor[1].durability);
        Assert.Equal(54, Player.dameTake);
    }

    [Fact]
    public void New_players_are_protected_in_the_first_battle()
    {
        QTutorialManager.isTutorialPlay = true;
        Player.maxHP = 100;
        Player.curHP = 45;
        Player.BeHit(20, ZombieModel.None, null);
        Assert.Equal(40, Player.curHP);
        Player.BeHit(90, ZombieModel.None, null);
        Assert.Equal(40, Player.curHP);
        Game.level = 5;
        Player.BeHit(30, ZombieModel.None, null);
        Assert.Equal(10, Player.curHP);
    }

    [Fact]
    public void Several_fatal_hits_open_only_one_revive_dialog()
    {
        StartBattle();
        Player.BeHit(5000, ZombieModel.None, null);
        Player.BeHit(5000, ZombieModel.Rocky, null);
        var dialog = GuiManager.instance.reviveUIController!.reviveUI!;
        Assert.Equal((true, 1, 10), (Game.isGameAskRevive, dialog.reviveCounter, dialog.price));
    }

    [Fact]
    public void A_revived_player_has_full_health_and_is_invulnerable_for_a_while()
    {
        StartBattle();
        Game.AddPayMoneyInvi(15);
        Player.BeHit(5000, ZombieModel.None, null);
        var dialog = GuiManager.instance.reviveUIController!.reviveUI!;
        dialog.OkClick();
        dialog.OkClick();
        Assert.Equal((5, Player.maxHP, false), (Game.payMoney, Player.curHP, Game.isGameAskRevive));
        RunFor(FrameSeconds);
        Player.BeHit(100, ZombieModel.None, null);
        Assert.Equal(Player.maxHP, Player.curHP);
        RunFor(Player.timeImmortal + 0.1f);
        Player.BeHit(100, ZombieModel.None, null);
        Assert.Equal(Player.maxHP - 100, Player.curHP);
    }

    [Fact]
    public void A_player_who_cannot_pay_for_a_revive_loses_when_the_countdown_ends()
    {
        StartBattle();
        Player.BeHit(5000, ZombieModel.None, null);
        var dialog = GuiManager.instance.reviveUIController!.reviveUI!;
        dialog.OkClick();
        RunFor(20);
        Assert.False(Battle.showlosegame);                                   // the countdown stops while the message is open
        QMessageBox.instance.OnBtnOK();
        RunFor(dialog.timeAlive + 0.1f);
        Assert.Equal((true, true, false), (Battle.showlosegame, Game.isGameEnded, Game.isGameAskRevive));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_win_revives_a_dead_player_whether_or_not_the_revive_is_paid(bool paysForRevive)
    {
        StartBattle();
        Game.AddPayMoneyInvi(15);
        RunUntil(static () => TestZombie.Spawned.Count > 0);
        Player.BeHit(5000, ZombieModel.None, null);
        TestZombie.Spawned[0].DieAsBoss();
        var dialog = GuiManager.instance.reviveUIController!.reviveUI!;
        if (paysForRevive)
            dialog.OkClick();
        Assert.False(Game.IsWin);
        RunFor(1.1f);
        Assert.Equal((true, false, false), (Game.IsWin, Game.isGameAskRevive, Player.AlreadyDead()));
        RunFor(dialog.timeAlive + 0.1f);
        Assert.False(Battle.showlosegame);
    }

    [Fact]
    public void Leaving_during_a_reload_loses_no_bullets()
    {
        StartBattle();
        var gun = Player.gun!;
        gun.curBullet = 1;
        int totalBullets = Game.GetCurBulletGun(gun.gunID) + 1;
        gun.EndHandAnimationEvt((int)GunAnimIdx.HandReload);
        gun.ReAddBullet();
        RunFor(1);
        Assert.Equal(totalBullets, Game.GetCurBulletGun(gun.gunID));
    }

    [Fact]
    public void Infinite_bullets_do_not_use_up_the_reserve()
    {
        Game.curBoostItemUsed[(int)BoostItems.NoLimitBullet] = true;
        StartBattle();
        var gun = Player.gun!;
        int totalBullets = Game.GetCurBulletGun(gun.gunID);
        gun.dicCurBullet.Clear();
        gun.Init(0, first: true);
        Assert.Equal(gun.clipSize, gun.curBullet);
        gun.curBullet = 1;
        Assert.Equal(totalBullets, gun.BulletsAfterBattle(Record.ammoInventory)[gun.gunID]);
        gun.ReAddBullet();
        Assert.Equal(totalBullets, Game.GetCurBulletGun(gun.gunID));
    }

    [Fact]
    public void A_trial_gun_does_not_use_the_bullets_of_the_player()
    {
        (Game.missiontype, Record.MissionTrialId) = (MissionType.Trial, 1);
        var gun = Player.gun!;
        int trialGun = Game.Mode.GetGun(0)!.idItem;
        Record.ammoInventory[trialGun] = 7;
        gun.Init(0, first: true);
        Assert.Equal(gun.clipSize, gun.curBullet);
        gun.curBullet -= 2;
        Assert.Equal(7, gun.BulletsAfterBattle(Record.ammoInventory)[trialGun]);
        gun.RestoreBullets();
        gun.ReAddBullet();
        Assert.Equal(7, Record.ammoInventory[trialGun]);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_boost_is_used_up_when_the_battle_is_over(bool isOver, int remaining)
    {
        Game.AddBoostItems(BoostItems.IncreaseDamage50, 1, invi: true);
        Game.curBoostItemUsed[(int)BoostItems.IncreaseDamage50] = Game.SubBoostItems(BoostItems.IncreaseDamage50, 1);
        StartBattle();
        Game.gameCurState = GameState.GAME_STATE_ACTION_PHRASE;
        if (isOver)
            Battle.Lose();
        Game.DoPreApplicationQuit();
        RestartGame();
        Assert.Equal(remaining, Game.GetRemainBoostItemValue(BoostItems.IncreaseDamage50));
    }

    [Fact]
    public void The_rage_speeds_up_arrows_also_after_a_reload()
    {
        Record.equipedItems[DataPlayerDefault.Default_SlotEqui1] = (int)GunInfos.GUNID.Crossbow_001;
        Record.inventory[(int)GunInfos.GUNID.Crossbow_001] = 0;
        var line = new SceneObject("Line").AddComponent<DirectionLine>().SceneObject;
        float normal = DirectionLine.velocity, inRage = 4 * normal;
        Player.PlayerPow();
        DirectionLine.velocity = inRage;
        Reload();
        Assert.Equal(inRage, DirectionLine.velocity);
        Player.PlayerUnPow();
        Reload();
        Assert.Equal(normal, DirectionLine.velocity);

        void Reload()
        {
            line.SetActive(false);
            line.SetActive(true);
        }
    }

    [Fact]
    public void A_fatal_hit_after_the_victory_leaves_one_health_point()
    {
        StartBattle();
        Game.IsWin = true;
        Player.BeHit(5000, ZombieModel.None, null);
        Assert.Equal((1, false), (Player.curHP, Game.isGameAskRevive));
    }

    [Theory]
    [InlineData(-60, 60, 100, 60)]
    [InlineData(200, 400, 100, 400)]
    [InlineData(200, 400, 150, 200)]
    [InlineData(200, 400, 20, 20)]
    [InlineData(295, 425, -80, 295)]
    [InlineData(295, 425, 350, 350)]
    public void The_view_stops_at_the_nearest_limit(float low, float high, float requested, float expected)
    {
        (Player.minimumX, Player.maximumX) = (low, high);
        Assert.Equal(expected, Player.ClampRotate(requested));
    }

    [Theory]
    [InlineData(SceneID.Hospital, 200, -30)]
    [InlineData(SceneID.RailRoad, 200, -30)]
    [InlineData(SceneID.RailRoad, -200, 65)]
    public void The_pitch_of_the_view_is_limited(SceneID scene, float degrees, float pitch)
    {
        Game.curSceneID = scene;
        (Player.minimumY, Player.maximumY) = (-65, 30);
        Player.TurnView(new Vector2(0, degrees));
        Assert.Equal(0, Angles.Difference(pitch, Player.Transform.EulerAngles.X), 0.1);
    }

    [Theory]
    [InlineData(200, 55)]
    [InlineData(-200, 305)]
    [InlineData(300, 55)]
    public void A_fast_turn_stops_at_the_limit_of_the_view(float degrees, float yaw)
    {
        (Player.minimumX, Player.maximumX) = (305, 415);
        Player.TurnView(new Vector2(degrees, 0));
        Assert.Equal(yaw, Player.Transform.EulerAngles.Y, 0.1);
    }

    [Fact]
    public void A_captured_mouse_turns_the_view_in_the_same_frame()
    {
        StartBattle();
        var inputManager = new SceneObject("InputManager").AddComponent<InputManager>();
        inputManager.player = Player.SceneObject;
        Game.gameCurState = Game.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        LoadingManager.instance.endLoading = true;
        Record.sensitivity = 2;
        for (int frame = 0; frame < 2; frame++)     // the first frame captures the mouse, which has still moved as a pointer
        {
            Input.ReportMotion(new Vector2(100, 50));
            Input.BeginFrame();
            GameLoop.Frame(FrameSeconds);
            Assert.True(Input.MouseCaptured);
        }
        var angles = Player.Transform.EulerAngles;
        Assert.Equal((12, 354), (MathF.Round(angles.Y), MathF.Round(angles.X)));
        Game.isGameAskRevive = true;
        GameLoop.Frame(FrameSeconds);
        Assert.False(Input.MouseCaptured);
    }
}
