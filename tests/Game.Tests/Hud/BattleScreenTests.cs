using System.Numerics;
using Morvane.Engine;
using Morvane.Game.Tests.Battle;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Hud;

public class BattleScreenTests : BattleRun
{
    MainUIEvent Shown { get; }

    Combo Counted { get; }

    public BattleScreenTests()
    {
        var screens = GuiManager.instance;
        screens.mainUIController = Screen<MainUIController>("Battle/BattleScreen");
        screens.comboController = Screen<ComboController>("Battle/Combo");
        screens.pauseGameUIController = Screen<PauseGameUIController>("Battle/Pause");
        screens.Show(screens.mainUIController);
        screens.Show(screens.comboController);
        (Shown, Counted) = (screens.mainUIController.mainUIEvent!, screens.comboController.combo!);
        Begin();
        Game.gameCurState = Game.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        Pass(Step);
    }

    void Press(string button)
    {
        Touching.Hovered = new SceneObject(button);
        Shown.OnClick();
    }

    [Theory]
    [InlineData(300, 345, 390, 20, 300), InlineData(300, 345, 390, 300, 30), InlineData(270, 0, 90, 90, 270), InlineData(270, 0, 90, 0, 270)]
    public void The_view_turns_to_the_other_side_of_the_middle(float left, float middle, float right, float from, float to)
    {
        Player.TurnTo(from);
        Shown.SwitchBtnFor2Dir(new SwitchDirectionConfig { L = left, M = middle, R = right });
        Assert.Equal(to, (Angles.ToEuler(Player.destinationRot).Y + 360) % 360, 0.01);
    }

    /// <summary>For example at a dog at the player's feet.</summary>
    [Theory]
    [InlineData(0), InlineData(60), InlineData(-30)]
    public void The_radar_tells_the_side_also_to_who_looks_up_or_down(float down)
    {
        const float Eye = 1.6f;
        Until(static () => Extra.OnField.Count > 0);
        var marker = new SceneObject("Marker").AddComponent<RadaObjectController>();
        marker.image = marker.AddComponent<Widget>();
        Player.Transform.Rotation = Angles.ToRotation(new Vector3(down, 135, 0));
        var zombie = Extra.OnField[0];
        zombie.Transform.Position = Player.Transform.Position + Player.Transform.Right * 2 - Vector3.UnitY * Eye;
        marker.Init(new SceneObject("Radar").AddComponent<Rada>(), zombie.Transform);
        Assert.Equal(-90, Angles.Difference(0, marker.Transform.LocalEulerAngles.Z), 0.1f);
    }

    [Fact]
    public void Mouse_movement_does_not_stop_the_turn_to_the_other_side()
    {
        const float Moved = 0.5f;
        var stand = Game.GetPlayerStand()!;
        Player.TurnTo(stand.SwitchL);
        Shown.SwitchBtnOnClick();
        for (int frame = 0; frame < 40; frame++)
        {
            float before = Player.Transform.EulerAngles.Y;
            Player.TurnView(new Vector2(frame % 2 == 0 ? Moved : -Moved, 0));
            Assert.Equal(Moved, MathF.Abs(Angles.Difference(before, Player.Transform.EulerAngles.Y)), 0.01f);
            Pass(Step);
        }
        Assert.Equal(0, Angles.Difference(stand.SwitchR, Player.Transform.EulerAngles.Y), Moved);
    }

    [Theory]
    [InlineData(100, 0), InlineData(10, 3), InlineData(181, 1), InlineData(195, 1), InlineData(200, 2)]
    public void In_places_with_zombies_on_all_sides_the_view_turns_to_the_next_side(float yaw, int direction) =>
        Assert.Equal(direction, Shown.GetIndexForLeftRotate(yaw));

    [Fact]
    public void In_the_rail_yard_the_view_turns_between_the_directions_of_the_stand()
    {
        Game.curSceneID = SceneID.RailRoad;
        var stand = Game.GetPlayerStand()!;
        foreach (float side in new[] { stand.SwitchL, stand.SwitchR, stand.SwitchL })
        {
            Shown.SwitchBtnOnClick();
            Assert.Equal(0, Angles.Difference(side, Angles.ToEuler(Player.destinationRot).Y), 0.01);
            Player.Transform.Rotation = Player.destinationRot;
        }
    }

