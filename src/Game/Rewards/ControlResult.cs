using Morvane.Engine;

namespace QProject;

/// <summary>
/// The result of a battle: first a banner over the frozen scene, then a sheet that is filled in line by line. Every battle gets
/// a new one. The other files hold its kinds, and what is paid.
/// </summary>
public sealed partial class ControlResult : Component
{
    /// <summary>Seconds for which the banner stands alone, and those after which a click takes it away: until then the player may still be firing.</summary>
    const float BannerSeconds = 5, LeastBannerSeconds = 1.5f;

    /// <summary>Pictures of what is won: cash, gold, grenades, aid kits, and the boosts in the order of the wave bonuses.</summary>
    public static IReadOnlyList<string> sprites { get; } =
        ["Icon_Money1", "Icon_Gold1", "ItemGra", "ItemAID", "50Dam", "DoubleFatal", "30Firerate", "InfiBullet", "NoReload"];

    /// <summary>The verdict.</summary>
    public Stamp lbtitle;
    public Label lbLevel, lbMission, lbPlace, lbXp, lbZBKillTitle, lbZBKillTitle_New, lbZBKill, lbHS, lbCKB, lbMissionPay, lbMissionGold;

    /// <summary>How much of the cash a defeat leaves.</summary>
    public Label lbShare;

    /// <summary>The sheet, and the two banners that come before it.</summary>
    public SceneObject goMain, goWin, goLos;

    /// <summary>All that was won. It is gone while there is nothing to show.</summary>
    public SceneObject luckyGO;

    /// <summary>What is paid, what was picked up in the battle, and what its waves have brought.</summary>
    public SceneObject listLuckyItem, listBonusItem, listWaveBonusItem;
    public SceneObject goBonus, goWaveBonus, goLine6, goBtnQuit;

    /// <summary>The lines of a battle with zombies.</summary>
    public SceneObject goCounts;

    /// <summary>The lines of what good kills pay, and that of what the mission itself does.</summary>
    public SceneObject goHeadPay, goComboPay, goMissionPay, goMissionGold;
    public TagButton lbBtnQuit;

    /// <summary>After a fight at home: the best players.</summary>
    public SceneObject goBtnLeaderBoard;

    /// <summary>The score of the crossbow targets, and its rows.</summary>
    public SceneObject goCrossbowResult, goCrossbowResultItem;

    // The verdict comes down, the sheet shakes, dust rises, and the light behind it breathes.
    public TweenScale resultEffectTweenScaleTitle;
    public TweenAlpha resultEffectTweenAlphaTitle;
    public TweenPosition resultEffectTweenPositionContent;
    public Effect? resultEffectParticle;
    public SceneObject? lbtitle_Highlight;

    [Runtime] public bool isEndBattle, isClosing, needToShowNewText;

    /// <summary>How many kinds of result were shown: a delayed one gives way to another.</summary>
    [Runtime] public int idShow;
    [Runtime] public float shakeScreenTime;

    /// <summary>What the sheet shows and pays; none for the first frame.</summary>
    Settlement settlement = null!;

    protected override void OnFirstFrame()
    {
        needToShowNewText = Game.Mode.HasScore && IsBestScore();
    }

    protected override void OnFrame()
    {
        StepShake();
        lbBtnQuit.TextId = isClosing ? TextId.LoadingDots : IsOfferOpen ? TextId.NotNow : TextId.ClickToContinue;
    }

    bool IsOfferOpen => endBattleVideoPopup.SceneObject.ActiveInHierarchy;

    /// <summary>The battle is over: stops what is left of it and says how it went.</summary>
    public void ShowMe()
    {
        if (isEndBattle)
            return;
        isEndBattle = Game.isGameEnded = true;
        Game.fought = Game.Mode;
        var screen = BattleScreen;
        screen?.DisableEffect();
        screen?.StopGunAnimation();
        SoundManager.instance.StopSoundBack();
        foreach (var part in (ReadOnlySpan<SceneObject>)[goMain, goWin, goLos])
            part.SetActiveWithChildren(false);
        if (!Settlement.IsWon)
            Game.playingFailed++;
        TellAds();
        if (Screens.radaController.OrNull() is { } radar)
            Screens.Hide(radar);
        screen?.VisibleAll(false);
        ShowBanner(Settlement.IsWon ? goWin : goLos);
        Game.player.OrNull()?.gun.OrNull()?.GiveBackBullets();
        Battle.PauseAllZombie();
        StartRoutine(Settle());
        StartRoutine(OnCompleteAuto(BannerSeconds, idShow));
        if (Game.player.OrNull()?.gun.OrNull() is { } gun)
            gun.isEndBattle = true;
    }

    /// <summary>A frame later: by then all who ended the battle have told of it.</summary>
    IEnumerator<Wait> Settle()
    {
        yield return Wait.Frame;
        SettleNow();
        SoundManager.instance.PlayVerdict(Settlement.IsWon);
    }

    /// <summary>Settles the battle, if that is still to be done: a window that closes does not wait for that frame.</summary>
    public void SettleNow()
    {
        if (settlement != null)
            return;
        settlement = Settlement.SettleBattle();
        Battle.CameLate = settlement.Promise;
    }

    static void ShowBanner(SceneObject banner)
    {
        banner.SetActiveWithChildren(true);
        if (banner.GetComponentInChildren<TweenAlpha>() is { } fade)
            fade.Replay();
    }

    /// <summary>The sheet comes, unless another one has come before it.</summary>
    public IEnumerator<Wait> OnCompleteAuto(float timeAlive, int idShow)
    {
        float end = Clock.RealTime + timeAlive;     // the last hit may still be shown slowly
        yield return Wait.RealSeconds(LeastBannerSeconds);
        yield return Wait.Until(() => Clock.RealTime >= end || Input.WasPressed(PointerButton.Left) || Input.WasPressed(Key.Space));
        if (idShow != this.idShow)
            yield break;
        Game.EndSlowMotion();
        BringTitle(Settlement.IsWon);
        GetComponent<SoundPlayer>()?.Play();
        Game.UpdateBattleResultForUpgradeGunSuggestion();
        Battle.CameLate = null;
        Game.Mode.ShowResult(this);
        lbZBKillTitle_New.SceneObject.SetActive(needToShowNewText);
        goWin.SetActive(false);
        goLos.SetActive(false);
    }

    /// <summary>The way out comes when everything has been told.</summary>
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

    /// <summary>The first click answers an offer that is still open.</summary>
    [Message]
    public void OnCloseClick()
    {
        if (IsOfferOpen)
            endBattleVideoPopup.OnCloseClick();
        else
            Close();
    }

    /// <summary>Leaves for the map, once. The quests open there by themselves.</summary>
    public void Close()
    {
        if (isClosing || !goBtnQuit.ActiveInHierarchy)
            return;
        isClosing = true;
        Screens.HidePiggyBank();
        tweenNum?.Complete();
        // After a defeat the way out can come before the total.
        if (!settlement.IsPaid)
            settlement.Pay(isEndlessMission: false);
        if (Game is { IsWin: true, isUseCheat: false, Mode.IsCampaign: true } && Battle.currBattle is { } won)
            Game.gPGSManager.ReportScoreLeaderboard(GPGSManager.MissionBoard, won.battleInfoID, static _ => { });
        Game.SwitchState(GameState.GAME_STATE_LOADING_MAP);
        ReviveUI.isNeedPauseZB = false;
        Screens.autoShowQ = true;
    }
}
