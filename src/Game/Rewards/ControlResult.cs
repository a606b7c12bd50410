using Morvane.Engine;

namespace QProject;

/// <summary>
/// The result of a battle: first a banner over the paused scene, then a result screen that is filled line by line. Each
/// battle creates a new one. The other files of this class contain the results of the different modes, and the payment.
/// </summary>
public sealed partial class ControlResult : Component
{
    /// <summary>Seconds for which the banner is shown, unless a click closes it.</summary>
    const float BannerSeconds = 5;

    /// <summary>Seconds before a click can close the banner, because the player may still be firing.</summary>
    const float MinBannerSeconds = 1.5f;

    /// <summary>Pictures of rewards: cash, gold, grenades, aid kits, and boosts.</summary>
    public static IReadOnlyList<string> sprites { get; } =
        ["Icon_Money1", "Icon_Gold1", "ItemGra", "ItemAID", "50Dam", "DoubleFatal", "30Firerate", "InfiBullet", "NoReload"];

    /// <summary>The title with the result.</summary>
    public Stamp lbtitle;
    public Label lbLevel, lbMission, lbPlace, lbXp;

    /// <summary>The number of kills or the score, its caption, and the marker of a new record.</summary>
    public Label lbZBKill, lbZBKillTitle, lbZBKillTitle_New;

    /// <summary>Cash for headshots, cash for combos, and the pay of the mission in cash and in gold.</summary>
    public Label lbHS, lbCKB, lbMissionPay, lbMissionGold;

    /// <summary>Shows which percentage of the money remains after a defeat.</summary>
    public Label lbShare;

    /// <summary>The result screen, and the two banners that can come before it.</summary>
    public SceneObject goMain, goWin, goLos;

    /// <summary>Parent of everything that was won. Its scale is 0 while there is nothing to show.</summary>
    public SceneObject luckyGO;

    /// <summary>Lists of the paid rewards, the collected items, and the wave rewards.</summary>
    public SceneObject listLuckyItem, listBonusItem, listWaveBonusItem;
    public SceneObject goBonus, goWaveBonus, goLine6, goBtnQuit;

    /// <summary>The lines for a battle with zombies.</summary>
    public SceneObject goCounts;

    /// <summary>Lines with the cash for headshots and combos, and with the pay of the mission.</summary>
    public SceneObject goHeadPay, goComboPay, goMissionPay, goMissionGold;
    public TagButton lbBtnQuit;

    /// <summary>The button to the leaderboard, after a fight at home.</summary>
    public SceneObject goBtnLeaderBoard;

    /// <summary>The score for crossbow targets, and its lines.</summary>
    public SceneObject goCrossbowResult, goCrossbowResultItem;

    // Effects of the title: it lands, the screen shakes, dust rises, and the light behind it pulses.
    public TweenScale resultEffectTweenScaleTitle;
    public TweenAlpha resultEffectTweenAlphaTitle;
    public TweenPosition resultEffectTweenPositionContent;
    public Effect? resultEffectParticle;
    public SceneObject? lbtitle_Highlight;

    [Runtime] public bool isEndBattle, isClosing, needToShowNewText;

    /// <summary>Number of results that were shown. A delayed one is skipped if another one was shown before it.</summary>
    [Runtime] public int idShow;
    [Runtime] public float shakeScreenTime;

    /// <summary>What the result screen shows and pays; null in the first frame.</summary>
    Settlement settlement = null!;

    protected override void OnFrame()
    {
        UpdateShake();
        lbBtnQuit.TextId = isClosing ? TextId.LoadingDots : IsOfferOpen ? TextId.NotNow : TextId.ClickToContinue;
    }

    bool IsOfferOpen => endBattleVideoPopup.SceneObject.ActiveInHierarchy;

