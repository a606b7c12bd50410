using System.Numerics;
using Morvane.Engine;
using Morvane.Game.Tests.Battle;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Hud;

public class BattleScreenTests : BattleTest
{
    MainUIEvent BattleScreen { get; }

    Combo Combo { get; }

    public BattleScreenTests()
    {
        var screens = GuiManager.instance;
        screens.mainUIController = CreateController<MainUIController>("Battle/BattleScreen");
        screens.comboController = CreateController<ComboController>("Battle/Combo");
        screens.pauseGameUIController = CreateController<PauseGameUIController>("Battle/Pause");
        screens.Show(screens.mainUIController);
        screens.Show(screens.comboController);
        (BattleScreen, Combo) = (screens.mainUIController.mainUIEvent!, screens.comboController.combo!);
        StartBattle();
        Game.gameCurState = Game.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        RunFor(FrameSeconds);
    }

    void PressButton(string button)
    {
        PointerEvents.Hovered = new SceneObject(button);
        BattleScreen.OnClick();
    }

    [Theory]
    [InlineData(300, 345, 390, 20, 300), InlineData(300, 345, 390, 300, 30), InlineData(270, 0, 90, 90, 270), InlineData(270, 0, 90, 0, 270)]
    public void The_view_turns_to_the_other_side_of_the_middle(float left, float center, float right, float from, float to)
    {
        Player.TurnTo(from);
        BattleScreen.SwitchBtnFor2Dir(new SwitchDirectionConfig { L = left, M = center, R = right });
        Assert.Equal(to, (Angles.ToEuler(Player.destinationRot).Y + 360) % 360, 0.01);
    }

    /// <summary>For example at a dog at the player's feet.</summary>
    [Theory]
    [InlineData(0), InlineData(60), InlineData(-30)]
    public void The_radar_shows_the_side_also_if_the_player_looks_up_or_down(float pitch)
    {
        const float EyeHeight = 1.6f;
        RunUntil(static () => TestZombie.Spawned.Count > 0);
        var marker = new SceneObject("Marker").AddComponent<RadaObjectController>();
        marker.image = marker.AddComponent<Widget>();
        Player.Transform.Rotation = Angles.ToRotation(new Vector3(pitch, 135, 0));
        var zombie = TestZombie.Spawned[0];
        zombie.Transform.Position = Player.Transform.Position + Player.Transform.Right * 2 - Vector3.UnitY * EyeHeight;
        marker.Init(new SceneObject("Radar").AddComponent<Rada>(), zombie.Transform);
        Assert.Equal(-90, Angles.Difference(0, marker.Transform.LocalEulerAngles.Z), 0.1f);
    }

    [Fact]
    public void Mouse_movement_does_not_stop_the_turn_to_the_other_side()
    {
        const float MouseDegrees = 0.5f;
        var playerPosition = Game.GetPlayerPosition()!;
        Player.TurnTo(playerPosition.SwitchL);
        BattleScreen.SwitchBtnOnClick();
        for (int frame = 0; frame < 40; frame++)
        {
            float before = Player.Transform.EulerAngles.Y;
            Player.TurnView(new Vector2(frame % 2 == 0 ? MouseDegrees : -MouseDegrees, 0));
            Assert.Equal(MouseDegrees, MathF.Abs(Angles.Difference(before, Player.Transform.EulerAngles.Y)), 0.01f);
            RunFor(FrameSeconds);
        }
        Assert.Equal(0, Angles.Difference(playerPosition.SwitchR, Player.Transform.EulerAngles.Y), MouseDegrees);
    }

    [Theory]
    [InlineData(100, 0), InlineData(10, 3), InlineData(181, 1), InlineData(195, 1), InlineData(200, 2)]
    public void In_scenes_with_zombies_on_all_sides_the_view_turns_to_the_next_side(float yaw, int direction) =>
        Assert.Equal(direction, BattleScreen.GetIndexForLeftRotate(yaw));