    [Theory]
    [InlineData(3, 2, 6, false, true), InlineData(3, 2, 5, true, false), InlineData(0, 1, 9, true, false), InlineData(2, 0, 1, false, true)]
    public void At_low_health_the_screen_highlights_useful_items(int grenades, int kits, int zombies, bool pointsToKit, bool pointsToGrenade)
    {
        (Player.grenadesCount, Player.aidKitCount, Field.currZombieActive) = (grenades, kits, zombies);
        Player.curHP = Player.maxHP / 10;
        Pass(Step);
        Assert.True(Field.isPlayerLowHP);
        Assert.Equal((pointsToKit, pointsToGrenade), (Shown.btnAidEffect!.SceneObject.ActiveSelf, Shown.btnGrenadeEffect!.SceneObject.ActiveSelf));
    }

    [Theory]
    [InlineData(MissionType.Normal, false)]
    [InlineData(MissionType.Endless, true)]
    public void Rage_is_ready_after_enough_damage_and_recharges_only_in_endless_modes(MissionType mode, bool comesAgain)
    {
        Game.missiontype = mode;
        Player.dameTake = Player.maxHP;
        Pass(2);
        Assert.True(Shown.ReadyForRage());
        Press("BtnPow");
        Player.PlayerPow();
        Field.zombiesState = Gameplay.eZombiesState.SlowMotion;
        Pass(2);                                    // no zombies are left, so it ends immediately
        Assert.Equal((false, false), (Player.IsPow(), Shown.ReadyForRage()));
        Player.dameTake = Player.maxHP;
        Pass(2);
        Assert.Equal(comesAgain, Shown.ReadyForRage());
    }

    [Fact]
    public void A_combo_is_paid_by_its_stage_when_it_ends()
    {
        Game.curBoostItemUsed[(int)BoostItems.DoubleGold] = true;
        for (int i = 0; i < 5; i++)
            Counted.PlusCombo();
        Pass(0.25f);
        Assert.Equal("2", Counted.kills.Text);
        Pass(5);
        var stage = ConfigManager.instance.configCombo.GetGoldAtCombo(5)!;
        Assert.Equal(2 * stage.gold * Field.GetBiasReward(), ControlResult.comboKillBonus);
        Assert.Equal((0, ""), (Counted.currentCombo, Counted.kills.Text));
    }

    [Fact]
    public void A_combo_interrupted_by_the_end_of_the_battle_is_paid()
    {
        for (int i = 0; i < 5; i++)
            Counted.PlusCombo();
        Field.Lose();
        Pass(1);
        Assert.Equal(ConfigManager.instance.configCombo.GetGoldAtCombo(5)!.gold * Field.GetBiasReward(), ControlResult.comboKillBonus);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]                                         // a shock wave has already paid them
    public void The_end_of_a_battle_pays_only_kills_that_have_not_been_counted(bool isUncounted)
    {
        (Shown.isShotUncounted, Field.CountZBDeadAtOneShot, Field.CountZBDeadAtOneSkill) = (isUncounted, 3, 3);
        Pass(1);
        Shown.CountLastKills();
        Assert.Equal(isUncounted, ControlResult.comboKillBonus > 0);
    }

    [Theory]
    [InlineData(200, 2)]
    [InlineData(1000, 1)]
    public void A_click_is_buffered_until_the_gun_can_fire(int pause, int shots)
    {
        var gun = Player.gun!;
        new SceneObject("InputManager").AddComponent<InputManager>().player = Player.SceneObject;
        LoadingManager.instance.endLoading = true;
        Frames(1);
        (gun.fireRate, gun.curBullet, gun.clipSize) = (pause, 10, 10);
        Mouse.Press(PointerButton.Left);
        Frames(0.1f);
        Mouse.Press(PointerButton.Left);
        Frames(1.5f);
        Assert.Equal(10 - shots, gun.curBullet);

        static void Frames(float seconds)
        {
            for (float time = 0; time < seconds; time += Step)
            {
                Input.BeginFrame();
                GameLoop.Frame(Step);
            }
        }
    }