    /// <summary>Called when the battle has ended. Stops everything that is still running, and shows the banner.</summary>
    public void ShowMe()
    {
        if (isEndBattle)
            return;
        isEndBattle = Game.isGameEnded = true;
        QSystem.battleState = BattleState.END;
        Game.playedMode = Game.Mode;
        var screen = BattleScreen;
        screen?.DisableEffect();
        screen?.StopGunAnimation();
        SoundManager.instance.StopSoundBack();
        foreach (var part in (ReadOnlySpan<SceneObject>)[goMain, goWin, goLos])
            part.SetActiveWithChildren(false);
        if (!Settlement.IsWon)
            Game.playingFailed++;
        PrepareAds();
        if (Screens.radaController.OrNull() is { } radar)
            Screens.Hide(radar);
        screen?.VisibleAll(false);
        ShowBanner(Settlement.IsWon ? goWin : goLos);
        Game.player.OrNull()?.gun.OrNull()?.RestoreBullets();
        Battle.PauseAllZombie();
        StartRoutine(SettleNextFrame());
        StartRoutine(OnCompleteAuto(BannerSeconds, idShow));
        if (Game.player.OrNull()?.gun.OrNull() is { } gun)
            gun.isEndBattle = true;
    }

    /// <summary>Waits for a frame, so that all code that reacts to the end of the battle has run.</summary>
    IEnumerator<Wait> SettleNextFrame()
    {
        yield return Wait.Frame;
        SettleNow();
        SoundManager.instance.PlayResultSound(Settlement.IsWon);
    }

    /// <summary>
    /// Computes what the battle pays, unless that was done before. Called directly if the game is
    /// closed, because there may be no next frame.
    /// </summary>
    public void SettleNow()
    {
        if (settlement != null)
            return;
        float best = Record.highScoreAR;
        settlement = Settlement.SettleBattle();
        needToShowNewText = Record.highScoreAR > best;
        Battle.RewardAddedLate = settlement.SavePendingReward;
    }

    static void ShowBanner(SceneObject banner)
    {
        banner.SetActiveWithChildren(true);
        if (banner.GetComponentInChildren<TweenAlpha>() is { } fade)
            fade.Replay();
    }

    /// <summary>Shows the result screen, unless another one was shown before.</summary>
    public IEnumerator<Wait> OnCompleteAuto(float timeAlive, int idShow)
    {
        float end = Clock.RealTime + timeAlive;     // real time, because the last hit may still be in slow motion
        yield return Wait.RealSeconds(MinBannerSeconds);
        yield return Wait.Until(() => Clock.RealTime >= end || Input.WasPressed(PointerButton.Left) || Input.WasPressed(Key.Space));
        if (idShow != this.idShow)
            yield break;
        Game.EndSlowMotion();
        ShowTitle(Settlement.IsWon);
        GetComponent<SoundPlayer>()?.Play();
        Game.UpdateBattleResultForUpgradeGunSuggestion();
        Battle.RewardAddedLate = null;
        Game.Mode.ShowResult(this);
        lbZBKillTitle_New.SceneObject.SetActive(needToShowNewText);
        goWin.SetActive(false);
        goLos.SetActive(false);
    }

    /// <summary>Shows the exit button after everything else.</summary>
    public IEnumerator<Wait> ShowBtnQuit(float time)
    {
        yield return Wait.Seconds(time);
        goBtnQuit.SetActiveWithChildren(true);
        PiggyBankUI.Check();
        Game.autoPlay.CheckNewAction();
    }

    public IEnumerator<Wait> ShowBtnLeaderboard(float wait)
    {
        yield return Wait.Seconds(wait);
        goBtnLeaderBoard.SetActive(true);
    }

    [Message] public void Leaderboard() => Game.OpenLeaderBoard();

    /// <summary>The first click closes an offer that is still open.</summary>
    [Message]
    public void OnCloseClick()
    {
        if (IsOfferOpen)
            endBattleVideoPopup.OnCloseClick();
        else
            Close();
    }

    /// <summary>Returns to the map, only once. The quests open there automatically.</summary>
    public void Close()
    {
        if (isClosing || !goBtnQuit.ActiveInHierarchy)
            return;
        isClosing = true;
        Screens.HidePiggyBank();
        tweenNum?.Complete();
        // After a defeat the exit button can appear before the total.
        if (!settlement.IsPaid)
            settlement.Pay(isEndlessMission: false);
        if (Game is { IsWin: true, isUseCheat: false, Mode.IsCampaign: true } && Battle.currBattle is { } battle)
            Game.gPGSManager.ReportScoreLeaderboard(GPGSManager.MissionBoard, battle.battleInfoID, static _ => { });
        Game.SwitchState(GameState.GAME_STATE_LOADING_MAP);
        ReviveUI.isNeedPauseZB = false;
        Screens.autoShowQ = true;
    }
}