    [Fact]
    public void In_the_rail_yard_the_view_turns_between_the_directions_of_the_player_position()
    {
        Game.curSceneID = SceneID.RailRoad;
        var playerPosition = Game.GetPlayerPosition()!;
        foreach (float side in new[] { playerPosition.SwitchL, playerPosition.SwitchR, playerPosition.SwitchL })
        {
            BattleScreen.SwitchBtnOnClick();
            Assert.Equal(0, Angles.Difference(side, Angles.ToEuler(Player.destinationRot).Y), 0.01);
            Player.Transform.Rotation = Player.destinationRot;
        }
    }

    [Theory]
    [InlineData(3, 2, 6, false, true), InlineData(3, 2, 5, true, false), InlineData(0, 1, 9, true, false), InlineData(2, 0, 1, false, true)]
    public void At_low_health_the_screen_highlights_useful_items(int grenades, int kits, int zombies, bool highlightsKit, bool highlightsGrenade)
    {
        (Player.grenadesCount, Player.aidKitCount, Battle.currZombieActive) = (grenades, kits, zombies);
        Player.curHP = Player.maxHP / 10;
        RunFor(FrameSeconds);
        Assert.True(Battle.isPlayerLowHP);
        Assert.Equal((highlightsKit, highlightsGrenade),
            (BattleScreen.btnAidEffect!.SceneObject.ActiveSelf, BattleScreen.btnGrenadeEffect!.SceneObject.ActiveSelf));
    }

    [Fact]
    public void The_bars_of_a_boss_are_empty_only_when_it_is_dead()
    {
        const int Health = 10_000, Armour = 100;
        var boss = new SceneObject("Boss").AddComponent<ZombieBoss1>();
        boss.Enabled = false;
        (boss.totalHP, boss.curTotalHP, boss.curHeadHP, boss.curBodyHP, boss.armor) = (Health, Health, Health, Health, Armour);
        boss.Armour.Begin(Armour);
        Game.boss = boss;
        RunFor(FrameSeconds);
        boss.curTotalHP = 1;
        RunFor(3);
        Assert.Equal((1f / Health, 1), (BattleScreen.bossHP!.value, BattleScreen.bossAP!.value));
        boss.curTotalHP = 0;
        RunFor(FrameSeconds);
        Assert.Equal((0, 0), (BattleScreen.bossHP.value, BattleScreen.bossAP.value));
    }

    [Theory]
    [InlineData(MissionType.Normal, false)]
    [InlineData(MissionType.Endless, true)]
    public void Rage_is_ready_after_enough_damage_and_recharges_only_in_endless_modes(MissionType mode, bool recharges)
    {
        (Game.missiontype, Record.playBatleTime) = (mode, 10);
        Player.dameTake = Player.maxHP;
        RunFor(2);
        Assert.True(BattleScreen.ReadyForRage());
        Assert.Contains(QUtil.GetString(TextId.RageHint), BattleScreen.alert!.Text, StringComparison.Ordinal);
        PressButton("BtnPow");
        Player.PlayerPow();
        Battle.zombiesState = Gameplay.eZombiesState.SlowMotion;
        RunFor(2);                                    // no zombies are left, so it ends immediately
        Assert.Equal((false, false), (Player.IsPow(), BattleScreen.ReadyForRage()));
        Player.dameTake = Player.maxHP;
        RunFor(2);
        Assert.Equal(recharges, BattleScreen.ReadyForRage());
    }

    [Fact]
    public void A_combo_is_paid_by_its_stage_when_it_ends()
    {
        Game.curBoostItemUsed[(int)BoostItems.DoubleGold] = true;
        for (int i = 0; i < 5; i++)
            Combo.PlusCombo();
        RunFor(0.25f);
        Assert.Equal("2", Combo.kills.Text);
        RunFor(5);
        var stage = ConfigManager.instance.configCombo.GetGoldAtCombo(5)!;
        Assert.Equal(2 * stage.gold * Battle.GetBiasReward(), ControlResult.comboKillBonus);
        Assert.Equal((0, ""), (Combo.currentCombo, Combo.kills.Text));
    }