    [Fact]
    public void Bullets_for_an_empty_gun_are_bought_automatically_or_a_notice_is_shown()
    {
        var gun = Player.gun!;
        void Empty(bool buys, int inMagazine = 0)
        {
            (Record.isAutoBuyAmmo, gun.curBullet, Record.ammoInventory[gun.gunID]) = (buys, inMagazine, 0);
            gun.isChangeBulletNum = true;
            Pass(Step);
        }
        Empty(buys: false, inMagazine: 3);
        Assert.Equal((true, false), (Shown.btnBullet!.ActiveSelf, Shown.noticeEmpty!.ActiveSelf));
        Empty(buys: false);
        Assert.True(Shown.noticeEmpty!.ActiveSelf);
        int cash = Game.gameMoney;
        Empty(buys: true);
        Pass(Step);
        Assert.True(Game.gameMoney < cash);
        Assert.False(Shown.noticeEmpty.ActiveSelf);

        (Game.isGameEnded, cash) = (true, Game.gameMoney);
        Empty(buys: true);
        Assert.Equal(cash, Game.gameMoney);
    }

    /// <summary>Each hint appears once per battle, and none interrupts the other.</summary>
    [Fact]
    public void Running_out_of_bullets_explains_automatic_purchases_and_then_the_other_gun()
    {
        var gun = Player.gun!;
        Assert.Equal([TextId.BulletsBuyThemselves, TextId.OtherGun, TextId.OtherGun], Enumerable.Range(0, 3).Select(_ =>
        {
            (gun.curBullet, gun.handStatus, gun.isChangeBulletNum) = (0, TwoHandStatus.Idle, true);
            Record.ammoInventory[gun.gunID] = 0;
            Pass(4);
            return Array.Find([TextId.BulletsBuyThemselves, TextId.OtherGun], text => Shown.alert!.Text.Contains(QUtil.GetString(text)));
        }));
    }

    [Theory]
    [InlineData(0, true), InlineData(9, false)]
    public void After_the_first_battles_he_hears_of_the_other_gun_when_it_is_much_better(int level, bool isTold)
    {
        var gun = Player.gun!;
        (Record.playBatleTime, Record.equipedItems[DataPlayerDefault.Default_SlotEqui2], Record.inventory[9]) = (10, 9, 2);
        Record.inventory[gun.gunID] = level;
        (gun.curBullet, gun.handStatus) = (0, TwoHandStatus.Idle);
        gun.DoReload();
        Assert.Equal(isTold, Shown.alert!.Text.Contains(QUtil.GetString(TextId.OtherGunIsStronger)));
    }

