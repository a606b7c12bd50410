using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// The battle screen: bars, counts, rage, notices and buttons. The code for the trigger and
/// the shots is in the folder of the weapons.
/// </summary>
[FrameOrder(FrameOrders.BattleScreen)]
public sealed partial class MainUIEvent : Component
{
    /// <summary>Scale at which an object is invisible, but keeps its position.</summary>
    static readonly Vector3 hiddenScale = new(0.0001f);

    public EndlessProcessUI? endlessProcess;
    public WaveBonusDialog? waveBonusDialog;

    static bool IsInChinaTown => Game.curSceneID is SceneID.ChinaTown or SceneID.ChinaTownView_2;

    static bool HasSecondGun => Record.equipedItems.Count > 1 && !Game.Mode.HasOneGun;

    public void Show()
    {
        valueCurrentZombieDestroyed = valueCurrentArmor = valueCurrentPowDamage = 0;
        endlessProcess.OrNull()?.SceneObject.SetActive(Game.Mode is EndlessMode);
        ARScore.OrNull()?.SetActive(Game.Mode.HasScore);
        ChallengeObjective.OrNull()?.SceneObject.SetActive(Game.Mode.ShowsGoal);
        Game.isHoldPauseButton = false;
    }

    /// <summary>Shows or hides the whole screen.</summary>
    public void VisibleAll(bool istrue)
    {
        Transform.LocalScale = istrue ? Vector3.One : Vector3.Zero;
        Screens.radaController.OrNull()?.rada.OrNull()?.Transform.LocalScale = Transform.LocalScale;
    }

    /// <summary>Fades the screen in after a cut scene, and raises the gun.</summary>
    public void FadeIn()
    {
        const float Seconds = 0.5f;
        foreach (var part in (ReadOnlySpan<Component?>)[this, Screens.radaController.OrNull()?.rada.OrNull()])
        {
            if (part?.SceneObject.GetOrAddComponent<TweenAlpha>() is not { } fade)
                continue;
            (fade.From, fade.To, fade.Duration) = (0, 1, Seconds);
            fade.Replay();
        }
        Gun?.RaiseGun();
    }

    /// <summary>Aligns all anchored widgets with their edges again.</summary>
    public void UpdateAnchor()
    {
        foreach (var anchor in GetComponentsInChildren<Anchor>())
            anchor.Apply();
    }

    /// <summary>
    /// Shows the bonus for a wave, if it has one. It is fixed the first time, up to a certain wave, and otherwise random.
    /// </summary>
    public void ShowWaveBonus(int wave)
    {
        const int LastFixedBonusWave = 45;
        if (Tables.configEndlessReward.GetRewardByWave(wave, out int gold, out int cash))
            waveBonusDialog.OrNull()?.ShowWaveBonus(wave, wave <= LastFixedBonusWave && Record.CurrentBonusEndlessWave < wave, gold, cash);
    }

    public void HideWaveBonus() => waveBonusDialog.OrNull()?.HideWaveBonus();

    protected override void OnFirstFrame()
    {
        tt = Clock.Time;
        countFireRate = 0;
        countFireRateState = eCountFireRate.End;
        isFireBtnPressed = false;
        gunConfigCur = Game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1);
        lenghtTest = GunController.GetAimRange();
        overHeat.OrNull()?.GetDataIngame();
        PrepareHits();
        PrepareRage();
        PrepareAlert();
        SetUpForMission();
        UpdateCheatBoostRewardEndlessLabel();
        UpdateGunType();
        Game.OpeningInGameMenu += OpenPauseScreen;
    }

    protected override void OnRemoved()
    {
        if (QSystem.IsInstanceValid())
            Game.OpeningInGameMenu -= OpenPauseScreen;
    }

    /// <summary>Hides what this battle does not need.</summary>
    void SetUpForMission()
    {
        bool hasSupplies = !Game.Mode.LendsArrows && !IsInChinaTown;
        btnAidKit.OrNull()?.SetActive(hasSupplies);
        btnGrenades.OrNull()?.SetActive(hasSupplies);
        ShowSupply(txtAidKitCount, Game.aidKitCount);
        ShowSupply(txtGrenadesCount, Game.grenadesCount);
        powBar.OrNull()?.SceneObject.SetActive(hasSupplies && Game.Mode.HasRage);
        if (Game.GetPlayerPosition() is { } playerPosition)
            obSwitchDir.OrNull()?.SetActive(playerPosition.SwitchL != playerPosition.SwitchR && !Game.Mode.HasFreeCamera);
        cheatPanel.OrNull()?.SetActive(Game.isUseCheat && !IsInChinaTown);
        SetUpTrial();
        SetUpAR();
        ShowZoomSniperUI(false);
    }

    protected override void OnFrame()
    {
        UpdateLastHit();
        UpdateProgress();
        UpdateArmour();
        UpdateRage();
        UpdateAutoAim();
        UpdateTargetCrosshairForFirstARWave();
        UpdateCountFireRate();
        UpdateDetectPlaneCountdown();
        UpdateBoss();
        UpdateUserInterface();
        RunQueuedHandAction();
        UpdateHeldButton();
        DrawTrails();
        ZombieEffect.instance.Update();
        UpdateCheckZombieDeadAtOneShot();
        UpdateCheckZombieDeadAtOneSkill();
        SelectGunByKey();
        if (Input.WasPressed(Key.Escape))
            HandleBackKey();
    }

    /// <summary>Handles the back key: pauses the battle, if there is one to pause and nothing else uses the key.</summary>
    void HandleBackKey()
    {
        if (Game.listBtnBack.Count > 0 || !Game.isGameStarted || Game.gameCurState != GameState.GAME_STATE_ACTION_PHRASE)
            return;
        if (!CutSceneManager.isPlayingCutScene && !Game.isGameEnded && !Game.isGameAskRevive && !Game.isOpenIntroNewZombie)
            IGMBtnOnClick();
    }
}