    [Fact]
    public void A_combo_interrupted_by_the_end_of_the_battle_is_paid()
    {
        for (int i = 0; i < 5; i++)
            Combo.PlusCombo();
        Battle.Lose();
        RunFor(1);
        Assert.Equal(ConfigManager.instance.configCombo.GetGoldAtCombo(5)!.gold * Battle.GetBiasReward(), ControlResult.comboKillBonus);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]                                         // a shock wave has already paid them
    public void The_end_of_a_battle_pays_only_kills_that_have_not_been_counted(bool isUncounted)
    {
        (BattleScreen.isShotUncounted, Battle.CountZBDeadAtOneShot, Battle.CountZBDeadAtOneSkill) = (isUncounted, 3, 3);
        RunFor(1);
        BattleScreen.CountLastKills();
        Assert.Equal(isUncounted, ControlResult.comboKillBonus > 0);
    }

    [Theory]
    [InlineData(200, 2)]
    [InlineData(1000, 1)]
    public void A_click_is_buffered_until_the_gun_can_fire(int fireInterval, int shots)
    {
        var gun = Player.gun!;
        new SceneObject("InputManager").AddComponent<InputManager>().player = Player.SceneObject;
        LoadingManager.instance.endLoading = true;
        RunFrames(1);
        (gun.fireRate, gun.curBullet, gun.clipSize) = (fireInterval, 10, 10);
        Mouse.Press(PointerButton.Left);
        RunFrames(0.1f);
        Mouse.Press(PointerButton.Left);
        RunFrames(1.5f);
        Assert.Equal(10 - shots, gun.curBullet);

        static void RunFrames(float seconds)
        {
            for (float time = 0; time < seconds; time += FrameSeconds)
            {
                Input.BeginFrame();
                GameLoop.Frame(FrameSeconds);
            }
        }
    }

    [Fact]
    public void Bullets_for_an_empty_gun_are_bought_automatically_or_a_notice_is_shown()
    {
        var gun = Player.gun!;
        void EmptyGun(bool buysAutomatically, int inMagazine = 0)
        {
            (Record.isAutoBuyAmmo, gun.curBullet, Record.ammoInventory[gun.gunID]) = (buysAutomatically, inMagazine, 0);
            gun.isChangeBulletNum = true;
            RunFor(FrameSeconds);
        }
        EmptyGun(buysAutomatically: false, inMagazine: 3);
        Assert.Equal((true, false), (BattleScreen.btnBullet!.ActiveSelf, BattleScreen.noticeEmpty!.ActiveSelf));
        EmptyGun(buysAutomatically: false);
        Assert.True(BattleScreen.noticeEmpty!.ActiveSelf);
        int cash = Game.gameMoney;
        EmptyGun(buysAutomatically: true);
        RunFor(FrameSeconds);
        Assert.True(Game.gameMoney < cash);
        Assert.False(BattleScreen.noticeEmpty.ActiveSelf);

        (Game.isGameEnded, cash) = (true, Game.gameMoney);
        EmptyGun(buysAutomatically: true);
        Assert.Equal(cash, Game.gameMoney);
    }

    /// <summary>Each hint appears once per battle, and none interrupts the other.</summary>
    [Fact]
    public void Running_out_of_bullets_explains_automatic_purchases_and_then_the_other_gun()
    {
        var gun = Player.gun!;
        Assert.Equal([TextId.AutoBuyHint, TextId.SwitchGunHint, TextId.SwitchGunHint], Enumerable.Range(0, 3).Select(_ =>
        {
            (gun.curBullet, gun.handStatus, gun.isChangeBulletNum) = (0, TwoHandStatus.Idle, true);
            Record.ammoInventory[gun.gunID] = 0;
            RunFor(4);
            return Array.Find([TextId.AutoBuyHint, TextId.SwitchGunHint], text => BattleScreen.alert!.Text.Contains(QUtil.GetString(text)));
        }));
    }

    [Theory]
    [InlineData(0, true), InlineData(9, false)]
    public void After_the_first_battles_the_other_gun_is_suggested_if_it_is_much_better(int level, bool isSuggested)
    {
        const int OtherGun = (int)GunInfos.GUNID.M3S90;
        var gun = Player.gun!;
        (Record.playBatleTime, Record.equipedItems[DataPlayerDefault.Default_SlotEqui2], Record.inventory[OtherGun]) = (10, OtherGun, 2);
        Record.inventory[gun.gunID] = level;
        (gun.curBullet, gun.handStatus) = (0, TwoHandStatus.Idle);
        gun.DoReload();
        Assert.Equal(isSuggested, BattleScreen.alert!.Text.Contains(QUtil.GetString(TextId.SwitchToStrongerGunHint)));
    }