    [Fact]
    public void The_crosshair_is_visible_exactly_when_the_gun_can_fire()
    {
        var gun = Player.gun!;
        (Record.equipedItems[1], Record.inventory[1], Record.ammoInventory[1], Player.grenadesCount) = (1, 0, 100, 1);
        gun.LoadAllGun(false);
        LoadingManager.instance.loadScene = SceneID.End;
        Pass(1);                                    // until the gun is raised
        Action[] deeds = [() => Press("BtnGrenades"), () => gun.curBullet--, () => Press("ReloadBtn"), () => Press("BtnChangeGun")];
        foreach (var deed in deeds)
        {
            deed();
            Pass(gun.handStatus == TwoHandStatus.Idle ? Step : 4, () => Assert.Equal(gun.GunCanFire(), Shown.targetPanel!.Up.SceneObject.ActiveInHierarchy));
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
        bool IsHeard() => SoundManager.instance.GetComponentsInChildren<SoundPlayer>().Any(player => player.Name == click && player.IsPlaying);
        Shown.OnFireBtnPressEvent(true);
        Assert.True(IsHeard());
        Pass(1);
        Assert.False(IsHeard());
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
        Pass(3);
        Assert.Equal((true, 1), (jingle.IsPlaying, jingle.Volume));
        Game.curSceneID = SceneID.Map;
        sounds.SetEnableSoundBG();
        Pass(2.1f);
        Assert.Equal((hasMusic ? 1f : null, 0f), (sounds.bgAuSourceSound?.Volume, jingle.Volume));
    }

    [Theory]
    [InlineData(0, false), InlineData(100_000, true)]
    public void Buying_bullets_counts_only_if_the_player_could_pay(int money, bool buys)
    {
        DailyQuestManager.BuyBullet = false;
        Game.gameMoney = Game.payMoney = money;
        Press("BtnBullet");
        Assert.Equal(buys, DailyQuestManager.BuyBullet);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void No_bullets_are_bought_after_the_battle_has_ended_or_been_left(bool isLeft)
    {
        const int Cash = 100_000;
        Game.gameMoney = Cash;
        Player.gun!.curBullet = 0;
        Record.ammoInventory.Clear();
        if (isLeft)
        {
            GuiManager.instance.Show(GuiManager.instance.pauseGameUIController!);
            GuiManager.instance.pauseGameUIController!.pauseGameUI!.OnExitClick();
            QMessageBox.instance.OnBtnYes();
            Game.gameNextState = Game.gameCurState;     // the battle screen exists until the map is loaded
        }
        else
        {
            Field.Lose();
        }
        Pass(2 * Step);
        Press("BtnBullet");
        Shown.ReloadBtnOnClick();
        Assert.Equal(Cash, Game.gameMoney);
    }

    [Fact]
    public void A_pause_stops_the_battle_and_leaving_it_returns_the_bullets_in_the_magazine()
    {
        Input.ReportKey(Key.Escape, true);
        Input.BeginFrame();
        Pass(Step);
        Input.BeginFrame();
        Pass(2 * Step);
        Assert.Equal((GameState.GAME_STATE_IGM, 0f), (Game.gameCurState, Clock.Scale));
        var pause = GuiManager.instance.pauseGameUIController!.pauseGameUI!;
        pause.OnResumeClick();
        Pass(3 * Step);
        Assert.Equal((GameState.GAME_STATE_ACTION_PHRASE, 1f), (Game.gameCurState, Clock.Scale));

        Player.gun!.curBullet = 3;
        int stock = Game.GetCurBulletGun(Player.gun.gunID);
        pause.OnExitClick();
        QMessageBox.instance.OnBtnYes();
        Assert.Equal(stock + 3, Game.GetCurBulletGun(Player.gun.gunID));
        Assert.Equal(GameState.GAME_STATE_LOADING_MAP, Game.gameNextState);
    }

    [Fact]
    public void Leaving_a_battle_heats_the_guns_and_ends_rage_and_bullet_view()
    {
        int gun = Player.gun!.gunID;
        long cool = Game.GetTimeCool(gun);
        ControlResult.dicBulShtCo[gun] = 500;
        Player.PlayerPow();
        Player.gun.SpawnSniperBullet(new System.Numerics.Vector3(0, 1, 30), new SceneObject("Last").AddComponent<Extra>());
        var eye = Player.mainCamera!;
        Assert.Equal((1f, true), (ScreenEffects.Grey, eye.GetComponentInParent<SniperBullet>() != null));

        GuiManager.instance.Show(GuiManager.instance.pauseGameUIController!);
        GuiManager.instance.pauseGameUIController!.pauseGameUI!.OnExitClick();
        QMessageBox.instance.OnBtnYes();
        Player.SceneObject.DestroyNow();            // as when the battle's scene is unloaded
        Assert.True(Game.GetTimeCool(gun) > cool);
        Assert.Empty(ControlResult.dicBulShtCo);
        Assert.Equal(0, ScreenEffects.Grey);
        Assert.True(eye == null && Game.sniperBullet == null);
    }

    [Fact]
    public void The_gun_can_be_changed_again_once_the_scope_is_down()
    {
        Record.equipedItems[DataPlayerDefault.Default_SlotEqui2] = 3;
        Shown.ShowZoomSniperUI(true);
        Assert.False(Shown.btnChangeGun!.ActiveSelf);
        Shown.ShowZoomSniperUI(false);
        Assert.True(Shown.btnChangeGun.ActiveSelf);
    }

    [Fact]
    public void The_winning_hit_is_shown_in_slow_motion_for_four_real_seconds()
    {
        Game.IsWin = true;
        Pass(2 * Step);
        Assert.Equal(0.2f, Clock.Scale);
        Game.IsWin = true;                          // the last zombies die at the same time
        Pass(4);
        Assert.Equal((1f, MainUIEvent.eLastHit.End), (Clock.Scale, Shown.lastHit));
    }

    [Fact]
    public void A_target_marker_has_one_target_and_disappears_with_it()
    {
        var (mark, other) = (Shown.autoTargetCrosshair[0], new SceneObject("Target").AddComponent<FastCollider>());
        other.Transform.Position = Player.Transform.ToWorld(new System.Numerics.Vector3(0, 0, 10));
        mark.SetTarget(other, 0);
        Pass(Step);
        Assert.True(mark.crosshair.ActiveSelf);
        Shown.UpdateGunType();                      // the player has changed the gun
        Pass(Step);
        Assert.True(mark.isFree() && !mark.crosshair.ActiveSelf);
    }
}