    [Fact]
    public void The_crosshair_is_visible_exactly_when_the_gun_can_fire()
    {
        var gun = Player.gun!;
        (Record.equipedItems[1], Record.inventory[1], Record.ammoInventory[1], Player.grenadesCount) = (1, 0, 100, 1);
        gun.LoadAllGun(false);
        LoadingManager.instance.loadScene = SceneID.End;
        RunFor(1);                                    // until the gun is raised
        Action[] actions = [() => PressButton("BtnGrenades"), () => gun.curBullet--, () => PressButton("ReloadBtn"), () => PressButton("BtnChangeGun")];
        foreach (var action in actions)
        {
            action();
            RunFor(gun.handStatus == TwoHandStatus.Idle ? FrameSeconds : 4,
                () => Assert.Equal(gun.GunCanFire(), BattleScreen.targetPanel!.Up.SceneObject.ActiveInHierarchy));
        }
        Assert.Equal((1, 0), (gun.gunID, Player.grenadesCount));
    }

    /// <summary>One press causes one click.</summary>
    [Fact]
    public void Holding_the_trigger_of_an_empty_gun_clicks_once()
    {
        var gun = Player.gun!;
        (Record.isAutoBuyAmmo, gun.curBullet, gun.handStatus, gun.canHoldFire, Record.ammoInventory[gun.gunID]) = (false, 0, TwoHandStatus.Idle, true, 0);
        string click = QUtil.GetPathEffByID(EffectID.GunBulletEmpty);
        bool IsClickPlaying() => SoundManager.instance.GetComponentsInChildren<SoundPlayer>().Any(player => player.Name == click && player.IsPlaying);
        BattleScreen.OnFireBtnPressEvent(true);
        Assert.True(IsClickPlaying());
        RunFor(1);
        Assert.False(IsClickPlaying());
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void The_victory_jingle_fades_out_on_the_map(bool hasMusic)
    {
        Record.isEnableSoundBG = hasMusic;
        var sounds = SoundManager.instance;
        sounds.SetEnableSoundBG();
        sounds.PlayResultSound(isWon: true);
        var jingle = Array.Find([.. sounds.GetComponentsInChildren<SoundPlayer>()], static player => player.Name == QUtil.GetPathEffByID(EffectID.P_Winner))!;
        RunFor(3);
        Assert.Equal((true, 1), (jingle.IsPlaying, jingle.Volume));
        Game.curSceneID = SceneID.Map;
        sounds.SetEnableSoundBG();
        RunFor(2.1f);
        Assert.Equal((hasMusic ? 1f : null, 0f), (sounds.bgAuSourceSound?.Volume, jingle.Volume));
    }

    [Theory]
    [InlineData(0, false), InlineData(100_000, true)]
    public void Buying_bullets_counts_only_if_the_player_could_pay(int money, bool isCounted)
    {
        DailyQuestManager.BuyBullet = false;
        Game.gameMoney = Game.payMoney = money;
        PressButton("BtnBullet");
        Assert.Equal(isCounted, DailyQuestManager.BuyBullet);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void No_bullets_are_bought_after_the_battle_has_ended_or_been_left(bool hasLeft)
    {
        const int Cash = 100_000;
        Game.gameMoney = Cash;
        Player.gun!.curBullet = 0;
        Record.ammoInventory.Clear();
        if (hasLeft)
        {
            GuiManager.instance.Show(GuiManager.instance.pauseGameUIController!);
            GuiManager.instance.pauseGameUIController!.pauseGameUI!.OnExitClick();
            QMessageBox.instance.OnBtnYes();
            Game.gameNextState = Game.gameCurState;     // the battle screen exists until the map is loaded
        }
        else
        {
            Battle.Lose();
        }
        RunFor(2 * FrameSeconds);
        PressButton("BtnBullet");
        BattleScreen.ReloadBtnOnClick();
        Assert.Equal(Cash, Game.gameMoney);
    }

    [Fact]
    public void A_pause_stops_the_battle_and_leaving_it_returns_the_bullets_in_the_magazine()
    {
        Input.ReportKey(Key.Escape, true);
        Input.BeginFrame();
        RunFor(FrameSeconds);
        Input.BeginFrame();
        RunFor(2 * FrameSeconds);
        Assert.Equal((GameState.GAME_STATE_IGM, 0f), (Game.gameCurState, Clock.Scale));
        var pause = GuiManager.instance.pauseGameUIController!.pauseGameUI!;
        pause.OnResumeClick();
        RunFor(3 * FrameSeconds);
        Assert.Equal((GameState.GAME_STATE_ACTION_PHRASE, 1f), (Game.gameCurState, Clock.Scale));

        Player.gun!.curBullet = 3;
        int reserve = Game.GetCurBulletGun(Player.gun.gunID);
        pause.OnExitClick();
        QMessageBox.instance.OnBtnYes();
        Assert.Equal(reserve + 3, Game.GetCurBulletGun(Player.gun.gunID));
        Assert.Equal(GameState.GAME_STATE_LOADING_MAP, Game.gameNextState);
    }

    [Fact]
    public void Leaving_a_battle_heats_the_guns_and_ends_rage_and_bullet_view()
    {
        int gun = Player.gun!.gunID;
        long cool = Game.GetTimeCool(gun);
        ControlResult.dicBulShtCo[gun] = 500;
        Player.PlayerPow();
        Player.gun.SpawnSniperBullet(new System.Numerics.Vector3(0, 1, 30), new SceneObject("Last").AddComponent<TestZombie>());
        var camera = Player.mainCamera!;
        Assert.Equal((1f, true), (ScreenEffects.Grey, camera.GetComponentInParent<SniperBullet>() != null));

        GuiManager.instance.Show(GuiManager.instance.pauseGameUIController!);
        GuiManager.instance.pauseGameUIController!.pauseGameUI!.OnExitClick();
        QMessageBox.instance.OnBtnYes();
        Player.SceneObject.DestroyNow();            // as when the battle's scene is unloaded
        Assert.True(Game.GetTimeCool(gun) > cool);
        Assert.Empty(ControlResult.dicBulShtCo);
        Assert.Equal(0, ScreenEffects.Grey);
        Assert.True(camera == null && Game.sniperBullet == null);
    }

    [Fact]
    public void The_gun_can_be_changed_again_once_the_scope_is_down()
    {
        Record.equipedItems[DataPlayerDefault.Default_SlotEqui2] = 3;
        BattleScreen.ShowZoomSniperUI(true);
        Assert.False(BattleScreen.btnChangeGun!.ActiveSelf);
        BattleScreen.ShowZoomSniperUI(false);
        Assert.True(BattleScreen.btnChangeGun.ActiveSelf);
    }

    [Fact]
    public void The_winning_hit_is_shown_in_slow_motion_for_four_real_seconds()
    {
        Game.IsWin = true;
        RunFor(2 * FrameSeconds);
        Assert.Equal(0.2f, Clock.Scale);
        Game.IsWin = true;                          // the last zombies die at the same time
        RunFor(4);
        Assert.Equal((1f, MainUIEvent.eLastHit.End), (Clock.Scale, BattleScreen.lastHit));
    }

    [Fact]
    public void A_target_marker_has_one_target_and_disappears_with_it()
    {
        var (marker, target) = (BattleScreen.autoTargetCrosshair[0], new SceneObject("Target").AddComponent<FastCollider>());
        target.Transform.Position = Player.Transform.ToWorld(new System.Numerics.Vector3(0, 0, 10));
        marker.SetTarget(target, 0);
        RunFor(FrameSeconds);
        Assert.True(marker.crosshair.ActiveSelf);
        BattleScreen.UpdateGunType();                      // the player has changed the gun
        RunFor(FrameSeconds);
        Assert.True(marker.isFree() && !marker.crosshair.ActiveSelf);
    }
}
